import { useState } from 'react'
import { CalendarDialog } from './CalendarDialog'
import { type DayRules, listDays, type SelectionMode, selectDay, toDay } from './monthGrid'

type OneDate = {
  multi?: undefined
  isRange?: undefined
  /** "YYYY-MM-DD" */
  value?: string
  onChange?: (date: string) => void
}
type SeveralDates = {
  /** In the order in which they were chosen; a range has two, the first day first. */
  value?: string[]
  onChange?: (dates: string[]) => void
} & ({ multi: boolean; isRange?: undefined } | { isRange: boolean; multi?: undefined })

export type LuDatePickerProps = (OneDate | SeveralDates) &
  Omit<DayRules, 'enabledDates'> & {
    label?: string
    /** What the day is for, where the label alone doesn’t tell. */
    'aria-label'?: string
    testID?: string
    disabled?: boolean
    /** Only these can be chosen, "YYYY-MM-DD"; of an empty list none. */
    enabledDatesString?: string[]
    /** Told whenever the calendar shows a month, from "0" for January to "11". */
    onChangePickerDate?: (shown: { year: string; month: string }) => void
    /** Called when the calendar opens, and when it closes with or without a date. */
    onFocus?: () => void
    onBlur?: () => void
    /** Without effect, as the calendar has a dialog of its own. */
    placement?: string
  }

/** What the field holds; it is enough that `multi` or `isRange` is there, whatever it says. */
export const readMode = ({ multi, isRange }: Pick<LuDatePickerProps, 'multi' | 'isRange'>): SelectionMode =>
  isRange !== undefined ? 'range' : multi !== undefined ? 'multi' : 'single'

/** The calendar of a date field, which keeps what is tapped to itself until OKAY. */
export function LuDatePickerModal({ onClose, ...field }: LuDatePickerProps & { onClose: () => void }) {
  const { label, allowPast, minDate, maxDate, disabledDates, enabledDatesString, onChangePickerDate } = field
  const mode = readMode(field)
  const [selection, setSelection] = useState(() => [field.value || []].flat().map(toDay))
  const [first, last] = selection

  function confirm() {
    if (field.multi !== undefined || field.isRange !== undefined) field.onChange?.(selection)
    else if (first) field.onChange?.(first)
    onClose()
  }

  return (
    <CalendarDialog
      label={field['aria-label'] ?? label}
      allowPast={allowPast}
      minDate={minDate}
      maxDate={maxDate}
      disabledDates={disabledDates}
      enabledDates={enabledDatesString}
      selectedDates={selection}
      dateRange={mode === 'range' && first && last ? listDays(first, last) : undefined}
      ends={mode === 'range' ? [first, last] : undefined}
      onSelectDate={date => setSelection(selectDay(mode, selection, toDay(date)))}
      onChangeMonth={month => onChangePickerDate?.({ year: month.format('YYYY'), month: String(month.month()) })}
      onCancel={onClose}
      onConfirm={confirm}
    />
  )
}
