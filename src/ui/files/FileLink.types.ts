import type { LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'

export type FileLinkProps = Omit<LuTouchableOpacityProps, 'onPress' | 'role'> & {
  /** The file's name in the storage. */
  blob?: string
}
