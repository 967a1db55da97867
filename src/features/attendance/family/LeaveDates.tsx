import { useEffect, useState } from 'react'
import { useFormState } from 'react-final-form'
import { View } from 'react-native'
import { type Leave, useLeaveCheckMealMutation } from '@/core/api/leaves'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuField } from '@/ui/fields/LuField'
import { LuHint } from '@/ui/notes/LuHint'
import { checkFirstDay, checkLastDay } from './leaveRules'

const { required } = CommonValidators

/** The first and the last day of a leave, and what they mean for the child's lunches. */
export function LeaveDates({ childId }: { childId: string }) {
  const { type, start_date, end_date } = useFormState<Partial<Leave>>({ subscription: { values: true } }).values
  const [errors, setErrors] = useState<{ start_date?: string; end_date?: string }>({})
  const mealMessage = useMealMessage(childId, type, start_date, end_date)

  /** A day that doesn't fit isn't kept, and its field says why. */
  function keepIfFitting(name: keyof typeof errors, day: string, error?: string) {
    setErrors({ [name]: error })
    return error ? '' : day
  }

  return (
    <>
      <LuField name="start_date" validate={required} error={errors.start_date}>
        {input => (
          <LuDatePicker
            {...input}
            label="Start date"
            testID="startDate"
            onChange={day => input.onChange(keepIfFitting('start_date', day, checkFirstDay(day, end_date)))}
          />
        )}
      </LuField>
      <LuField name="end_date" validate={required} error={errors.end_date}>
        {input => (
          <LuDatePicker
            {...input}
            label="Last Date"
            testID="lastDate"
            onChange={day => input.onChange(keepIfFitting('end_date', day, checkLastDay(day, start_date)))}
          />
        )}
      </LuField>
      <View aria-live="polite">{!!mealMessage && <LuHint textKey={mealMessage} />}</View>
    </>
  )
}

/** What the school says about the lunches of these days; nothing while it hasn't answered for them. */
function useMealMessage(childId: string, type?: Leave['type'], start_date?: string, end_date?: string) {
  const [check, { data, originalArgs }] = useLeaveCheckMealMutation()
  useEffect(() => {
    if (type && start_date && end_date) check({ childId, body: { leave: { type, start_date, end_date } } })
  }, [check, childId, type, start_date, end_date])
  const asked = originalArgs?.body.leave
  const isCurrent = asked?.type === type && asked?.start_date === start_date && asked?.end_date === end_date
  return isCurrent ? data?.message : undefined
}
