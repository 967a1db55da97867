import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function GeneralProfile() {
  return <NotBuiltYet name="General information" />
}
