import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function RegisterConfirmation() {
  return <NotBuiltYet name="Registration for the camp" />
}
