import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function AddChildrenPage() {
  return <NotBuiltYet name="Add children" />
}
