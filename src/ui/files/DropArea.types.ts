import type { ReactNode } from 'react'

export type DropAreaProps = {
  onFilesDropped?: (files: File[]) => void
  /** Drawn with whether files are held over it. */
  children: (isOver: boolean) => ReactNode
}
