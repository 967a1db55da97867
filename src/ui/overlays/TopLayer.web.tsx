import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { pageContainer } from './layers'

export function TopLayer({ children }: { children: ReactNode }) {
  return createPortal(
    <div style={{ position: 'fixed', inset: 0, zIndex: 1, display: 'flex', pointerEvents: 'none' }}>{children}</div>,
    pageContainer('top-layer'),
  )
}
