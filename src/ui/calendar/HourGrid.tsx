import { useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import { dayjs } from '@/core/utils/dates'
import { UIText } from '@/ui/basics/UIText'
import { weekdays } from '@/ui/dates/monthGrid'
import { themed } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'
import { HourItem } from './HourItem'
import { speakDay } from './look'
import { MoreButton } from './MoreButton'
import { type Piece, placePieces } from './placing'

export const hoursWidth = 56
/** The height of the days above the hours of a week. */
export const weekHead = 72
/** A day begins at midnight, wherever the calendar opens. */
const hours = Array.from({ length: 24 }, (_, hour) => hour)
/** Narrower, and no word of a title could be read. */
const narrowest = 46

const useStyles = themed(theme => ({
  grid: { flexDirection: 'row' },
  lines: { position: 'absolute', inset: 0 },
  line: { position: 'absolute', left: hoursWidth, right: 0, height: 1, backgroundColor: theme.color('gray.200') },
  hour: { position: 'absolute', left: 10 },
  day: { flex: 1, borderLeftWidth: 1, borderColor: theme.color('gray.200') },
  now: { position: 'absolute', left: 0, right: 0, height: 2, backgroundColor: theme.color('danger.500') },
  more: { position: 'absolute', padding: 3, backgroundColor: theme.color('primary.50') },
  // The items cover the line, and not its beginning.
  nowDot: {
    position: 'absolute',
    left: -5,
    top: -4,
    width: 10,
    height: 10,
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('danger.500'),
  },
}))

type HourGridProps<Item> = {
  days: string[]
  pieces: Piece<Item>[][]
  today: string
  /** Of the hours and the days together. */
  width: number
  hourHeight: number
  onPressItem: (item: Item) => void
  /** In a week, where a crowd of items may find no room. */
  onShowDay?: (day: string) => void
}

/** The hours of a day or a week with their items, side by side where they overlap. */
export function HourGrid<Item extends CalendarItem>(props: HourGridProps<Item>) {
  const { days, pieces, today, width, hourHeight, onPressItem, onShowDay } = props
  const styles = useStyles()
  const dayWidth = (width - hoursWidth) / days.length
  return (
    <View style={[styles.grid, { height: 24 * hourHeight }]}>
      <HourLines hourHeight={hourHeight} />
      <View style={{ width: hoursWidth }} />
      {days.map((day, i) => (
        <View key={weekdays[i]} style={styles.day}>
          {day === today && <NowLine hourHeight={hourHeight} />}
          {width > 0 && (
            <DayItems
              day={day}
              pieces={pieces[i]!}
              // The last pixels are the gap to the next day.
              width={dayWidth - 5}
              hourHeight={hourHeight}
              covered={days.length > 1 ? weekHead : 0}
              onPressItem={onPressItem}
              onShowDay={onShowDay}
            />
          )}
        </View>
      ))}
    </View>
  )
}

function HourLines({ hourHeight }: { hourHeight: number }) {
  const styles = useStyles()
  return useMemo(
    () => (
      // Each item says its own time.
      <View aria-hidden style={styles.lines}>
        {hours.slice(1).map(hour => (
          <View key={hour}>
            <View style={[styles.line, { top: hour * hourHeight }]} />
            <UIText size={12} color="primary.700" style={[styles.hour, { top: hour * hourHeight - 8 }]}>
              {dayjs().hour(hour).format('h A')}
            </UIText>
          </View>
        ))}
      </View>
    ),
    [styles, hourHeight],
  )
}

type DayItemsProps<Item> = Pick<HourGridProps<Item>, 'width' | 'hourHeight' | 'onPressItem' | 'onShowDay'> & {
  day: string
  covered: number
  pieces: Piece<Item>[]
}

function DayItems<Item extends CalendarItem>(props: DayItemsProps<Item>) {
  const { day, pieces, width, hourHeight, covered, onPressItem, onShowDay } = props
  const styles = useStyles()
  const spokenDay = speakDay(day)
  return placePieces(pieces, width, onShowDay && narrowest).map(({ from, to, left, width, pieces, isMore }) => {
    const place = {
      top: (from / 60) * hourHeight + 1,
      left: left + 2,
      width: width - 2,
      height: ((to - from) / 60) * hourHeight - 1,
    }
    return isMore ? (
      <MoreButton
        key={`more ${from}`}
        count={pieces.length}
        spokenDay={spokenDay}
        onPress={() => onShowDay?.(day)}
        style={[styles.more, place]}
      />
    ) : (
      <HourItem
        key={pieces[0]!.item.id}
        item={pieces[0]!.item}
        times={pieces[0]!.times}
        isCompact={to - from <= 40}
        spokenDay={spokenDay}
        {...place}
        covered={covered}
        onPress={onPressItem}
      />
    )
  })
}

function NowLine({ hourHeight }: { hourHeight: number }) {
  const styles = useStyles()
  const [now, setNow] = useState(() => new Date())
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), 60_000)
    return () => clearInterval(timer)
  }, [])
  const top = (now.getHours() + now.getMinutes() / 60) * hourHeight
  return (
    <View aria-hidden style={[styles.now, { top }]}>
      <View style={styles.nowDot} />
    </View>
  )
}
