import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormPickers() {
  return <NotBuiltYet name="Authorized pickups" />
}
