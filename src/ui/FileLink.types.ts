import type { LuTouchableOpacityProps } from './LuTouchableOpacity'

export type FileLinkProps = Omit<LuTouchableOpacityProps, 'onPress' | 'role'> & {
  /** The file's name in the storage. */
  blob?: string
}
