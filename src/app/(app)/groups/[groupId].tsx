import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function GroupEditPage() {
  return <NotBuiltYet name="Group" />
}
