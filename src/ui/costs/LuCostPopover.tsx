import { View } from 'react-native'
import type { BillCharge, ResidualBreakdown } from '@/core/api/bills'
import type { PlanCost } from '@/core/api/carePlans'
import { nameValue } from '@/core/texts/nameValue'
import { LuPopover } from '@/ui/menus/LuPopover'
import type { PopupProps } from '@/ui/menus/Popup'
import { Circle, Path, Svg } from '@/ui/theme/drawing'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { BillChargesView, BillResidualBreakdownView } from './BillCostViews'
import { PlanCostView } from './PlanCostView'

type LuCostPopoverProps = {
  trigger: PopupProps['trigger']
  /** A word such as "charges"; without it the plan's stage makes the heading. */
  header?: string
  planCost?: PlanCost
  billCharges?: BillCharge[]
  /** With both its lists, even empty ones, it shows in place of the charges. */
  residualBreakdown?: ResidualBreakdown
  /** What the bill comes to. */
  totalCost?: number
}

const useStyles = themed(theme => ({
  body: { flexShrink: 1, gap: theme.space(6), paddingHorizontal: theme.space(2), paddingVertical: theme.space(4) },
}))

/** Explains the price beside which it stands: that of a care plan, of a bill or of a change of plan. */
export function LuCostPopover(props: LuCostPopoverProps) {
  const { trigger, header, planCost, billCharges, residualBreakdown, totalCost } = props
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const isChangeOfPlan = residualBreakdown?.old && residualBreakdown.new
  return (
    <LuPopover
      trigger={trigger}
      headerText={nameValue(header || (planCost?.stage ? `${planCost.stage} plan` : 'cost'))}
      rightChild={<ClockManage />}
      contentWidth={isWide ? 430 : 340}
    >
      <View style={styles.body}>
        {planCost && <PlanCostView planCost={planCost} />}
        {isChangeOfPlan ? (
          <BillResidualBreakdownView residualBreakdown={residualBreakdown} totalCost={totalCost} />
        ) : (
          billCharges && <BillChargesView billCharges={billCharges} totalCost={totalCost} />
        )}
      </View>
    </LuPopover>
  )
}

/** A clock on a sheet of hours. */
function ClockManage() {
  const theme = useTheme()
  const line = theme.color('primary.700')
  return (
    <Svg width={42} height={40} viewBox="0 0 42 40" fill="none" aria-hidden>
      <Path d="M4 8a4 4 0 0 1 4-4h18a4 4 0 0 1 4 4v24a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4Z" fill="white" />
      <Path d="M4 12V8a4 4 0 0 1 4-4h18a4 4 0 0 1 4 4v4Z" fill={theme.color('primary.300')} />
      <Path d="M9 18h8M9 24h5M9 30h6" stroke={theme.color('primary.200')} strokeWidth={2.4} strokeLinecap="round" />
      <Circle cx={28} cy={25} r={11} fill={theme.color('secondary.100')} stroke={line} strokeWidth={2} />
      <Path d="M28 18.5V25l4.5 3" stroke={line} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}
