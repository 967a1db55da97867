import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { MyPlan, PlanCost } from '@/core/api/carePlans'
import { translate } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuCostPopover } from '@/ui/costs/LuCostPopover'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    backgroundColor: theme.color('blueGray.100'),
  },
  words: { flex: 1 },
}))

type BarProps = { label: string; text?: string; price: string; isPriceOld?: boolean; children?: ReactNode }

function Bar({ label, text, price, isPriceOld, children }: BarProps) {
  const styles = useStyles()
  return (
    <View style={styles.bar}>
      <LuIcon name={clock} size={20} color="primary.500" />
      <View style={styles.words}>
        <UIText text={label} size={12} color="black60" />
        {text && <UIText weight="semiBold">{text}</UIText>}
      </View>
      <UIText size={16} weight="semiBold" style={isPriceOld && { opacity: 0.4 }}>
        {price}
      </UIText>
      {children}
    </View>
  )
}

/** What the new plan is compared with. */
export const CurrentSchedule = ({ plan }: { plan: Pick<MyPlan, 'mornings' | 'total_cost'> }) => (
  <Bar
    label="LABEL_CURRENT_SCHEDULE"
    text={translate('LABEL_MORNINGS', { count: plan.mornings.selected_days.length })}
    price={money(plan.total_cost, 'CHF 475')}
  />
)

/** What the plan in the making comes to, where its card is out of sight. */
export const PlanPrice = ({ cost, isOld, isUnread }: { cost?: PlanCost; isOld: boolean; isUnread: boolean }) => (
  <Bar
    label="LABEL_TOTAL_COST"
    text={isUnread ? 'It can’t be read right now' : undefined}
    price={money(cost?.total_cost)}
    isPriceOld={isOld}
  >
    {cost && <CostInfo planCost={cost} />}
  </Bar>
)

export const CostInfo = ({ planCost }: { planCost: PlanCost }) => (
  <LuCostPopover
    planCost={planCost}
    trigger={trigger => (
      <LuTouchableOpacity {...trigger} aria-label="What the price consists of">
        <LuIcon name={info} size={20} color="primary.500" />
      </LuTouchableOpacity>
    )}
  />
)
