import { memo, type ReactNode } from 'react'
import { Platform, Pressable, View, type ViewStyle } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed, useTheme } from '@/ui/theme/theme'
import type { CalendarItem } from './CalendarItem'
import { badgeColors, itemColors, speakItem, stateWords } from './look'

type HourItemProps<Item> = {
  item: Item
  times: string
  isCompact: boolean
  spokenDay: string
  top: number
  left: number
  width: number
  height: number
  /** How much of the area that scrolls lies under its head. */
  covered: number
  onPress: (item: Item) => void
}

/** The middle of what is higher may lie below the screen on which it begins. */
const tall = 200

/** Only browsers know the last two. */
type PressState = { pressed: boolean; hovered?: boolean; focused?: boolean }

const useStyles = themed(theme => ({
  item: {
    position: 'absolute',
    overflow: 'hidden',
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: theme.radius.sm,
  },
  narrow: { paddingLeft: theme.space(1) },
  wide: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    paddingHorizontal: theme.space(2),
  },
  // A hidden overflow would be an area of its own to stay in.
  clipped: { overflow: 'clip' } as unknown as ViewStyle,
  lines: { flex: 1 },
  line: { flexDirection: 'row', gap: theme.space(2) },
  text: { flexShrink: 1 },
  badge: { marginLeft: 'auto', paddingHorizontal: theme.space(1), borderRadius: theme.radius.sm },
  lit: theme.shadow(2),
  focused: { zIndex: 1 },
  off: { textDecorationLine: 'line-through' },
}))

/** An item on the hours of its day. What it tells goes by the room that it has. */
export const HourItem = memo(function HourItem(props: HourItemProps<CalendarItem>) {
  const { item, times, spokenDay, top, left, width, height, covered, onPress } = props
  const theme = useTheme()
  const styles = useStyles()
  const isNarrow = width < 160
  const isTall = height > tall
  const layout = isNarrow ? styles.narrow : styles.wide
  const look = [styles.item, !isTall && layout, itemColors(item, theme), { top, left, width, height }]
  const content = isNarrow ? <NarrowContent {...props} /> : <WideContent {...props} />
  return (
    <Pressable
      role="button"
      aria-label={speakItem(item, times, spokenDay)}
      onPress={() => onPress(item)}
      // Its neighbours would cover the ring of the one that has the focus.
      style={(state: PressState) => [
        look,
        isTall && Platform.OS === 'web' && styles.clipped,
        isLit(state) && styles.lit,
        state.focused && styles.focused,
      ]}
    >
      {isTall ? <View style={[layout, keptInSight(covered)]}>{content}</View> : content}
    </Pressable>
  )
}) as <Item extends CalendarItem>(props: HourItemProps<Item>) => ReactNode

/** Whoever has scrolled into a long item still reads what it is; on a phone’s app they scroll back. */
const keptInSight = (covered: number) =>
  (Platform.OS === 'web' ? { position: 'sticky', top: covered + 8, marginTop: 8 } : { marginTop: 8 }) as ViewStyle

function NarrowContent({ item, times, width, height }: HourItemProps<CalendarItem>) {
  const isRoomy = width > 88
  const lines = Math.max(1, Math.floor((height - 2) / (isRoomy ? 16 : 14)))
  const hasTimes = isRoomy && lines > 1
  return (
    <>
      <Title item={item} size={isRoomy ? 12 : 10} lines={hasTimes ? lines - 1 : lines} />
      {hasTimes && <Times>{times}</Times>}
    </>
  )
}

function WideContent({ item, times, isCompact, width }: HourItemProps<CalendarItem>) {
  const styles = useStyles()
  const badge = item.showsState && item.state && <StateBadge item={item} />
  if (isCompact) {
    return (
      <>
        <Title item={item} />
        <Times>{times}</Times>
        {badge}
      </>
    )
  }
  return (
    <>
      {item.avatar && <LuAvatar size="xs" aria-hidden {...item.avatar} />}
      <View style={styles.lines}>
        <View style={styles.line}>
          <Title item={item} />
          {badge}
        </View>
        <View style={styles.line}>
          {item.detail && width > 260 && (
            <UIText size={12} color="black60" numberOfLines={1} style={styles.text}>
              {item.detail}
            </UIText>
          )}
          <Times>{times}</Times>
        </View>
      </View>
    </>
  )
}

function Title({ item, size = 12, lines = 1 }: { item: CalendarItem; size?: 10 | 12; lines?: number }) {
  const styles = useStyles()
  return (
    <UIText size={size} weight="semiBold" numberOfLines={lines} style={[styles.text, item.isOff && styles.off]}>
      {item.title}
    </UIText>
  )
}

const Times = ({ children }: { children: string }) => (
  <UIText size={12} color="black60" numberOfLines={1} style={{ flexShrink: 0 }}>
    {children}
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
