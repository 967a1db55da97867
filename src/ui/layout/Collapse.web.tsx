import { useReducedMotion } from '@/ui/theme/useReducedMotion'
import type { CollapseProps } from './Collapse.types'

export function Collapse({ isOpen, children }: CollapseProps) {
  const isReduced = useReducedMotion()
  return (
    <div
      style={{
        display: 'grid',
        gridTemplateRows: isOpen ? '1fr' : '0fr',
        gridTemplateColumns: 'minmax(0, 1fr)',
        visibility: isOpen ? 'visible' : 'hidden',
        transition: isReduced ? undefined : 'grid-template-rows 200ms ease, visibility 200ms',
      }}
    >
      {/* The margin leaves room for the ring around a field that has the focus. */}
      <div style={{ minHeight: 0, overflow: 'clip', overflowClipMargin: 4 }}>{children}</div>
    </div>
  )
}
