import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import type { Words } from '@/core/texts/translate'
import type { Placement } from './place'

export type LuTooltipProps = {
  /** Whatever it says must also be spoken by what it stands beside. Without it there is no tip. */
  label?: Words
  placement?: Placement
  /** It only repeats the line of text beneath it: there is nothing to say as long as that isn't cut. */
  isRepeat?: boolean
  /** How its children stand among their neighbours. */
  style?: ViewStyle
  children: ReactNode
}
