import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function AddChildrenPage() {
  return <NotBuiltYet name="Add children" />
}
