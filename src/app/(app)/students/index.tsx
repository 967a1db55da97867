import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function StudentsPage() {
  return <NotBuiltYet name="Students" />
}
