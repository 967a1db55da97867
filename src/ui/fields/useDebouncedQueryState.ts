import { useEffect, useRef, useState } from 'react'

/**
 * The text of a search field. `callback` hears of it 300 ms after its last change, and once 300 ms after the start;
 * what is still pending when the field goes away is dropped.
 */
export function useDebouncedQueryState(callback: (text: string) => void, initialText = '') {
  const [text, setText] = useState(initialText)
  const latest = useRef(callback)
  useEffect(() => {
    latest.current = callback
  })
  useEffect(() => {
    const timer = setTimeout(() => latest.current(text), 300)
    return () => clearTimeout(timer)
  }, [text])
  return [text, setText] as const
}
