import { memo } from 'react'
import { Pressable, View } from 'react-native'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { weekdays } from '@/ui/dates/monthGrid'
import { themed, useTheme } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'
import { DayNumber } from './DayNumber'
import { speakDay, speakItem } from './look'
import { MoreButton } from './MoreButton'
import type { Piece } from './placing'

/** As many items as a day of a month shows; the others wait behind a button. */
const room = 3
const lineHeight = 22

const useStyles = themed(theme => ({
  month: { flexGrow: 1 },
  week: { flexDirection: 'row', flexGrow: 1, borderTopWidth: 1, borderColor: theme.color('gray.200') },
  day: {
    flex: 1,
    minWidth: 0,
    minHeight: 38 + (room + 1) * lineHeight,
    padding: theme.space(1),
    borderLeftWidth: 1,
    borderColor: theme.color('gray.200'),
  },
  blank: { backgroundColor: theme.color('gray.50') },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(1),
    height: lineHeight,
    paddingHorizontal: theme.space(1),
    borderRadius: theme.radius.sm,
  },
  // Its words stand under the titles.
  more: { justifyContent: 'center', height: lineHeight, paddingLeft: 20 },
  lit: { backgroundColor: theme.color('gray.100') },
  dot: { width: 12, height: 12, flexShrink: 0, borderWidth: 1, borderRadius: theme.radius.full },
  title: { flexShrink: 1 },
  off: { textDecorationLine: 'line-through' },
}))

type MonthDaysProps<Item> = {
  /** Blank where a week belongs to another month. */
  weeks: (string | undefined)[][]
  pieces: Map<string, Piece<Item>[]>
  today: string
  onPressItem: (item: Item) => void
  onShowDay: (day: string) => void
}

/** The days of a month, each with its first items. */
export function MonthDays<Item extends CalendarItem>(props: MonthDaysProps<Item>) {
  const { weeks, pieces, today, onPressItem, onShowDay } = props
  const styles = useStyles()
  return (
    <View style={styles.month}>
      {weeks.map(week => (
        <View key={week.find(Boolean)} style={styles.week}>
          {week.map((day, i) => {
            const items = (day && pieces.get(day)) || []
            const spokenDay = items.length ? speakDay(day!) : ''
            return (
              <View key={weekdays[i]} style={[styles.day, !day && styles.blank]}>
                {day && <DayNumber day={day} isToday={day === today} />}
                {items.slice(0, room).map(({ item, times }) => (
                  <MonthItem key={item.id} item={item} times={times} spokenDay={spokenDay} onPress={onPressItem} />
                ))}
                {items.length > room && (
                  <MoreButton
                    count={items.length - room}
                    spokenDay={spokenDay}
                    onPress={() => onShowDay(day!)}
                    style={styles.more}
                  />
                )}
              </View>
            )
          })}
        </View>
      ))}
    </View>
  )
}

type MonthItemProps<Item> = { item: Item; times: string; spokenDay: string; onPress: (item: Item) => void }

const MonthItem = memo(function MonthItem({ item, times, spokenDay, onPress }: MonthItemProps<CalendarItem>) {
  const { color } = useTheme()
  const styles = useStyles()
  const dot =
    item.state === 'requested'
      ? { backgroundColor: color('white'), borderColor: color('error.300') }
      : {
          backgroundColor: ColorUtils.seedColor(item.colorName),
          borderColor: ColorUtils.seedColor(item.colorName, true),
        }
  return (
    <Pressable
      role="button"
      aria-label={speakItem(item, times, spokenDay)}
      onPress={() => onPress(item)}
      style={state => [styles.item, isLit(state) && styles.lit]}
    >
      <View style={[styles.dot, dot]} />
      <UIText size={12} numberOfLines={1} style={[styles.title, item.isOff && styles.off]}>
        {item.title}
      </UIText>
    </Pressable>
  )
}) as <Item extends CalendarItem>(props: MonthItemProps<Item>) => React.ReactNode
