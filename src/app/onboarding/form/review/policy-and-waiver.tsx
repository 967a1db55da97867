import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function PolicyAndWaiverPage() {
  return <NotBuiltYet name="Policy and waiver" />
}
