import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function UserPage() {
  return <NotBuiltYet name="User" />
}
