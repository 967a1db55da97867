import { Redirect } from 'expo-router'

export default function AddParentsIndex() {
  return <Redirect href="/onboarding/form" />
}
