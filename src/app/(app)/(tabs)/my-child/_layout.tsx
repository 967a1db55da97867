import { Stack } from 'expo-router'

export default function MyChildLayout() {
  return <Stack screenOptions={{ headerShown: false }} />
}
