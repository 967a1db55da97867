import { View } from 'react-native'
import type { TourSlot } from '@/core/api/tours'
import { DateUtils } from '@/core/utils/DateUtils'
import { UIText } from '@/ui/basics/UIText'
import type { FieldMeta } from '@/ui/fields/LuFieldError'
import { LuValidationField } from '@/ui/fields/LuValidationField'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { SlotCalendar } from './SlotCalendar'
import { SlotHours } from './SlotHours'
import { useMonthSlots, useSlotsOn } from './useMonthSlots'

/** When a family would come. */
export type ChosenHour = {
  /** The day that was picked in the calendar. */
  day?: string
  /** An hour of that day; before any day is picked, the one that a visit has already. */
  slot?: Pick<TourSlot, '_id' | 'start_time'>
}

type SlotChoiceProps = {
  value: ChosenHour
  onChange: (hour: ChosenHour) => void
  /** Of the field of a form. Its error stands where something is still to be chosen. */
  meta?: FieldMeta
}

const useStyles = themed(theme => ({
  choice: { flexDirection: 'row', gap: theme.space(8) },
  stacked: { flexDirection: 'column', gap: theme.space(2) },
  hours: { flex: 1, gap: theme.space(3), maxWidth: 360 },
  calendar: { width: 324 },
  stackedCalendar: { width: '100%', maxWidth: 420 },
  stackedHours: { flexBasis: 'auto', maxWidth: '100%' },
}))

const valid: FieldMeta = {}

/** A month with the days on which a family can come, and the hours of the day that is chosen there. */
export function SlotChoice({ value: { day, slot }, onChange, meta = valid }: SlotChoiceProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const month = useMonthSlots(day)
  const hours = useSlotsOn(day, slot?._id)
  const hasHours = hours.length > 0

  function chooseDay(next: string) {
    if (next !== day) onChange({ day: next, slot: slot?.start_time.startsWith(next) ? slot : undefined })
  }

  return (
    <View style={[styles.choice, !isWide && styles.stacked]}>
      <LuValidationField fieldMeta={hasHours ? valid : meta} style={isWide ? styles.calendar : styles.stackedCalendar}>
        <SlotCalendar
          width="100%"
          month={month}
          selectedDates={day ? [day] : []}
          onSelectDate={date => chooseDay(DateUtils.serializeDate(date))}
        />
      </LuValidationField>
      <View style={[styles.hours, !isWide && styles.stackedHours]}>
        {day && hasHours && (
          <>
            <View>
              <UIText weight="semiBold">Select a time slot:</UIText>
              {/* The calendar may show another month by now. */}
              <UIText size={12} color="black60">
                {DateUtils.formatLongDate(day)}
              </UIText>
            </View>
            <LuValidationField fieldMeta={meta}>
              <SlotHours slots={hours} value={slot?._id} onChange={chosen => onChange({ day, slot: chosen })} />
            </LuValidationField>
          </>
        )}
      </View>
    </View>
  )
}
