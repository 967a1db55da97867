import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import type { Words } from '@/core/texts/translate'
import type { Placement } from './place'

export type LuTooltipProps = {
  /** Shown as it is given. Whatever it says must also be spoken by what it stands beside. */
  label: Words
  placement?: Placement
  /** How its children stand among their neighbours. */
  style?: ViewStyle
  children: ReactNode
}
