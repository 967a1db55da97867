import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { BillCharge, ResidualBreakdown } from '@/core/api/bills'
import { money } from '@/core/utils/money'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { veils } from '@/ui/theme/veils'
import { CostLine, TotalCost } from './CostLine'
import { type NamedCharge, splitBillCharges, splitCharges } from './charges'

const useStyles = themed(theme => ({
  // Where the window is low, the list gives way and the total stays.
  view: { flexShrink: 1 },
  list: { flexGrow: 0, maxHeight: 300 },
  goesOn: { boxShadow: `inset 0 -20px 16px -16px ${veils.dim}` },
  total: { paddingTop: theme.space(3), borderTopWidth: 1, borderColor: theme.color('gray.300') },
  charges: { gap: theme.space(3) },
  charge: { gap: theme.space(1) },
  ruled: { paddingBottom: theme.space(3), borderBottomWidth: 1, borderColor: theme.color('gray.200') },
  nextPlan: { marginTop: theme.space(3) },
}))

/** What a bill is made of. */
export function BillChargesView({ billCharges, totalCost }: { billCharges: BillCharge[]; totalCost?: number }) {
  const { regular, deductions } = splitBillCharges(billCharges)
  return (
    <Breakdown totalCost={totalCost}>
      <Charges charges={regular} isRuled />
      <Deductions title="Deductions" charges={deductions} />
    </Breakdown>
  )
}

type BillResidualBreakdownViewProps = { residualBreakdown: ResidualBreakdown; totalCost?: number }

/** What a change of plan costs: the current plan against the requested one. */
export function BillResidualBreakdownView({ residualBreakdown, totalCost }: BillResidualBreakdownViewProps) {
  const styles = useStyles()
  const current = splitCharges(residualBreakdown.old ?? [])
  const requested = splitCharges(residualBreakdown.new ?? [])
  return (
    <Breakdown totalCost={totalCost}>
      <UIText text="LABEL_CURRENT_PLAN" weight="bold" />
      <Charges charges={current.regular.map(costOnly)} />
      <Deductions title="Current Plan Deductions" charges={current.deductions.map(costOnly)} isRuled />
      <UIText text="LABEL_REQUESTED_PLAN" weight="bold" style={styles.nextPlan} />
      <Charges charges={requested.regular} isRuled />
      <Deductions title="Requested Plan Deductions" charges={requested.deductions} />
    </Breakdown>
  )
}

/** Of the plan that ends only its prices matter. */
const costOnly = ({ name, cost }: NamedCharge): NamedCharge => ({ name, cost })

function Breakdown({ totalCost = 0, children }: { totalCost?: number; children: ReactNode }) {
  const styles = useStyles()
  const [height, setHeight] = useState(0)
  const [length, setLength] = useState(0)
  const [y, setY] = useState(0)
  return (
    <View style={styles.view}>
      <ScrollView
        nestedScrollEnabled
        tabIndex={0}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, length) => setLength(length)}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setY(nativeEvent.contentOffset.y)}
        // A shade at the lower edge shows that there is more.
        style={[styles.list, y + height < length - 1 && styles.goesOn]}
        contentContainerStyle={styles.charges}
      >
        {children}
      </ScrollView>
      <View style={styles.total}>
        <TotalCost value={totalCost} />
      </View>
    </View>
  )
}

type ChargesProps = { charges: NamedCharge[]; isRuled?: boolean }

function Charges({ charges, isRuled }: ChargesProps) {
  const styles = useStyles()
  return charges.map(({ name, cost, start_time, end_time, quantity }, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: charges have no ids, and two may be the same
    <View key={i} style={[styles.charge, isRuled && styles.ruled]}>
      <UIText weight="semiBold">{name}</UIText>
      {cost && <CostLine label="LABEL_COST" value={money(cost)} />}
      {start_time && <CostLine label="LABEL_START_TIME" value={start_time} />}
      {end_time && <CostLine label="LABEL_END_TIME" value={end_time} />}
      {!!quantity && <CostLine label="LABEL_QUANTITY" value={quantity} />}
    </View>
  ))
}

function Deductions({ title, charges, isRuled }: ChargesProps & { title: string }) {
  const styles = useStyles()
  if (charges.length === 0) return null
  return (
    <View style={[styles.charges, isRuled && styles.ruled]}>
      <UIText weight="semiBold">{title}</UIText>
      {charges.map(({ name, cost, quantity }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: charges have no ids, and two may be the same
        <View key={i} style={styles.charge}>
          <UIText>{name}</UIText>
          {cost && <CostLine label="LABEL_COST" value={money(cost, '475 (CHF)')} />}
          {!!quantity && <CostLine label="LABEL_QUANTITY" value={quantity} />}
        </View>
      ))}
    </View>
  )
}
