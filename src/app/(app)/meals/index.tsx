import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function MealsPage() {
  return <NotBuiltYet name="Meals" />
}
