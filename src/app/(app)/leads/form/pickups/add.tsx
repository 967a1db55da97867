import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function LeadFormAddPicker() {
  return <NotBuiltYet name="Add an authorized pickup" />
}
