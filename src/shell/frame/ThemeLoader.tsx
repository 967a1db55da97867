import { type ReactNode, useMemo, useState } from 'react'
import { useManifestQuery } from '@/core/api/tenant'
import { createTheme, ThemeProvider } from '@/ui/theme/theme'

/** Waits for the tenant's palette; without a manifest the app shows itself in the palette that it was built with. */
export function ThemeLoader({ children }: { children: ReactNode }) {
  const { data: manifest, isError } = useManifestQuery()
  // Asking once more after a failure must not take the page away.
  const [hasAnswered, setAnswered] = useState(false)
  if (!hasAnswered && (manifest || isError)) setAnswered(true)
  const theme = useMemo(() => createTheme(manifest?.theme), [manifest])
  return hasAnswered ? <ThemeProvider theme={theme}>{children}</ThemeProvider> : null
}
