import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function RegisterConfirmation() {
  return <NotBuiltYet name="Registration for the camp" />
}
