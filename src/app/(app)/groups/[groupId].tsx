import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function GroupEditPage() {
  return <NotBuiltYet name="Group" />
}
