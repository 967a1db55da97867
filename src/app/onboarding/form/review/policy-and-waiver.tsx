import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PolicyAndWaiverPage() {
  return <NotBuiltYet name="Policy and waiver" />
}
