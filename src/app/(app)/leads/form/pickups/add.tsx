import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function LeadFormAddPicker() {
  return <NotBuiltYet name="Add an authorized pickup" />
}
