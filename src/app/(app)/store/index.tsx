import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function StorePage() {
  return <NotBuiltYet name="Store" />
}
