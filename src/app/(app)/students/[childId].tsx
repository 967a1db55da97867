import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function StudentPage() {
  return <NotBuiltYet name="Student" />
}
