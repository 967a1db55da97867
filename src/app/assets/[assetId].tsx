import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default function AssetPage() {
  return <NotBuiltYet name="Shared file" />
}
