import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { isDone } from '@/core/api/isRefused'
import { type DailySubscriptionCancellation, useReactivateDailySubscriptionMutation } from '@/core/api/meals'
import { DateUtils } from '@/core/utils/DateUtils'
import { useMealMinDate } from '@/core/utils/useMealMinDate'
import { useKeptState } from '@/shell/router/kept'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useEntriesOnPage } from '@/ui/entries/entries'
import { themed } from '@/ui/theme/theme'
import { MealCard } from './MealCard'

type CancelledMealForSpecificDaysProps = {
  cancelledDailySubs: DailySubscriptionCancellation[]
  /** Reads the list anew. Without it the days are only read. */
  refetch?: () => unknown
}

const useStyles = themed(theme => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  title: { flex: 1 },
  action: { marginRight: -theme.space(2), paddingHorizontal: theme.space(2) },
  day: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), minHeight: 32 },
}))

/** The days without lunch. Those far enough ahead can be taken back. */
export function CancelledMealForSpecificDays({ cancelledDailySubs, refetch }: CancelledMealForSpecificDaysProps) {
  const styles = useStyles()
  const { minDate } = useMealMinDate()
  const [reactivate] = useReactivateDailySubscriptionMutation()
  /** What is to be taken back, by the ids of the days. */
  const [marked, setMarked] = useKeptState<string[]>('lunches again', [])
  const [isEditing, setEditing] = useState(marked.length > 0)
  useEntriesOnPage(() => marked.length > 0)

  async function takeBack() {
    const body = { daily_subscription_cancellation: { cancelled_subscription_ids: marked } }
    if (marked.length > 0 && isDone(await reactivate({ body }))) await refetch?.()
    setMarked([])
    setEditing(false)
  }

  return (
    <MealCard>
      <View style={styles.head}>
        <UIText
          text="LABEL_MEAL_CANCELLED_SPECIFIC_DAYS"
          heading={2}
          weight="semiBold"
          color="black60"
          style={styles.title}
        />
        {refetch && (
          <LuButton
            size="sm"
            variant="ghost"
            style={styles.action}
            onPress={isEditing ? takeBack : () => setEditing(true)}
          >
            {isEditing ? 'LABEL_DONE' : 'LABEL_EDIT'}
          </LuButton>
        )}
      </View>
      <View role="list">
        {cancelledDailySubs
          .filter(({ _id }) => !marked.includes(_id))
          .map(({ _id, cancelled_for_date }) => {
            const date = DateUtils.formatDate(cancelled_for_date)
            return (
              <View key={_id} role="listitem" style={styles.day}>
                <LuIcon name={calendar} size={18} color="black38" />
                <UIText>{date}</UIText>
                {isEditing && minDate.isBefore(cancelled_for_date, 'day') && (
                  <LuTouchableOpacity
                    aria-label={`Order lunch again for ${date}`}
                    onPress={() => setMarked([...marked, _id])}
                  >
                    <LuIcon name={x} size={18} color="error.500" />
                  </LuTouchableOpacity>
                )}
              </View>
            )
          })}
      </View>
    </MealCard>
  )
}
