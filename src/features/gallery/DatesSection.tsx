import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import { dayjs } from '@/core/utils/dates'
import { UIText } from '@/ui/basics/UIText'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuDatePickerWeeklyRangeModal } from '@/ui/dates/LuDatePickerWeeklyRangeModal'
import { LuDateSelectorModal } from '@/ui/dates/LuDateSelectorModal'
import { LuSelectCalendar } from '@/ui/dates/LuSelectCalendar'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { toDay } from '@/ui/dates/monthGrid'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { Calendars } from './Calendars'
import { Opened } from './Opened'
import { Specimen } from './Specimen'

const inDays = (count: number) => toDay(dayjs().add(count, 'day'))

export default function DatesSection() {
  return (
    <>
      <Fields />
      <Bars />
      <Specimen
        title="LuSelectCalendar"
        note="In a page; days of tours that are taken can't be chosen, and those of a weekend are refused."
      >
        <Embedded />
      </Specimen>
      <Specimen title="LuDateSelectorModal and LuDatePickerWeeklyRangeModal">
        <MealWeeks />
      </Specimen>
      <Calendars />
    </>
  )
}

function Fields() {
  const [birthday, setBirthday] = useState('2022-02-03')
  const [start, setStart] = useState('')
  const [daysOff, setDaysOff] = useState<string[]>([])
  const [holidays, setHolidays] = useState<string[]>([])
  const [pickUp, setPickUp] = useState('')
  return (
    <Specimen title="LuDatePicker and LuTimePicker">
      <Field>
        <LuDatePicker label="Date of birth" value={birthday} onChange={setBirthday} allowPast maxDate={dayjs()} />
      </Field>
      <Field>
        <LuDatePicker label="Start date" value={start} onChange={setStart} minDate={inDays(14)} />
      </Field>
      <Field>
        <LuDatePicker label="Days off" multi value={daysOff} onChange={setDaysOff} />
        <UIText size={12}>{daysOff.join(', ') || 'No days yet'}</UIText>
      </Field>
      <Field>
        <LuDatePicker label="Holidays" isRange value={holidays} onChange={setHolidays} />
      </Field>
      <Field>
        <LuDatePicker label="Day of the visit" enabledDatesString={[inDays(2), inDays(3), inDays(9)]} />
      </Field>
      <Field>
        <LuDatePicker label="Date of the contract" value="2025-02-03" disabled />
      </Field>
      <Field>
        <LuTimePicker label="Pick-up time" value={pickUp} onChange={setPickUp} />
      </Field>
      <Field>
        <LuTimePicker value="14:05" disabled />
      </Field>
    </Specimen>
  )
}

const Field = ({ children }: { children: ReactNode }) => <View style={{ width: 264, gap: 4 }}>{children}</View>

function Bars() {
  const [date, setDate] = useState(dayjs())
  return (
    <Specimen title="UIDateBar" style={{ flexDirection: 'column' }}>
      {Object.values(TimePeriods).map(mode => (
        <UIDateBar key={mode} mode={mode} date={date} onDateChange={setDate} noFuture={mode === 'daily'} />
      ))}
    </Specimen>
  )
}

function Embedded() {
  const [day, setDay] = useState(dayjs())
  return (
    <LuSelectCalendar
      refusedDate={[0, 6].includes(day.day()) ? day : undefined}
      selectedDates={[day]}
      onSelectDate={setDay}
      disabledDates={[inDays(1), inDays(2), inDays(5)]}
    />
  )
}

function MealWeeks() {
  const [day, setDay] = useState(dayjs())
  const [weeks, setWeeks] = useState('')
  return (
    <>
      <LuDateSelectorModal
        dateLabel={day.format('D MMMM YYYY')}
        selectedDates={[day]}
        onSelectDate={setDay}
        allowPast
      />
      <Opened by={weeks || 'Weeks of the lunch subscription'}>
        {(isOpen, close) =>
          isOpen && (
            <LuDatePickerWeeklyRangeModal
              minDate={inDays(7)}
              onClose={close}
              onConfirm={range => {
                setWeeks(range.map(toDay).join(' to '))
                close()
              }}
            />
          )
        }
      </Opened>
    </>
  )
}
