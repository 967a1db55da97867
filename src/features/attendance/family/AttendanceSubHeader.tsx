import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import type { Dayjs } from '@/core/utils/dates'
import { UIButtonGroup } from '@/ui/basics/UIButtonGroup'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type AttendanceSubHeaderProps = {
  mode: TimePeriods
  selectedDate: string
  onModeChange: (mode: TimePeriods) => void
  onDateChange: (date: Dayjs) => void
}

const modes = [
  { title: 'LABEL_DAILY', testID: 'dailyBtn', value: TimePeriods.DAILY },
  { title: 'LABEL_WEEKLY', testID: 'weeklyBtn', value: TimePeriods.WEEKLY },
]

const useStyles = themed(theme => ({
  bar: { gap: theme.space(2), paddingHorizontal: theme.space(4), paddingVertical: theme.space(3) },
  wideBar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}))

/** Takes a child's list from day to day, or from week to week. */
export function AttendanceSubHeader({ mode, selectedDate, onModeChange, onDateChange }: AttendanceSubHeaderProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  return (
    <View style={[styles.bar, !isSmall && styles.wideBar]}>
      <View style={!isSmall && { width: 280 }}>
        <UIButtonGroup
          items={modes.map(({ value, ...button }) => ({
            ...button,
            variant: value === mode ? 'solid' : 'outline',
            'aria-pressed': value === mode,
            onPress: () => onModeChange(value),
          }))}
        />
      </View>
      <View>
        <UIDateBar mode={mode} date={selectedDate} onDateChange={onDateChange} />
      </View>
    </View>
  )
}
