import type { ReactNode } from 'react'
import type { Placement } from './place'

export type LuTooltipProps = {
  /** Shown as it is given. Whatever it says must also be spoken by what it stands beside. */
  label: string
  placement?: Placement
  children: ReactNode
}
