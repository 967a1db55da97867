import { type RefObject, useEffect, useState } from 'react'

/**
 * Whether the browser has filled the field in. It keeps such a text from the page until the user does something,
 * so the only sign is its style, which index.html turns into an animation.
 */
export function useAutofilled(entry: RefObject<unknown>) {
  const [isAutofilled, setAutofilled] = useState(false)
  useEffect(() => {
    const input = entry.current as HTMLInputElement | null
    const follow = ({ animationName }: AnimationEvent) => {
      if (animationName === 'autofilled' || animationName === 'autofill-ended')
        setAutofilled(animationName === 'autofilled')
    }
    input?.addEventListener('animationstart', follow)
    return () => input?.removeEventListener('animationstart', follow)
  }, [entry])
  return isAutofilled
}
