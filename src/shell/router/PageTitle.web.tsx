import { useIsFocused } from 'expo-router'
import { useEffect } from 'react'
import { tenantConfig } from '@/core/config/tenantConfig'
import { translate, type Words } from '@/core/texts/translate'
import { arrive } from './arrive'
import { endSplash } from './splash'

/** Names the page in the browser's tab and for screen readers: a key, a finished text, or what people wrote. */
export function PageTitle({ children }: { children: Words }) {
  const isFocused = useIsFocused()
  const title = translate(children).trim()
  useEffect(() => {
    if (!isFocused) return
    document.title = `${title} – ${tenantConfig.appName}`
    return arrive(title)
  }, [isFocused, title])
  // The first page is there, its letters perhaps not yet.
  useEffect(() => void document.fonts.ready.then(endSplash), [])
  return null
}
