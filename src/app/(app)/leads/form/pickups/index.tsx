import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormPickers() {
  return <NotBuiltYet name="Authorized pickups" />
}
