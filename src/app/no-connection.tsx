import { Redirect } from 'expo-router'

/** A lost connection is told above whatever page is open. This address has led to its notice, and may be kept somewhere. */
export default function NoConnection() {
  return <Redirect href="/" />
}
