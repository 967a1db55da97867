import soup from 'lucide/dist/esm/icons/soup.mjs'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

/** As the school numbers them: from Monday, 2, to Friday, 6. */
const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'].map((name, i) => ({ name, number: i + 2 }))

const useStyles = themed(theme => ({
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(1), maxWidth: 262 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    width: 48,
    height: 32,
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('gray.200'),
  },
  ordered: { borderColor: theme.color('success.200'), backgroundColor: theme.color('success.100') },
}))

/** The days of a week on which a child gets lunch. */
export function MealWeekdayBadge({ subscriptionWeekdays }: { subscriptionWeekdays: number[] }) {
  const styles = useStyles()
  return (
    <View role="list" style={styles.days}>
      {weekdays.map(({ name, number }) => {
        const isOrdered = subscriptionWeekdays.includes(number)
        return (
          <View
            key={name}
            role="listitem"
            aria-label={isOrdered ? `${name}: ${translate('LABEL_MEAL')}` : name}
            style={[styles.day, isOrdered && styles.ordered]}
          >
            {isOrdered && <LuIcon name={soup} size={12} color="black60" />}
            <UIText size={12} weight={isOrdered ? 'semiBold' : 'regular'} color="black60">
              {name}
            </UIText>
          </View>
        )
      })}
    </View>
  )
}
