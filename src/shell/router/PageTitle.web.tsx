import { useIsFocused } from 'expo-router'
import { useEffect } from 'react'
import { tenantConfig } from '@/core/config/tenantConfig'

/** Names the page in the browser's tab and for screen readers. */
export function PageTitle({ children }: { children: string }) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) document.title = `${children.trim()} – ${tenantConfig.appName}`
  }, [isFocused, children])
  return null
}
