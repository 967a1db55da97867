import { type ReactElement, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import {
  type RefreshControlProps,
  ScrollView,
  type ScrollViewInstance,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import type { DateInput } from '@/core/utils/DateUtils'
import { type Dayjs, dayjs } from '@/core/utils/dates'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { generateDateCellsForMonth, listDays, toDay, weekdays } from '@/ui/dates/monthGrid'
import { LuSwipeable } from '@/ui/layout/LuSwipeable'
import { themed } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'
import { DayNumber } from './DayNumber'
import { HourGrid, hoursWidth, weekHead } from './HourGrid'
import { MonthDays } from './MonthDays'
import { findOpening, piecesByDay } from './placing'

type UICalendarProps<Item> = {
  mode?: 'day' | 'week' | 'month'
  date: DateInput
  /** Missing while those of another period are on their way. */
  items?: readonly Item[]
  onPressItem: (item: Item) => void
  /** A swipe moves on by a day, a week or a month, as the arrows of the `UIDateBar` do. */
  onDateChange: (date: Dayjs) => void
  /** Asks for a day that has more items than a week or a month can show. */
  onShowDay?: (date: Dayjs) => void
  /** A time, "HH:mm", to scroll to, with two hours before it. Each new object is a new wish, also for the same time. */
  timeInView?: { time: string }
  refreshControl?: ReactElement<RefreshControlProps>
}

/** Two lines of text find room in 41 minutes. */
const hourHeight = 72
const none: never[] = []

const useStyles = themed(theme => ({
  area: { flex: 1, backgroundColor: theme.color('white'), touchAction: 'pan-y' } as ViewStyle,
  // Browsers scroll to what takes the focus, and would leave it under the head.
  underHead: { scrollPaddingTop: weekHead } as ViewStyle,
  content: { flexGrow: 1 },
  // Without it an empty day would say that nothing is on.
  loader: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  head: {
    flexDirection: 'row',
    backgroundColor: theme.color('white'),
    borderBottomWidth: 1,
    borderColor: theme.color('gray.300'),
  },
  weekday: { flex: 1, alignItems: 'center', paddingVertical: theme.space(2), gap: 2 },
}))

/** A day, a week or a month with what is on. It fills the room that it is given. */
export function UICalendar<Item extends CalendarItem>({
  mode = 'day',
  date,
  items,
  onPressItem,
  onDateChange,
  onShowDay,
  timeInView,
  refreshControl,
}: UICalendarProps<Item>) {
  const styles = useStyles()
  const today = useToday()
  const { fontScale } = useWindowDimensions()
  const hour = hourHeight * Math.max(1, fontScale)
  const [width, setWidth] = useState(0)
  const area = useRef<ScrollViewInstance>(null)

  const shown = dayjs(date)
  const first = toDay(shown.startOf(mode))
  const days = useMemo(() => listDays(first, dayjs(first).endOf(mode)), [first, mode])
  const pieces = useMemo(() => piecesByDay<Item>(items ?? none, days), [items, days])

  // Once for each period and each wish: those who have scrolled stay where they are when items are read anew.
  const opened = useRef<unknown[]>(undefined)
  useLayoutEffect(() => {
    const wish = [mode, first, timeInView]
    if (!width || (opened.current && (!items || wish.every((part, i) => part === opened.current![i])))) return
    if (items) opened.current = wish
    const minute = mode === 'month' ? 0 : findOpening(pieces, timeInView?.time)
    // A little above the line, where the hour is written.
    area.current?.scrollTo({ y: (minute / 60) * hour - 10, animated: false })
  }, [mode, first, timeInView, items, pieces, width, hour])

  // Always the same function, so that items are drawn anew only when they have changed.
  const latest = useRef(onPressItem)
  useEffect(() => {
    latest.current = onPressItem
  })
  const [pressItem] = useState(() => (item: Item) => latest.current(item))
  const showDay = (day: string) => onShowDay?.(dayjs(day))
  return (
    <LuSwipeable
      onSwipeLeft={() => onDateChange(shown.add(1, mode))}
      onSwipeRight={() => onDateChange(shown.subtract(1, mode))}
    >
      <ScrollView
        ref={area}
        // The keys that scroll reach it through its items, if it has any.
        tabIndex={pieces.some(day => day.length) ? undefined : 0}
        style={[styles.area, mode !== 'day' && styles.underHead]}
        contentContainerStyle={styles.content}
        stickyHeaderIndices={mode === 'day' ? undefined : [0]}
        refreshControl={refreshControl}
        nestedScrollEnabled
      >
        {mode !== 'day' && (
          <View style={styles.head}>
            {mode === 'week' && <View style={{ width: hoursWidth }} />}
            {weekdays.map((weekday, i) => (
              <View key={weekday} style={styles.weekday}>
                <UIText size={12} weight="semiBold" color="black60">
                  {weekday.slice(0, 3)}
                </UIText>
                {mode === 'week' && <DayNumber day={days[i]!} isToday={days[i] === today} />}
              </View>
            ))}
          </View>
        )}
        <View style={styles.content} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
          {mode === 'month' ? (
            <MonthDays
              weeks={generateDateCellsForMonth(dayjs(first))}
              pieces={new Map(days.map((day, i) => [day, pieces[i]!]))}
              today={today}
              onPressItem={pressItem}
              onShowDay={showDay}
            />
          ) : (
            <HourGrid
              days={days}
              pieces={pieces}
              today={today}
              width={width}
              hourHeight={hour}
              onPressItem={pressItem}
              onShowDay={mode === 'week' ? showDay : undefined}
            />
          )}
        </View>
      </ScrollView>
      {!items && (
        <View style={styles.loader}>
          <Loader />
        </View>
      )}
    </LuSwipeable>
  )
}
