import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UserPage() {
  return <NotBuiltYet name="User" />
}
