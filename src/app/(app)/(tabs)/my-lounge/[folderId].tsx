import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LoungePage() {
  return <NotBuiltYet name="Lounge" />
}
