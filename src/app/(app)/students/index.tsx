import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function StudentsPage() {
  return <NotBuiltYet name="Students" />
}
