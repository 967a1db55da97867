import { useEffect } from 'react'

type Keys = { isActive: boolean; step: (by: 1 | -1) => void; close: () => void }

/** The arrows lead to the pictures beside the one on show, and Escape leads out, wherever the focus is. */
export function useViewerKeys({ isActive, step, close }: Keys) {
  useEffect(() => {
    if (!isActive) return
    function press({ key, target, ctrlKey, metaKey, altKey, defaultPrevented }: KeyboardEvent) {
      if (defaultPrevented || ctrlKey || metaKey || altKey) return
      if (key === 'Escape') return close()
      // In a film that has the focus, they lead through the film.
      if (target instanceof HTMLVideoElement) return
      if (key === 'ArrowRight') step(1)
      if (key === 'ArrowLeft') step(-1)
    }
    document.addEventListener('keydown', press)
    return () => document.removeEventListener('keydown', press)
  })
}
