import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type CostLineProps = {
  /** A text key, or a finished text. */
  label: string
  value: string | number
}
type TotalCostProps = { label?: string; value: number; weight?: UITextProps['weight'] }

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(2) },
  label: { flexBasis: '60%', flexShrink: 1 },
  value: { flexShrink: 1 },
  total: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(4) },
}))

/** One thing that is known of a price. */
export function CostLine({ label, value }: CostLineProps) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <UIText text={label} size={12} color="black60" style={styles.label} />
      <UIText size={12} align="right" style={styles.value}>
        {value}
      </UIText>
    </View>
  )
}

/** What it all comes to. */
export function TotalCost({ label = 'LABEL_TOTAL_COST', value, weight = 'semiBold' }: TotalCostProps) {
  const styles = useStyles()
  return (
    <View style={styles.total}>
      <UIText weight={weight} style={styles.value}>
        {translate(label).toUpperCase()}
      </UIText>
      <UIText weight={weight} align="right">
        {money(value)}
      </UIText>
    </View>
  )
}
