import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import { FormValidators } from '@/core/utils/FormValidators'
import { useToday } from '@/ui/basics/useToday'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { LuField } from '@/ui/fields/LuField'

const { compose, required } = FormValidators

type ScheduleFieldsProps = {
  /** Stands before the names of the four fields, as in "propose_start_date". */
  prefix?: string
  /** The days of the event's type, past ones among them. It can begin on those that are still ahead. */
  days?: readonly string[]
  /** The field that has to be filled in first, as the days follow from it. */
  after?: string
}

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16 } as const
const half = { flexGrow: 1, flexBasis: 200 }

/** When an event of the office takes place: two days and two times of the surrounding form. */
export function ScheduleFields({ prefix = '', days = [], after }: ScheduleFieldsProps) {
  const today = useToday()
  const form = useForm()
  const { values } = useFormState<Record<string, string | undefined>>({ subscription: { values: true } })
  const [startDate, endDate, startTime, endTime] = ['start_date', 'end_date', 'start_time', 'end_time'].map(
    name => prefix + name,
  ) as [string, string, string, string]
  const isLocked = (all: object = {}) => after !== undefined && !(all as typeof values)[after]
  const disabled = isLocked(values)
  /** Nobody is asked for what they can’t enter yet. */
  const needed = (value: unknown, all?: object) => (isLocked(all) ? undefined : required(value))
  const ahead = days.filter(day => day >= today)
  const hasNoDay = !disabled && ahead.length === 0 && !values[startDate]

  return (
    <View style={{ gap: 12 }}>
      <View style={row}>
        <LuField
          name={startDate}
          validate={needed}
          style={half}
          error={hasNoDay ? 'This type of event has no days ahead.' : undefined}
        >
          {({ onChange, ...input }) => (
            <LuDatePicker
              {...input}
              label="LABEL_START_DATE"
              testID={startDate}
              disabled={disabled}
              enabledDatesString={ahead}
              onChange={day => {
                onChange(day)
                form.change(endDate, day)
              }}
            />
          )}
        </LuField>
        <LuField name={endDate} validate={needed} style={half}>
          {input => (
            <LuDatePicker
              {...input}
              label="LABEL_END_DATE"
              testID={endDate}
              disabled={disabled}
              allowPast
              minDate={values[startDate] || today}
            />
          )}
        </LuField>
      </View>
      <View style={row}>
        <LuField name={startTime} validate={needed} style={half}>
          {input => <LuTimePicker {...input} label="LABEL_START_TIME" disabled={disabled} />}
        </LuField>
        <LuField
          name={endTime}
          validate={compose(needed, (end, all) =>
            String(end) < String((all as typeof values)[startTime] ?? '')
              ? 'End time cannot be before start time'
              : undefined,
          )}
          style={half}
        >
          {input => <LuTimePicker {...input} label="LABEL_END_TIME" disabled={disabled} />}
        </LuField>
      </View>
    </View>
  )
}
