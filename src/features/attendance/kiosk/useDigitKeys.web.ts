import { type RefObject, useEffect } from 'react'

/** Digits typed anywhere on the page reach the field, also after a press beside it has taken the focus away. */
export function useDigitKeys(field: RefObject<{ focus: () => void } | null>) {
  useEffect(() => {
    const focus = () => field.current?.focus()
    // On a tablet its keyboard would come up unasked, over the door code.
    if (!matchMedia('(pointer: coarse)').matches) focus()

    function catchDigit({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) {
      // The browser puts the character where the focus is by then.
      if (/^\d$/.test(key) && !ctrlKey && !metaKey && !altKey) focus()
    }
    document.addEventListener('keydown', catchDigit, true)
    return () => document.removeEventListener('keydown', catchDigit, true)
  }, [field])
}
