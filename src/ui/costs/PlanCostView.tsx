import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { PlanCost } from '@/core/api/carePlans'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { TotalCost } from './CostLine'

const useStyles = themed(theme => ({
  view: { gap: theme.space(3) },
  section: {
    gap: theme.space(1),
    paddingBottom: theme.space(3),
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(2) },
  times: { flexShrink: 1, maxWidth: '80%' },
}))

/** "Mon, Tue, Fri" */
const shortDays = (days: string[]) => days.map(day => day.slice(0, 3)).join(', ')

/** What a care plan costs, by the parts of the day. */
export function PlanCostView({ planCost }: { planCost: PlanCost }) {
  const styles = useStyles()
  const { mornings, afternoons, extended_care, special_days, total_cost, discounted_total_cost } = planCost
  const { early_birds, evenings } = extended_care ?? {}
  return (
    <View style={styles.view}>
      {mornings && (
        <Section title={translate('LABEL_MORNINGS', { count: mornings.day })}>
          <PartCost part={mornings} />
        </Section>
      )}
      {afternoons && (
        <Section title={`${afternoons.day} Afternoon${afternoons.day > 1 ? 's' : ''}`}>
          <PartCost part={afternoons} />
        </Section>
      )}
      {(early_birds || evenings || special_days) && (
        <Section title="LABEL_EXTENDED_CARE">
          {early_birds && <PartCost part={early_birds} name="LABEL_EARLY_BIRD" />}
          {evenings && <PartCost part={evenings} name="Extended Care" />}
          {special_days && <PartCost part={special_days} name="Wednesdays & Fridays" />}
        </Section>
      )}
      <TotalCost value={total_cost} weight={discounted_total_cost === undefined ? 'semiBold' : 'regular'} />
      {discounted_total_cost !== undefined && (
        <TotalCost label="LABEL_TOTAL_COST_AFTER_DISCOUNT" value={discounted_total_cost} />
      )}
    </View>
  )
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <UIText text={title} weight="semiBold" />
      {children}
    </View>
  )
}

type PartCostProps = {
  part: { selected_days: string[]; start_time: string; end_time: string; cost: number }
  /** Stands before the days where several parts share a title. */
  name?: string
}

function PartCost({ part, name }: PartCostProps) {
  const styles = useStyles()
  const days = shortDays(part.selected_days)
  return (
    <View style={styles.row}>
      <View style={styles.times}>
        <UIText size={12} color="black60" numberOfLines={2}>
          {name ? `${translate(name)} (${days})` : days}
        </UIText>
        <UIText size={12} color="black60">
          {DateUtils.formatTimeRange(part.start_time, part.end_time)}
        </UIText>
      </View>
      <UIText size={12} align="right">
        {money(part.cost)}
      </UIText>
    </View>
  )
}
