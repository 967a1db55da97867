import { useStudentsQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { useManifestQuery } from '@/core/api/tenant'
import type { MealSubscriptionType } from '@/core/enums/meals'
import { type StudentStage, StudentStatus } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { StudentsPanel } from '@/shell/pages/StudentsPanel'
import { schoolTitle } from '@/shell/pages/schoolTitle'
import { useListQuery } from '@/shell/pages/useListQuery'
import { dietItems } from './mealColumns'

type SubscribedFilter = {
  group: string[] | null
  stage: StudentStage[] | null
  state: StudentStatus[]
  children_with_subscription: boolean
  diet?: MealSubscriptionType[] | null
}

/** The children with lunches or, at the turn of a switch, those without. */
export function MealOverallSlider({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const { data: manifest } = useManifestQuery()
  const list = useListQuery<SubscribedFilter>({
    filters: () => ({
      group: null,
      stage: null,
      state: [StudentStatus.ACTIVE, StudentStatus.ARCHIVE],
      children_with_subscription: true,
    }),
  })
  const { children_with_subscription: isSubscribed, diet } = list.filters
  // Writes about lunches don't make the list of children stale.
  const read = useStudentsQuery({ params: list.params }, { ...readOnReturn, skip: !isOpen })

  if (!isOpen) return null
  return (
    <StudentsPanel
      title={count => `${schoolTitle(manifest?.name)} (${count})`}
      list={list}
      onFilter={(key, values) => list.changeFilters({ [key]: values })}
      read={read}
      toRows={({ children }) => children.map(child => ({ ...child, student: child }))}
      details={[
        {
          title: 'LABEL_DIET_TYPE',
          width: 170,
          cell: ({ diet }) => (diet === undefined ? translate('LABEL_NOT_REGISTERED') : nameValue(diet)),
          filter: { key: 'diet', title: 'LABEL_DIET_TYPE', filterItems: dietItems, initialValues: diet ?? undefined },
        },
        { title: 'LABEL_SUBSCRIPTION', width: 130, cell: () => translate(isSubscribed ? 'LABEL_YES' : 'LABEL_NO') },
      ]}
      toggle={{
        label: 'LABEL_MEAL_SUBSCRIBED_STUDENT_ONLY',
        isOn: isSubscribed,
        onToggle: children_with_subscription => list.changeFilters({ children_with_subscription }),
      }}
      width={900}
      onClose={onClose}
    />
  )
}
