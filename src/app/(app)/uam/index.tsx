import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function UamPage() {
  return <NotBuiltYet name="User access management" />
}
