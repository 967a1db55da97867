import soup from 'lucide/dist/esm/icons/soup.mjs'
import { useMemo, useState } from 'react'
import { useAllGroupsQuery } from '@/core/api/groups'
import { isDone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import {
  type MealChild,
  type MealListFilter,
  useMealListQuery,
  useMealSubsCancellationMutation,
} from '@/core/api/meals'
import { TimePeriods } from '@/core/enums/attendance'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { CancelMealModal } from '@/features/plans-meals/parts/CancelMealModal'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuTable } from '@/ui/lists/LuTable'
import { useStages } from '@/ui/lists/stages'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { MealOverview } from './MealOverview'
import { MealsAction } from './MealsAction'
import { MealUnsubscribedSuccessModal } from './MealUnsubscribedSuccessModal'
import { mealColumns } from './mealColumns'

type OpenDialog = { name: 'cancelMeal'; child: MealChild } | { name: 'stopped'; child: MealChild; endDate?: string }

/** Who eats what on a day or in a week, and the ways to take lunches off. */
export function MealListing() {
  const list = useListQuery<MealListFilter>({
    filters: today => ({ period: TimePeriods.DAILY, date: today, stage: null, child_id: null }),
    keptAs: 'meals',
  })
  const { filters, changeFilters } = list
  const read = useMealListQuery(list.params, readOnReturn)
  const [stop] = useMealSubsCancellationMutation()
  const { ask, confirmation } = useConfirmation()
  const [dialog, setDialog] = useState<OpenDialog>()
  // A dialog that was left while its request was under way may have been followed by another one.
  const close = () => setDialog(current => (current === dialog ? undefined : current))

  const stages = useStages()
  const { data: groups } = useAllGroupsQuery()
  const { currentUserHasPermission } = useUserAuthority()
  const mayCancel = currentUserHasPermission(['meal_subscription.cancel_daily_meal'])
  const mayStop = currentUserHasPermission(['meal_subscription.delete'])

  // biome-ignore lint/correctness/useExhaustiveDependencies: asking works the same at every drawing
  const columns = useMemo(() => {
    const askToStop = (child: MealChild) =>
      ask({
        icon: soup,
        description: translate('QUEST_UNSUBSCRIBE_MEAL', { studentName: child.name }),
        async write() {
          const outcome = await stop({ childId: child._id, body: { subscription_request: { active: false } } })
          const lastDay = outcome.data?.end_date
          const endDate = lastDay && DateUtils.formatDate(lastDay)
          // Whoever has gone on to another child meanwhile isn't interrupted.
          if (isDone(outcome)) setDialog(current => current ?? { name: 'stopped', child, endDate })
          return outcome
        },
      })
    return mealColumns({
      filters,
      stages,
      groups,
      onCancelMeal: mayCancel ? child => setDialog({ name: 'cancelMeal', child }) : undefined,
      onUnsubscribe: mayStop ? askToStop : undefined,
    })
  }, [filters, stages, groups, mayCancel, mayStop])

  return (
    <StaffPage title="LABEL_MEALS" description="HINT_MANAGE_MEALS">
      <MealOverview activeDate={filters.date} />
      <MealsAction {...list.searchField} filters={filters} onFiltersChange={changeFilters} />
      <PageSheet>
        <ListAnswer read={read}>
          {({ daily_subscriptions }) => (
            <LuTable
              label="LABEL_MEALS"
              columns={columns}
              data={daily_subscriptions}
              onFilter={(key, values) => changeFilters({ [key]: values?.length ? values : null })}
              keepsNames
            />
          )}
        </ListAnswer>
        <ListPages read={read} {...list.pages} />
      </PageSheet>
      {dialog?.name === 'cancelMeal' && <CancelMealModal isOpen onClose={close} childInfo={dialog.child} />}
      {dialog?.name === 'stopped' && (
        <MealUnsubscribedSuccessModal isOpen onClose={close} studentName={dialog.child.name} endDate={dialog.endDate} />
      )}
      {confirmation}
    </StaffPage>
  )
}
