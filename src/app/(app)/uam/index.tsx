import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function UamPage() {
  return <NotBuiltYet name="User access management" />
}
