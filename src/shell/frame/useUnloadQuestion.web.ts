import { useSegments } from 'expo-router'
import { useEffect } from 'react'
import { isOpeningOutside, noteOpening } from '@/core/utils/outward'
import { isAnythingUnsaved } from '@/ui/entries/keptForms'

/**
 * Has the browser ask before it takes the page away with something entered that isn’t saved: loaded anew, closed, or left
 * for another site. Nobody minds what they typed to sign in.
 */
export function useUnloadQuestion() {
  const isSigningIn = (useSegments() as string[])[0] === '(auth)'
  useEffect(() => {
    if (isSigningIn) return
    // Browsers would also ask before they hand an address to a mail program or a phone, or save a file.
    function notePress({ target }: MouseEvent) {
      if ((target as Element).closest('a[href^="mailto:"], a[href^="tel:"], a[download]')) noteOpening()
    }
    function ask(event: BeforeUnloadEvent) {
      if (!isOpeningOutside() && isAnythingUnsaved()) event.preventDefault()
    }
    window.addEventListener('click', notePress, true)
    window.addEventListener('beforeunload', ask)
    return () => {
      window.removeEventListener('click', notePress, true)
      window.removeEventListener('beforeunload', ask)
    }
  }, [isSigningIn])
}
