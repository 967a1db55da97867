import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormAddressParentPage() {
  return <NotBuiltYet name="Address" />
}
