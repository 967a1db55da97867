import regular from '@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf'
import semiBold from '@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf'
import bold from '@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'
import { loadAsync } from 'expo-font'
import * as SplashScreen from 'expo-splash-screen'
import { useEffect, useState } from 'react'
import { endSplash } from '@/shell/router/splash'
import { fonts } from '@/ui/theme/theme'

void SplashScreen.preventAutoHideAsync()
// Should the first page take longer, its loader tells that something is on the way.
setTimeout(endSplash, 3000)

/** Loads the fonts behind the start picture; a font that can't be loaded doesn't keep the app closed. */
export function useCachedResources() {
  const [isLoaded, setLoaded] = useState(false)
  useEffect(() => {
    loadAsync({ [fonts.regular]: regular, [fonts.semiBold]: semiBold, [fonts.bold]: bold })
      .catch(failure => console.warn('The fonts could not be loaded', failure))
      .finally(() => setLoaded(true))
  }, [])
  return isLoaded
}
