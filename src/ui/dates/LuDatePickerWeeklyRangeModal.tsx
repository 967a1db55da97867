import { useState } from 'react'
import type { DateInput } from '@/core/utils/DateUtils'
import { CalendarDialog } from './CalendarDialog'
import { listDays, selectWeek, type WeekRange } from './monthGrid'

type LuDatePickerWeeklyRangeModalProps = {
  onClose: () => void
  /** Told a Monday at 00:00 and the last moment of a Sunday; the owner then closes the calendar. */
  onConfirm: (range: WeekRange) => unknown
  minDate?: DateInput
  disabledDates?: readonly DateInput[]
}

/** A calendar of whole weeks, open for as long as its owner shows it. */
export function LuDatePickerWeeklyRangeModal({ onClose, onConfirm, ...rules }: LuDatePickerWeeklyRangeModalProps) {
  const [range, setRange] = useState<WeekRange>()
  const days = range ? listDays(...range) : []
  return (
    <CalendarDialog
      {...rules}
      selectedDates={days}
      dateRange={days}
      ends={range ?? []}
      onSelectDate={day => setRange(selectWeek(range, day))}
      onCancel={onClose}
      onConfirm={() => range && onConfirm(range)}
    />
  )
}
