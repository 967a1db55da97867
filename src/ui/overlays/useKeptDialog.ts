import { useCallback, useState } from 'react'

/**
 * Opens a dialog for one subject after another. Closed, it stays in place for its last subject, and with it what somebody
 * has left in it.
 */
export function useKeptDialog<Subject>() {
  const [{ subject, isOpen }, change] = useState<{ subject?: Subject; isOpen: boolean }>({ isOpen: false })
  const open = useCallback((subject: Subject) => change({ subject, isOpen: true }), [])
  return {
    subject,
    isOpen,
    /** Tells the subjects apart. */
    key: JSON.stringify(subject),
    open,
    close: () => change({ subject, isOpen: false }),
  }
}
