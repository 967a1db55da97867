import { useIsFocused } from 'expo-router'
import { useEffect } from 'react'
import { tenantConfig } from '@/core/config/tenantConfig'
import { translate, type Words } from '@/core/texts/translate'
import { endSplash } from './splash'

/** Names the page in the browser's tab and for screen readers: a key, a finished text, or what people wrote. */
export function PageTitle({ children }: { children: Words }) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) document.title = `${translate(children).trim()} – ${tenantConfig.appName}`
  }, [isFocused, children])
  // The first page is there, its letters perhaps not yet.
  useEffect(() => void document.fonts.ready.then(endSplash), [])
  return null
}
