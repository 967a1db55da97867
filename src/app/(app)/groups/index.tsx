import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function GroupsPage() {
  return <NotBuiltYet name="Groups" />
}
