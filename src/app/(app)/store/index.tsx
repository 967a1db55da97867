import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function StorePage() {
  return <NotBuiltYet name="Store" />
}
