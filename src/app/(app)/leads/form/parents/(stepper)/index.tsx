import { Redirect } from 'expo-router'

/** Where the arrow of the steps leads. */
export default function LeadFormParentsIndex() {
  return <Redirect href="/leads/form" />
}
