import { useEffect } from 'react'
import { AccessibilityInfo, Platform } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'

/** What was told in this moment, as several fields may lack the same. */
const told = new Set<string>()

/**
 * Tells those who use VoiceOver or TalkBack what has appeared, as soon as they have heard what is being read. An
 * "outcome" is told to its end, also when the dialog that it is about closes. Browsers know by its role what to read.
 */
export function announce(text: Words, kind?: 'outcome') {
  const words = translate(text)
  if (Platform.OS === 'web' || told.has(words)) return
  told.add(words)
  queueMicrotask(() => told.clear())
  const priority = kind === 'outcome' ? 'high' : 'default'
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true, priority })
}

/** Beside a text that appears in an `aria-live` area, of which an iPhone knows nothing. */
export function useLiveText(text: string) {
  useEffect(() => {
    if (text && Platform.OS === 'ios') announce(text)
  }, [text])
}
