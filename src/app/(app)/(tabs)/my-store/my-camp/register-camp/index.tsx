import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function RegisterCamp() {
  return <NotBuiltYet name="Register for a camp" />
}
