import { type ReactNode, type Ref, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { type DimensionValue, type HostInstance, type KeyDownEvent, Platform, Pressable, View } from 'react-native'
import type { DateInput } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { ArrowButton } from '@/ui/basics/ArrowButton'
import { knownRole } from '@/ui/basics/knownRole'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { type ColorToken, themed } from '@/ui/theme/theme'
import { MonthSelect } from './MonthSelect'
import {
  type DayRules,
  dayChooser,
  findStartMonth,
  followKey,
  generateDateCellsForMonth,
  toDay,
  weekdays,
} from './monthGrid'
import { YearSelect } from './YearSelect'

export type LuSelectCalendarProps = DayRules & {
  selectedDates: readonly DateInput[]
  /** The one of them that can't be had, as a notice beside the calendar says. */
  refusedDate?: DateInput
  /** A day of the month that shows at first, where that isn't the first one with something to choose. */
  opensOn?: DateInput
  /** Told the day at local midnight. */
  onSelectDate?: (date: Dayjs) => void
  /** A stretch of days, from the first to the last. */
  dateRange?: readonly DateInput[]
  /** Asked before another month shows, which the function that it gets brings. */
  beforeTurning?: (turn: () => void) => void
  /** Told the first day of the month on show, at first and at every change. */
  onChangeMonth?: (month: Dayjs) => void
  /** Days with a dot, and what those who listen to the page hear in its place. */
  marks?: { days: readonly string[]; label: string }
  width?: DimensionValue
  /** Takes the focus as soon as it shows, as the calendar of a dialog does. */
  autoFocus?: boolean
}

const cellHeight = 44
const circle = 36

const useStyles = themed(theme => ({
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  pager: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  week: { flexDirection: 'row' },
  // Months of four and of six weeks are equally high.
  weeks: { minHeight: 6 * cellHeight },
  weekday: { flex: 1, height: 32, alignItems: 'center', justifyContent: 'center' },
  cell: {
    flex: 1,
    height: cellHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
  },
  day: {
    width: circle,
    height: circle,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
  },
  lit: { backgroundColor: theme.color('primary.100') },
  today: { borderWidth: 1, borderColor: theme.color('primary.600') },
  chosen: { backgroundColor: theme.color('primary.700') },
  refused: { borderWidth: 1, borderColor: theme.color('error.500'), backgroundColor: theme.color('error.50') },
  mark: {
    position: 'absolute',
    bottom: 3,
    width: 4,
    height: 4,
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.600'),
  },
  chosenMark: { backgroundColor: theme.color('white') },
  stretch: {
    position: 'absolute',
    top: (cellHeight - circle) / 2,
    height: circle,
    backgroundColor: theme.color('primary.700'),
  },
}))

/** A month of days to choose from. */
export function LuSelectCalendar({
  selectedDates,
  refusedDate,
  opensOn,
  onSelectDate,
  dateRange = [],
  beforeTurning = turn => turn(),
  onChangeMonth,
  marks,
  width = 324,
  autoFocus = false,
  ...rules
}: LuSelectCalendarProps) {
  const styles = useStyles()
  const today = useToday()
  const [month, setMonth] = useState(() => findStartMonth(opensOn ?? rules.minDate, selectedDates, rules.enabledDates))
  const [lastDay, setLastDay] = useState('')
  const currentCell = useRef<HostInstance>(null)
  const takesFocus = useRef(autoFocus && Platform.OS === 'web')

  const selected = selectedDates.map(toDay)
  const range = dateRange.map(toDay)
  const canChoose = dayChooser(rules, today)
  const weeks = generateDateCellsForMonth(month)
  const days = weeks.flat().filter(day => day !== undefined)
  // Tab leads to one day, and the arrows from there to the others.
  const current =
    [lastDay, ...selected, canChoose(today) ? today : ''].find(day => days.includes(day)) ??
    days.find(canChoose) ??
    days[0]!

  const tellMonth = useEffectEvent(() => onChangeMonth?.(month))
  const shown = toDay(month)
  // biome-ignore lint/correctness/useExhaustiveDependencies: told at every change
  useEffect(() => tellMonth(), [shown])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the day that the arrows lead to is there by now
  useLayoutEffect(() => {
    if (takesFocus.current) currentCell.current?.focus()
    takesFocus.current = false
  }, [current])

  function press(event: KeyDownEvent) {
    const { key } = event.nativeEvent
    const next = followKey(key, current, rules)
    if (key !== ' ' && !next) return
    event.preventDefault()
    if (!next) return choose(current)
    if (days.includes(next)) return goTo(next)
    beforeTurning(() => goTo(next))
  }

  function goTo(day: string) {
    takesFocus.current = day !== current
    setLastDay(day)
    setMonth(dayjs(day).startOf('month'))
  }

  const choose = (day: string) => canChoose(day) && onSelectDate?.(dayjs(day))

  const turnTo = (next: Dayjs) => beforeTurning(() => setMonth(next))
  const pager = { month, rules, onChange: turnTo }
  return (
    <View style={{ width, maxWidth: '100%' }}>
      <View aria-live="polite" style={styles.header}>
        <Pager {...pager} unit="year" testIDs={['previousYear', 'nextYearButton']}>
          <YearSelect
            value={month.year()}
            onChange={year => turnTo(month.year(year))}
            minYear={rules.minDate ? dayjs(rules.minDate).year() : undefined}
            maxYear={rules.maxDate ? dayjs(rules.maxDate).year() : undefined}
          />
        </Pager>
        <Pager {...pager} unit="month" testIDs={['prevMonth', 'nextMonth']}>
          <MonthSelect value={month.month()} onChange={index => turnTo(month.month(index))} />
        </Pager>
      </View>

      <View role="grid" aria-label={month.format('MMMM YYYY')} testID="calendarFlatlist" onKeyDown={press}>
        <View role="row" style={styles.week}>
          {weekdays.map(weekday => (
            <View key={weekday} role="columnheader" aria-label={weekday} style={styles.weekday}>
              <UIText size={12} weight="bold" color={weekday === 'Sunday' ? 'danger.500' : 'black60'}>
                {weekday.slice(0, 2)}
              </UIText>
            </View>
          ))}
        </View>
        <View role="rowgroup" style={styles.weeks}>
          {weeks.map(week => (
            <View key={week.find(Boolean)} role="row" style={styles.week}>
              {week.map((day, i) =>
                day ? (
                  <DayCell
                    key={day}
                    ref={day === current ? currentCell : undefined}
                    day={day}
                    isCurrent={day === current}
                    isToday={day === today}
                    isChosen={selected.includes(day) || range.includes(day)}
                    isRefused={refusedDate !== undefined && day === toDay(refusedDate)}
                    isDisabled={!canChoose(day)}
                    mark={marks?.days.includes(day) && canChoose(day) ? marks.label : undefined}
                    stretchesLeft={range.includes(day) && day !== range[0]}
                    stretchesRight={range.includes(day) && day !== range.at(-1)}
                    onFocus={() => setLastDay(day)}
                    onPress={() => choose(day)}
                  />
                ) : (
                  <View key={weekdays[i]} role={knownRole('gridcell')} style={styles.cell} />
                ),
              )}
            </View>
          ))}
        </View>
      </View>
    </View>
  )
}

type PagerProps = {
  unit: 'month' | 'year'
  month: Dayjs
  rules: DayRules
  testIDs: [previous: string, next: string]
  onChange: (month: Dayjs) => void
  children: ReactNode
}

function Pager({ unit, month, rules, testIDs, onChange, children }: PagerProps) {
  const styles = useStyles()
  const look = { color: 'primary.600', disabledColor: 'black38' } as const
  return (
    <View style={styles.pager}>
      <ArrowButton
        to="left"
        aria-label={`Previous ${unit}`}
        testID={testIDs[0]}
        isDisabled={Boolean(rules.minDate) && month.isSame(rules.minDate, unit)}
        onPress={() => onChange(month.subtract(1, unit))}
        {...look}
      />
      {children}
      <ArrowButton
        to="right"
        aria-label={`Next ${unit}`}
        testID={testIDs[1]}
        isDisabled={Boolean(rules.maxDate) && month.isSame(rules.maxDate, unit)}
        onPress={() => onChange(month.add(1, unit))}
        {...look}
      />
    </View>
  )
}

type DayCellProps = {
  ref?: Ref<HostInstance>
  day: string
  isCurrent: boolean
  isToday: boolean
  isChosen: boolean
  isRefused: boolean
  isDisabled: boolean
  mark?: string
  /** Whether the days beside it belong to the same stretch. */
  stretchesLeft: boolean
  stretchesRight: boolean
  onFocus: () => void
  onPress: () => void
}

function DayCell(props: DayCellProps) {
  const { ref, day, isCurrent, isToday, isChosen, isRefused, isDisabled, mark, onFocus, onPress, ...cell } = props
  const styles = useStyles()
  const date = dayjs(day)
  const [ink, faint]: [ColorToken, ColorToken] =
    date.day() === 0 ? ['danger.500', 'danger.300'] : ['black87', 'black38']
  return (
    <Pressable
      ref={ref}
      role={knownRole('gridcell') ?? 'button'}
      testID={String(date.date())}
      aria-label={[date.format('dddd D MMMM YYYY'), mark].filter(Boolean).join(', ')}
      aria-selected={isChosen}
      aria-disabled={isDisabled}
      // Browsers are told by other names what presses don't know of there.
      {...{ accessibilityDisabled: isDisabled, 'aria-current': isToday ? 'date' : undefined }}
      tabIndex={isCurrent ? 0 : -1}
      onFocus={onFocus}
      onPress={onPress}
      // Given in place, it holds against the ring of the page, which would cover the neighbours.
      style={[styles.cell, { outlineOffset: -2 }]}
    >
      {state => (
        <>
          {cell.stretchesLeft && <View style={[styles.stretch, { left: 0, right: '50%' }]} />}
          {cell.stretchesRight && <View style={[styles.stretch, { left: '50%', right: 0 }]} />}
          <View
            style={[
              styles.day,
              isLit(state) && !isDisabled && styles.lit,
              isToday && styles.today,
              isChosen && (isRefused ? styles.refused : styles.chosen),
            ]}
          >
            <UIText
              color={isRefused ? 'error.700' : isChosen ? 'white' : isDisabled ? faint : ink}
              weight={isToday || isChosen ? 'semiBold' : 'regular'}
            >
              {date.date()}
            </UIText>
            {mark && <View style={[styles.mark, isChosen && styles.chosenMark]} />}
          </View>
        </>
      )}
    </Pressable>
  )
}
