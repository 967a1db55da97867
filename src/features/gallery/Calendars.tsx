import { useState } from 'react'
import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import { dayjs } from '@/core/utils/dates'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import type { CalendarItem } from '@/ui/calendar/CalendarItem'
import { UICalendar } from '@/ui/calendar/UICalendar'
import { listDays, toDay } from '@/ui/dates/monthGrid'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { Specimen } from './Specimen'

/** Of each Monday: days from then, times, and what is special. */
const week: [day: number, from: string, to: string, title: string, special?: Partial<CalendarItem>][] = [
  [0, '09:00', '10:30', 'Morning circle in the Bluebell room'],
  [0, '09:15', '09:30', 'Fire drill', { colorName: 'General' }],
  [0, '11:00', '11:40', 'Dentist visit', { state: 'canceled', isOff: true, showsState: true }],
  [0, '13:00', '13:41', 'Talk with the teacher', { state: 'requested', showsState: true }],
  [0, '14:00', '15:00', 'Tour request from Ada Keller', { state: 'requested', showsState: true, keepsColor: true }],
  [0, '16:00', '17:00', 'Birthday of Mia', { state: 'approved', showsState: true, avatar: { name: 'Mia' } }],
  ...['Swimming', 'Music', 'Forest', 'Theatre', 'Chess', 'Baking'].map((title): [number, string, string, string] => [
    1,
    '10:00',
    '11:30',
    title,
  ]),
  [1, '14:00', '15:00', 'Be our guest', { state: 'requested' }],
  ...[2, 3, 4].map((day): [number, string, string, string] => [day, '09:00', '12:00', 'Forest days']),
  [3, '10:00', '11:00', 'Visit of the firefighters', { colorName: 'General' }],
]

/** Items that are there already cost nothing more, as those of an answer. */
function keep(fill: (monday: string) => CalendarItem[]) {
  const weeks: Record<string, CalendarItem[]> = {}
  return (monday: string) => {
    weeks[monday] ??= fill(monday)
    return weeks[monday]
  }
}

const colors = ['Birthday', 'Festivals', 'Parents evening']
const fillWeek = keep(monday =>
  week.map(([day, from, to, title, special], i) => {
    const date = toDay(dayjs(monday).add(day, 'day'))
    return {
      id: `${date} ${i}`,
      title,
      start: `${date}T${from}`,
      end: `${date}T${to}`,
      colorName: colors[i % colors.length]!,
      detail: 'Event Type: Summer party',
      avatar: { name: title },
      ...special,
    }
  }),
)

/** Twenty on each day from Monday to Friday. */
const fillBusyWeek = keep(monday =>
  Array.from({ length: 100 }, (_, i) => {
    const date = toDay(dayjs(monday).add(i % 5, 'day'))
    const hour = String(7 + Math.floor(i / 10)).padStart(2, '0')
    return {
      id: `${date} ${i}`,
      title: `Meeting ${i + 1}`,
      start: `${date}T${hour}:00`,
      end: `${date}T${hour}:${i % 2 ? 45 : 55}`,
      colorName: colors[i % colors.length]!,
    }
  }),
)

const modes = ['day', 'week', 'month'] as const
const periods = { day: TimePeriods.DAILY, week: TimePeriods.WEEKLY, month: TimePeriods.MONTHLY }

export function Calendars() {
  return (
    <>
      <Calendar title="UICalendar" fill={fillWeek} />
      <Calendar title="UICalendar of a busy school" fill={fillBusyWeek} startsAs="week" />
      <Specimen title="UICalendar while its items are on their way">
        <View style={{ width: 320, height: 320 }}>
          <UICalendar date={dayjs()} onPressItem={() => {}} onDateChange={() => {}} />
        </View>
      </Specimen>
    </>
  )
}

type CalendarProps = {
  title: string
  fill: (monday: string) => CalendarItem[]
  startsAs?: (typeof modes)[number]
}

function Calendar({ title, fill, startsAs = 'day' }: CalendarProps) {
  const [mode, setMode] = useState(startsAs)
  const [date, setDate] = useState(dayjs())
  const [timeInView, setTimeInView] = useState<{ time: string }>()
  const [pressed, setPressed] = useState('Nothing pressed yet')
  const mondays = listDays(date.startOf(mode).startOf('week'), date.endOf(mode)).filter((_, i) => i % 7 === 0)
  return (
    <Specimen title={title}>
      {modes.map(name => (
        <LuButton key={name} size="sm" variant={name === mode ? 'solid' : 'outline'} onPress={() => setMode(name)}>
          {name}
        </LuButton>
      ))}
      <LuButton size="sm" variant="ghost" onPress={() => setTimeInView({ time: '16:00' })}>
        Open at four
      </LuButton>
      <UIDateBar mode={periods[mode]} date={date} onDateChange={setDate} />
      <UIText size={12}>{pressed}</UIText>
      <View style={{ width: '100%', height: 640 }}>
        <UICalendar
          mode={mode}
          date={date}
          // A new list each time, as if the school had been asked again.
          items={mondays.flatMap(fill)}
          timeInView={timeInView}
          onPressItem={item => setPressed(`${item.title} pressed`)}
          onDateChange={setDate}
          onShowDay={day => {
            setMode('day')
            setDate(day)
          }}
        />
      </View>
    </Specimen>
  )
}
