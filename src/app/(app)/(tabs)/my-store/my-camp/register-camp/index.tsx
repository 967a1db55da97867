import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function RegisterCamp() {
  return <NotBuiltYet name="Register for a camp" />
}
