import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function StudentPage() {
  return <NotBuiltYet name="Student" />
}
