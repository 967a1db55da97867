/** Frosts what lies behind it, so that a text can stand on a picture. */
export { BlurView as UIBlurView } from 'expo-blur'
