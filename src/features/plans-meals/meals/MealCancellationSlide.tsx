import { useState } from 'react'
import { isDone } from '@/core/api/isRefused'
import { type MealChild, useMealSubsCancellationMutation } from '@/core/api/meals'
import { DateUtils } from '@/core/utils/DateUtils'
import { CancelMealModal } from '@/features/plans-meals/parts/CancelMealModal'
import { SpecificDaysMealSvg } from '@/illustrations/SpecificDaysMealSvg'
import { StopOrderingMealSvg } from '@/illustrations/StopOrderingMealSvg'
import { inTurn } from '@/ui/overlays/turns'
import { type MealChoice, MealChoices, MealSheet, type MealSheetProps } from './MealSheet'
import { MealSubsCancelledSuccessSlide } from './MealSubsCancelledSuccessSlide'

type Choice = 'for_specific_days' | 'stop_ordering'

const options: MealChoice<Choice>[] = [
  {
    value: 'for_specific_days',
    label: 'LABEL_FOR_SPECIFIC_DAYS',
    hint: 'HINT_SPECIFIC_DAYS',
    Drawing: SpecificDaysMealSvg,
  },
  {
    value: 'stop_ordering',
    label: 'LABEL_STOP_ORDERING',
    hint: 'HINT_STOP_ORDERING_MEAL',
    Drawing: StopOrderingMealSvg,
  },
]

/** Takes lunches off, some days or all of them. */
export function MealCancellationSlide({ childInfo, ...sheet }: MealSheetProps & { childInfo: MealChild }) {
  const [stop] = useMealSubsCancellationMutation()
  const close = inTurn(sheet.onClose)
  const [next, setNext] = useState<{ name: 'days' } | { name: 'stopped'; endDate?: string }>()

  async function save(choice: Choice) {
    if (choice === 'for_specific_days') return void setNext({ name: 'days' })
    const outcome = await stop({ childId: childInfo._id, body: { subscription_request: { active: false } } })
    const lastDay = outcome.data?.end_date
    if (isDone(outcome)) setNext({ name: 'stopped', endDate: lastDay && DateUtils.formatDate(lastDay) })
    return outcome
  }

  return (
    <MealSheet<{ choice: Choice }>
      {...sheet}
      title="LABEL_CANCEL_MEAL_SUBS"
      hint="HINT_SPECIFY_MEAL_CANCELLATION"
      submitText="BTN_CANCEL_MEAL"
      isWarning
      onSave={({ choice }) => save(choice)}
      // What follows closes the sheet with it.
      onSaved={() => {}}
      over={
        next?.name === 'days' ? (
          <CancelMealModal isOpen onClose={close} childInfo={childInfo} />
        ) : (
          next && <MealSubsCancelledSuccessSlide isOpen onClose={close} endDate={next.endDate} />
        )
      }
    >
      <MealChoices label="LABEL_CANCEL_MEAL_SUBS" options={options} />
    </MealSheet>
  )
}
