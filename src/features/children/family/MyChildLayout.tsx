import { Stack } from 'expo-router'
import { useTheme } from '@/ui/theme/theme'

/** The children of a family, and above them the pages of the child that was opened. */
export function MyChildLayout() {
  const backgroundColor = useTheme().color('turquoiseBlue')
  return <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor } }} />
}
