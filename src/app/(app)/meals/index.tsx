import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MealsPage() {
  return <NotBuiltYet name="Meals" />
}
