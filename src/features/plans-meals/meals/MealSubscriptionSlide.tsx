import { useState } from 'react'
import { isDone } from '@/core/api/isRefused'
import { useMealSubscriptionRequestMutation } from '@/core/api/meals'
import { MealSubscriptionRequestType } from '@/core/enums/meals'
import { DateUtils } from '@/core/utils/DateUtils'
import { useMealMinDate } from '@/core/utils/useMealMinDate'
import { LongTermMealSvg } from '@/illustrations/LongTermMealSvg'
import { SpecificDaysMealSvg } from '@/illustrations/SpecificDaysMealSvg'
import { LuDatePickerWeeklyRangeModal } from '@/ui/dates/LuDatePickerWeeklyRangeModal'
import { inTurn } from '@/ui/overlays/turns'
import { type MealChoice, MealChoices, MealSheet, type MealSheetProps } from './MealSheet'

const { LONG_TERM_SUBSCRIPTION, SHORT_TERM_SUBSCRIPTION } = MealSubscriptionRequestType

const options: MealChoice<MealSubscriptionRequestType>[] = [
  {
    value: SHORT_TERM_SUBSCRIPTION,
    label: 'LABEL_FOR_SPECIFIC_WEEKS',
    hint: 'HINT_SPECIFIC_WEEKS',
    Drawing: SpecificDaysMealSvg,
  },
  {
    value: LONG_TERM_SUBSCRIPTION,
    label: 'LABEL_LONG_TERM_SUBSCRIPTION',
    hint: 'HINT_LONG_TERM_SUBSCRIPTION',
    Drawing: LongTermMealSvg,
  },
]

/** Orders lunches for a child that has none, for some weeks or until further notice. */
export function MealSubscriptionSlide({ childId, ...sheet }: MealSheetProps & { childId: string }) {
  const { minDate } = useMealMinDate()
  const [order] = useMealSubscriptionRequestMutation()
  const [isPicking, setPicking] = useState(false)
  const start_date = DateUtils.serializeDate(minDate)

  return (
    <MealSheet<{ choice: MealSubscriptionRequestType }>
      {...sheet}
      title="LABEL_MEAL_SUBSCRIPTION"
      hint="HINT_SPECIFY_MEAL_SUBSCRIPTION"
      submitText="BTN_SUBSCRIBE"
      onSave={({ choice }) => {
        if (choice === SHORT_TERM_SUBSCRIPTION) return void setPicking(true)
        return order({ body: { subscription_request: { child_id: childId, start_date, subscription_type: choice } } })
      }}
      over={
        isPicking && (
          <LuDatePickerWeeklyRangeModal
            minDate={minDate}
            onClose={() => setPicking(false)}
            onConfirm={async weeks => {
              const [start_date, end_date] = weeks.map(day => DateUtils.serializeDate(day)) as [string, string]
              const subscription_type = SHORT_TERM_SUBSCRIPTION
              const subscription_request = { child_id: childId, start_date, end_date, subscription_type }
              if (isDone(await order({ body: { subscription_request } }))) await inTurn(sheet.onClose)()
            }}
          />
        )
      }
    >
      <MealChoices label="LABEL_MEAL_SUBSCRIPTION" options={options} />
    </MealSheet>
  )
}
