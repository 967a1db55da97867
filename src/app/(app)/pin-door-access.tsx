import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PinDoorAccessPage() {
  return <NotBuiltYet name="Sign in/out with PIN" />
}
