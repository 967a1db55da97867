import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function GeneralProfile() {
  return <NotBuiltYet name="General information" />
}
