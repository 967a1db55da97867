import { memo } from 'react'
import { Pressable, View } from 'react-native'
import { dayjs } from '@/core/utils/dates'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed, useTheme } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'
import { badgeColors, itemColors, speakItem, stateWords, timesOf } from './look'

type HourItemProps<Item> = {
  item: Item
  day: string
  top: number
  left: number
  width: number
  height: number
  onPress: (item: Item) => void
}

const useStyles = themed(theme => ({
  item: {
    position: 'absolute',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: theme.radius.sm,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), paddingHorizontal: theme.space(2) },
  narrow: { flex: 1, paddingHorizontal: theme.space(1) },
  lines: { flex: 1 },
  line: { flexDirection: 'row', gap: theme.space(2) },
  text: { flexShrink: 1 },
  badge: { marginLeft: 'auto', paddingHorizontal: theme.space(1), borderRadius: theme.radius.sm },
  canceled: { textDecorationLine: 'line-through' },
}))

/** An item on the hours of its day. What it tells goes by the room that it has. */
export const HourItem = memo(function HourItem(props: HourItemProps<CalendarItem>) {
  const { item, day, top, left, width, height, onPress } = props
  const theme = useTheme()
  const styles = useStyles()
  return (
    <Pressable
      role="button"
      aria-label={speakItem(item, day)}
      onPress={() => onPress(item)}
      style={state => [
        styles.item,
        itemColors(item, theme),
        { top, left, width, height, opacity: isLit(state) ? 0.8 : 1 },
      ]}
    >
      {width < 160 ? <NarrowContent {...props} /> : <WideContent item={item} />}
    </Pressable>
  )
}) as <Item extends CalendarItem>(props: HourItemProps<Item>) => React.ReactNode

function NarrowContent({ item, width, height }: HourItemProps<CalendarItem>) {
  const styles = useStyles()
  const isRoomy = width > 88
  const lines = Math.max(1, Math.floor((height - 4) / (isRoomy ? 16 : 14)))
  const hasTimes = isRoomy && lines > 1
  return (
    <View style={[styles.narrow, lines > 1 && { paddingTop: 2 }]}>
      <Title item={item} size={isRoomy ? 12 : 10} lines={hasTimes ? lines - 1 : lines} />
      {hasTimes && <Times item={item} />}
    </View>
  )
}

function WideContent({ item }: { item: CalendarItem }) {
  const styles = useStyles()
  const badge = item.showsState && item.state && <StateBadge item={item} />
  if (dayjs(item.end).diff(item.start, 'minute') <= 40) {
    return (
      <View style={styles.row}>
        <Title item={item} />
        <Times item={item} />
        {badge}
      </View>
    )
  }
  return (
    <View style={styles.row}>
      {item.avatar && <LuAvatar size="xs" aria-hidden {...item.avatar} />}
      <View style={styles.lines}>
        <View style={styles.line}>
          <Title item={item} />
          {badge}
        </View>
        <View style={styles.line}>
          {item.detail && (
            <UIText size={12} color="black60" numberOfLines={1} style={styles.text}>
              {item.detail}
            </UIText>
          )}
          <Times item={item} />
        </View>
      </View>
    </View>
  )
}

function Title({ item, size = 12, lines = 1 }: { item: CalendarItem; size?: 10 | 12; lines?: number }) {
  const styles = useStyles()
  return (
    <UIText
      size={size}
      weight="semiBold"
      numberOfLines={lines}
      style={[styles.text, item.state === 'canceled' && styles.canceled]}
    >
      {item.title}
    </UIText>
  )
}

const Times = ({ item }: { item: CalendarItem }) => (
  <UIText size={12} color="black60" numberOfLines={1}>
    {timesOf(item)}
  </UIText>
)

function StateBadge({ item }: { item: CalendarItem }) {
  const { color } = useTheme()
  const styles = useStyles()
  const { ground, text } = badgeColors(item)
  return (
    <View style={[styles.badge, { backgroundColor: color(ground) }]}>
      <UIText size={10} color={text}>
        {stateWords(item)}
      </UIText>
    </View>
  )
}
