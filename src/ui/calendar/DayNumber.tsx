import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  number: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: theme.radius.full,
  },
  today: { backgroundColor: theme.color('primary.700') },
}))

/** The number of a day; today's stands on the tenant's colour. */
export function DayNumber({ day, isToday }: { day: string; isToday: boolean }) {
  const styles = useStyles()
  return (
    <View style={[styles.number, isToday && styles.today]}>
      <UIText weight={isToday ? 'semiBold' : 'regular'} color={isToday ? 'white' : 'black87'}>
        {Number(day.slice(-2))}
      </UIText>
    </View>
  )
}
