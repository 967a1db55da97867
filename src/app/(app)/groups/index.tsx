import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function GroupsPage() {
  return <NotBuiltYet name="Groups" />
}
