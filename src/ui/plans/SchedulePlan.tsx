import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import type { DayRow } from './weekRows'

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(2),
    marginTop: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('gray.300'),
  },
  day: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  badge: { padding: theme.space(3), borderRadius: theme.radius.full, backgroundColor: theme.color('primary.50') },
}))

/** A week of care, day by day. */
export function SchedulePlan({ selectedDays }: { selectedDays: DayRow[] }) {
  const styles = useStyles()
  const padding = useResponsiveValue({ base: 8, sm: 16 })
  const gap = useResponsiveValue({ base: 8, sm: 24 })
  if (selectedDays.length === 0) return null
  return (
    <View role="list">
      {selectedDays.map(({ day, timeRange }) => (
        <View key={day} role="listitem" style={[styles.row, { padding }]}>
          <View style={[styles.day, { gap }]}>
            <View style={styles.badge}>
              <LuIcon name={calendar} color="primary.500" />
            </View>
            <UIText>{day}</UIText>
          </View>
          <UIText align="right">{timeRange}</UIText>
        </View>
      ))}
    </View>
  )
}
