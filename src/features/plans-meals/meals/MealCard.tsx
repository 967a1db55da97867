import { View, type ViewProps } from 'react-native'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(3),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

/** A white card of the lunch page. */
export const MealCard = (card: ViewProps) => <View {...card} style={useStyles().card} />
