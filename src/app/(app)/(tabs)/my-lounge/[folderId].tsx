import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LoungePage() {
  return <NotBuiltYet name="Lounge" />
}
