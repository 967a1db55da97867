import { type ReactNode, useState } from 'react'
import { FormsContext } from '@/ui/entries/entries'
import { DiscardQuestion } from './DiscardQuestion'
import { Overlay } from './Overlay'
import type { OverlayProps } from './Overlay.types'

type FormOverlayProps = Omit<OverlayProps, 'onEscape' | 'children'> & {
  /** The content may have another way out that happens by mistake: it gets what asks first. */
  children: ReactNode | ((leave?: () => void) => ReactNode)
}

/**
 * An `Overlay` that may hold a form. What was entered in it goes when somebody presses Cancel or the close mark; Escape,
 * the way back and a press beside it happen by mistake, too, and ask first.
 */
export function FormOverlay({ isOpen, onClose, children, ...layer }: FormOverlayProps) {
  const [forms] = useState(() => new Set<() => boolean>())
  const [isAsking, setAsking] = useState(false)
  if (isAsking && !isOpen) setAsking(false)
  const leave = onClose && (() => ([...forms].some(hasEntries => hasEntries()) ? setAsking(true) : onClose()))
  return (
    <Overlay {...layer} isOpen={isOpen} onClose={onClose} onEscape={leave}>
      <FormsContext value={forms}>{typeof children === 'function' ? children(leave) : children}</FormsContext>
      {isAsking && <DiscardQuestion onClose={() => setAsking(false)} onDiscard={() => onClose?.()} />}
    </Overlay>
  )
}
