import { NotBuiltYet } from '@/shell/NotBuiltYet'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function BookTourPage() {
  return <NotBuiltYet name="Book a tour" />
}
