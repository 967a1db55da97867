import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Words } from '@/core/texts/translate'
import type { veils } from '@/ui/theme/veils'

// What lies on an overlay, by what it is for:
//
// - `LuModal`: a form of its own, or something to read.
// - `LuSidePanel`: details or an editor beside the page that they belong to. A press on the page leaves it open.
// - `LuSlider`: a look at something along the right edge, such as filters or a log. A press on the page closes it.
// - `LuActionSheet`: a few choices close to the thumb.
// - `DeleteConfirmationModal`, mostly by `useConfirmation`: the question before something is undone.
// - `InfoActionModal`: one thing to tell, and what to do about it.
// - `NoticeBox`: a question that is answered by a small form.
// - `LuDialog`, or `DialogBox` with buttons of one’s own: what has a layer already, as the dialogs with a name do.
//
// Whatever opens beside its button is a `Popup` of `ui/menus`.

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
