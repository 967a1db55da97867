import { Stack } from 'expo-router'
import { useTheme } from '@/ui/theme/theme'

/** The pages of an area, each above the one that it was opened from, which stays as it was left. */
export function PageStack() {
  const backgroundColor = useTheme().color('turquoiseBlue')
  return <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor } }} />
}
