import ban from 'lucide/dist/esm/icons/ban.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import type { Group } from '@/core/api/groups'
import type { DailySubscription, MealChild, MealListFilter } from '@/core/api/meals'
import { TimePeriods } from '@/core/enums/attendance'
import { MealSubscriptionType } from '@/core/enums/meals'
import { written } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { StudentLink } from '@/shell/pages/StudentLink'
import type { TableColumn } from '@/ui/lists/LuTable'
import { type Stages, stageItems } from '@/ui/lists/stages'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { DietType } from '@/ui/people/DietType'
import { MealWeekdayBadge } from './MealWeekdayBadge'

/** The diets, to narrow a list to. */
export const dietItems = Object.values(MealSubscriptionType).map(value => ({
  label: `LABEL_${value.toUpperCase()}`,
  value,
}))

type MealColumnsProps = {
  filters: MealListFilter
  stages: Stages
  groups?: Group[]
  /** Each is left out for who may not do it. */
  onCancelMeal?: (child: MealChild) => void
  onUnsubscribe?: (child: MealChild) => void
}

/** The columns of the kitchen's list. */
export function mealColumns({ filters, stages, groups = [], ...on }: MealColumnsProps) {
  const week: TableColumn<DailySubscription> = {
    title: 'LABEL_MEAL_SUBSCRIPTION',
    width: 278,
    cell: ({ days_with_subscription = [] }) => <MealWeekdayBadge subscriptionWeekdays={days_with_subscription} />,
  }
  const columns: TableColumn<DailySubscription>[] = [
    {
      title: 'LABEL_NAME',
      width: 274,
      cell: ({ child_info }) => <StudentLink student={child_info} concerns={child_info.health_concern_categories} />,
    },
    {
      title: 'LABEL_DIET_TYPES',
      width: 200,
      cell: ({ diet }) => <DietType diet={diet} />,
      filter: {
        key: 'diet_type',
        title: 'LABEL_DIET_TYPE',
        filterItems: dietItems,
        initialValues: filters.diet_type ?? undefined,
      },
    },
    {
      title: 'LABEL_AGE_GROUP',
      width: 160,
      cell: ({ child_info }) => child_info.stage?.toUpperCase(),
      filter: {
        key: 'stage',
        title: 'LABEL_AGE_GROUP',
        filterItems: stageItems(stages),
        initialValues: filters.stage ?? undefined,
      },
    },
    {
      title: 'LABEL_ROOMS',
      width: 200,
      cell: ({ child_info }) => <ChildRooms whose={child_info.name} rooms={child_info.rooms ?? []} />,
      filter: {
        key: 'group',
        title: 'LABEL_CLASSROOM',
        filterItems: groups.map(({ name, ref_id }) => ({ label: written(name), value: ref_id })),
        initialValues: filters.group ?? undefined,
      },
    },
    ...ArrayUtils.returnIf(filters.period === TimePeriods.WEEKLY, week),
    {
      title: 'LABEL_ACTION',
      width: 84,
      align: 'center',
      cell: ({ child_info }) => <MealActions child={child_info} {...on} />,
    },
  ]
  return columns
}

type MealActionsProps = Pick<MealColumnsProps, 'onCancelMeal' | 'onUnsubscribe'> & { child: MealChild }

const MealActions = ({ child, onCancelMeal, onUnsubscribe }: MealActionsProps) => (
  <ActionMenu
    aria-label={`Actions for ${child.name}`}
    actions={[
      ...(onCancelMeal ? [{ name: 'LABEL_CANCEL_MEAL', icon: x, onPress: () => onCancelMeal(child) }] : []),
      ...(onUnsubscribe ? [{ name: 'LABEL_UNSUBSCRIBE', icon: ban, onPress: () => onUnsubscribe(child) }] : []),
    ]}
  />
)
