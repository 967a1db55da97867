import book from 'lucide/dist/esm/icons/book.mjs'
import type { MealListFilter } from '@/core/api/meals'
import { restBaseUrl } from '@/core/config/addresses'
import { TimePeriods } from '@/core/enums/attendance'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { saveFrom } from '@/ui/files/saveFrom'
import { ListBar } from '@/ui/lists/ListBar'
import { toShownDay } from './mealDates'

type MealsActionProps = {
  filters: MealListFilter
  onFiltersChange: (change: Partial<MealListFilter>) => void
  query: string
  onQueryChange: (query: string) => void
}

const periods = [TimePeriods.DAILY, TimePeriods.WEEKLY]

/** Chooses the day or week and the children of the kitchen's list, and fetches the report. */
export function MealsAction({ filters: { date, period }, onFiltersChange, ...search }: MealsActionProps) {
  const { currentUserHasPermission } = useUserAuthority()
  return (
    <ListBar
      {...search}
      placeholder="LABEL_SEARCH_STUDENT"
      mode={period}
      date={date}
      onDateChange={date => onFiltersChange({ date: toShownDay(date, period) })}
    >
      <TimePeriodMenu periods={periods} value={period} onChange={period => onFiltersChange({ period })} />
      {currentUserHasPermission(['meal_subscription.generate_report']) && (
        <LuButton
          LeftIconName={book}
          testID="uploadMediaBtn"
          onPress={() => saveFrom(`${restBaseUrl}/meal_subscription_request/generate_report`, 'lunches.csv')}
        >
          BTN_REPORT
        </LuButton>
      )}
    </ListBar>
  )
}
