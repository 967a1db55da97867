import * as SplashScreen from 'expo-splash-screen'

/** Shows what a phone has drawn behind its start picture. */
export const endSplash = () => SplashScreen.hide()
