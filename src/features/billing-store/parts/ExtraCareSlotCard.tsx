import moon from 'lucide/dist/esm/icons/moon.mjs'
import sun from 'lucide/dist/esm/icons/sun.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { ActivityIndicator, View } from 'react-native'
import type { DateTimeSlot } from '@/core/api/extraCare'
import { AvailExtraHoursFlag } from '@/core/enums/store'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'

type ExtraCareSlotCardProps = {
  slot: DateTimeSlot
  /** Without it the card only tells. */
  onRemove?: () => void
}

const useStyles = themed(theme => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 52,
    paddingHorizontal: theme.space(3),
    paddingVertical: theme.space(1),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
  // Large letters need a line of their own for the time.
  when: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.space(3) },
  day: { flexGrow: 1 },
  time: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  remove: { width: 44, height: 44, alignItems: 'center', marginRight: -12 },
}))

/** Care on one day: picked and not yet asked for, or booked and about to move. */
export function ExtraCareSlotCard({ slot: { date, start_time, end_time, flag }, onRemove }: ExtraCareSlotCardProps) {
  const styles = useStyles()
  const day = DateUtils.formatToDotDate(date)
  const time = DateUtils.formatTimeRange(start_time, end_time)
  return (
    <View role={onRemove && 'listitem'} style={styles.card}>
      <View style={styles.when}>
        <Day date={date} />
        <View style={styles.time}>
          <UIText>{time}</UIText>
          {flag && <LuIcon name={flag === AvailExtraHoursFlag.MORNING ? sun : moon} color="primary.700" />}
        </View>
      </View>
      {onRemove && (
        <LuTouchableOpacity
          testID="remove"
          aria-label={`${translate('LABEL_REMOVE')} ${day}, ${time}`}
          onPress={onRemove}
          style={styles.remove}
        >
          <LuIcon name={x} color="black60" />
        </LuTouchableOpacity>
      )}
    </View>
  )
}

/** Stands where the day's card will be as soon as its hours are known. */
export function AwaitedSlotCard({ date }: { date: string }) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View role="listitem" style={styles.card}>
      <Day date={date} />
      <ActivityIndicator color={theme.color('primary.500')} aria-label="Loading" />
    </View>
  )
}

function Day({ date }: { date: string }) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  return (
    <View style={styles.day}>
      {!isSmall && (
        <UIText size={12} color="black60">
          {DateUtils.formatToDay(date)}
        </UIText>
      )}
      <UIText weight="semiBold">{DateUtils.formatToDotDate(date)}</UIText>
    </View>
  )
}
