import paperclip from 'lucide/dist/esm/icons/paperclip.mjs'
import { Pressable, View } from 'react-native'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { CardGrid } from '@/ui/layout/CardGrid'
import { Person } from '@/ui/people/Person'
import { Path, Svg } from '@/ui/theme/drawing'
import { themed, useTheme } from '@/ui/theme/theme'
import { countLeaveDays } from './leaveDays'

export type LeaveListProps = {
  leaves: Leave[]
  /** Told of the leave's `ref_id`. */
  onPressLeaveItem: (leaveId: string) => void
}

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(3),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
  },
  lit: { borderColor: theme.color('primary.500') },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(3) },
  child: {
    justifyContent: 'flex-start',
    padding: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
  day: { alignItems: 'center', minWidth: 40 },
  length: { flex: 1, alignItems: 'center', gap: theme.space(1) },
}))

/** A page of leaves as cards. */
export function LeaveListCards({ leaves, onPressLeaveItem }: LeaveListProps) {
  return (
    <CardGrid role="list" columns={{ base: 1, md: 2, lg: 3 }}>
      {leaves.map(leave => (
        <LeaveCard key={leave._id} leave={leave} onPress={() => onPressLeaveItem(leave.ref_id)} />
      ))}
    </CardGrid>
  )
}

function LeaveCard({ leave, onPress }: { leave: Leave; onPress: () => void }) {
  const styles = useStyles()
  const theme = useTheme()
  const { student, start_date, end_date, type, attachment } = leave
  const days = countLeaveDays(leave)
  return (
    <Pressable role="button" onPress={onPress} style={state => [styles.card, isLit(state) && styles.lit]}>
      <View style={styles.line}>
        <UIText size={12} color="black60" style={{ flexShrink: 1 }}>
          {DateUtils.formatLongDate(start_date)}
        </UIText>
        {attachment?.length ? (
          <View role="img" aria-label="With attachments">
            <LuIcon name={paperclip} color="primary.500" />
          </View>
        ) : null}
      </View>
      <View style={[styles.line, styles.child]}>
        <Person name={student?.name} photo={student?.avatar?.url} about={nameValue(student?.stage)} />
      </View>
      <View style={styles.line}>
        <Day date={start_date} />
        <View style={styles.length}>
          <UIText weight="semiBold" color="primary.700">
            {`${days} ${days === 1 ? 'Day' : 'Days'}`}
          </UIText>
          <Svg width={90} height={10} viewBox="0 0 90 10" fill="none" stroke={theme.color('primary.300')} aria-hidden>
            <Path d="M1 5H88M84 1L88 5L84 9" strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />
          </Svg>
          <UIText size={12}>{nameValue(type)}</UIText>
        </View>
        <Day date={end_date} />
      </View>
    </Pressable>
  )
}

function Day({ date }: { date: string }) {
  const styles = useStyles()
  const day = dayjs(date)
  return (
    <View style={styles.day}>
      <UIText size={12} color="black60">
        {day.format('MMM').toUpperCase()}
      </UIText>
      <UIText size={18} weight="semiBold">
        {day.format('DD')}
      </UIText>
      <UIText size={12} color="black60">
        {day.format('ddd')}
      </UIText>
    </View>
  )
}
