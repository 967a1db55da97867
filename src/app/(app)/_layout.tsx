import { Slot } from 'expo-router'

export { ErrorBoundary } from '@/shell/ErrorPanel'

/** The signed-in area. */
export default function AppLayout() {
  return <Slot />
}
