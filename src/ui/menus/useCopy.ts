import { setStringAsync } from 'expo-clipboard'
import { useState } from 'react'
import { tell } from '@/ui/basics/tell'

/** Copies a text, and knows whether it is the one that was copied last. */
export function useCopy(value: string) {
  const [copied, setCopied] = useState<string>()

  async function copy() {
    if (!(await setStringAsync(value))) return
    setCopied(value)
    tell('LABEL_COPIED')
  }
  return { isCopied: copied === value, copy }
}
