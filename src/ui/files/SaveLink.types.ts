import type { LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'

export type SaveLinkProps = Omit<LuTouchableOpacityProps, 'onPress' | 'role'> & {
  /** Where the file can be fetched, as soon as that is known. */
  address?: string
  /** What a press does until then. */
  askAgain: () => void
}
