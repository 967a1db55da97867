import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Words } from '@/core/texts/translate'
import type { veils } from '@/ui/theme/veils'

export type OverlayProps = {
  isOpen: boolean
  /** Asked by Escape, the way back and, unless `keepsOnPressOutside`, a press beside the content. Without it the layer stays. */
  onClose?: () => void
  /** Asked in its place by these three, as they happen by mistake, too. */
  onEscape?: () => void
  /** Where the way back leads within the layer, such as to the step before. Without it, it leads out like Escape. */
  onBack?: () => void
  keepsOnPressOutside?: boolean
  /** What those who listen to the page hear when the layer opens; without it, its heading. */
  label?: Words
  role?: 'dialog' | 'alertdialog' | 'menu' | 'listbox'
  /** Where the content stands in the window; "free" leaves it to the content. */
  at?: 'center' | 'right' | 'bottom' | 'free'
  /** How far the page behind shows through. */
  veil?: keyof typeof veils
  veilStyle?: StyleProp<ViewStyle>
  /** Built anew at every opening. */
  children: ReactNode
}
