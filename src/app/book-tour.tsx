import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default function BookTourPage() {
  return <NotBuiltYet name="Book a tour" />
}
