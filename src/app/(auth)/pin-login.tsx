import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PinLoginPage() {
  return <NotBuiltYet name="Door access with PIN" />
}
