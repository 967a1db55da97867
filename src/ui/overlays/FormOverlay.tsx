import { useState } from 'react'
import { DiscardQuestion } from './DiscardQuestion'
import { FormsContext } from './entries'
import { Overlay } from './Overlay'
import type { OverlayProps } from './Overlay.types'

/**
 * An `Overlay` that may hold a form. What was entered in it goes when somebody presses Cancel or the close mark; Escape,
 * the way back and a press beside it happen by mistake, too, and ask first.
 */
export function FormOverlay({ isOpen, onClose, children, ...layer }: OverlayProps) {
  const [forms] = useState(() => new Set<() => boolean>())
  const [isAsking, setAsking] = useState(false)
  if (isAsking && !isOpen) setAsking(false)
  return (
    <Overlay
      {...layer}
      isOpen={isOpen}
      onClose={onClose}
      onEscape={onClose && (() => ([...forms].some(hasEntries => hasEntries()) ? setAsking(true) : onClose()))}
    >
      <FormsContext value={forms}>{children}</FormsContext>
      {isAsking && <DiscardQuestion onClose={() => setAsking(false)} onDiscard={() => onClose?.()} />}
    </Overlay>
  )
}
