import { NotBuiltYet } from '@/shell/NotBuiltYet'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function AssetPage() {
  return <NotBuiltYet name="Shared file" />
}
