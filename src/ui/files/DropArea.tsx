import type { DropAreaProps } from './DropArea.types'

/** Takes files that are dropped on it. A phone has none to drop. */
export const DropArea = ({ children }: DropAreaProps) => children(false)
