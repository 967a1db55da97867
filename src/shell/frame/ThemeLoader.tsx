import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { ActivityIndicator } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { createTheme, ThemeProvider } from '@/ui/theme/theme'

/** Waits for the tenant's palette; without a manifest the app shows itself in the palette that it was built with. */
export function ThemeLoader({ children }: { children: ReactNode }) {
  const { data: manifest, isError } = useManifestQuery()
  // Asking once more after a failure must not take the page away.
  const [hasAnswered, setAnswered] = useState(false)
  if (!hasAnswered && (manifest || isError)) setAnswered(true)
  const theme = useMemo(() => createTheme(manifest?.theme), [manifest])
  return hasAnswered ? <ThemeProvider theme={theme}>{children}</ThemeProvider> : <SlowStart />
}

/** Tells on a weak line that something is on the way; elsewhere it would only flash up. */
function SlowStart() {
  const [isSlow, setSlow] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 1000)
    return () => clearTimeout(timer)
  }, [])
  return isSlow ? <ActivityIndicator aria-label="Loading" size="large" style={{ flex: 1 }} /> : null
}
