import { Redirect } from 'expo-router'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

/** An address of old mails: whoever opens it has the app already. */
export default function GetAppPage() {
  return <Redirect href="/" />
}
