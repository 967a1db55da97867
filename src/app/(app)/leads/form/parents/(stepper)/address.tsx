import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormAddressParentPage() {
  return <NotBuiltYet name="Address" />
}
