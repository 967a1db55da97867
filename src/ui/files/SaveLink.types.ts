import type { LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'

export type SaveLinkProps = Omit<LuTouchableOpacityProps, 'onPress' | 'role'> & {
  /** Where the file can be fetched, as soon as that is known. */
  address?: string
  /** Asks for it when somebody presses earlier, or after nobody has answered. */
  findAddress: () => Promise<string | undefined>
}
