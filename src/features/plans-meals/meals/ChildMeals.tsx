import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { MealsSvg } from '@/illustrations/MealsSvg'
import { titleOf } from '@/shell/pages/titleOf'
import { PageTitle } from '@/shell/router/PageTitle'
import { TitleBanner } from '@/ui/layout/TitleBanner'
import { MealInfo } from './MealInfo'

/** A child's lunches, for its family. */
export default function ChildMeals() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const { currentData: child } = useStudentQuery({ childId })
  const title = child ? titleOf(child, 'LABEL_MEALS') : 'LABEL_MEALS'
  return (
    <>
      <PageTitle>{title}</PageTitle>
      <TitleBanner title={title} hint="HINT_MEAL" picture={<MealsSvg />} />
      <MealInfo />
    </>
  )
}
