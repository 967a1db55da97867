import info from 'lucide/dist/esm/icons/info.mjs'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import type { BillCharge } from '@/core/api/bills'
import type { PlanCost } from '@/core/api/carePlans'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuCostPopover } from '@/ui/costs/LuCostPopover'
import { PlanCostView } from '@/ui/costs/PlanCostView'
import { Specimen } from './Specimen'

const week = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']
const plan: PlanCost = {
  stage: 'toddler',
  mornings: { day: 5, selected_days: week, start_time: '08:00', end_time: '12:00', cost: 900 },
  afternoons: { day: 1, selected_days: ['Monday'], start_time: '12:00', end_time: '17:30', cost: 210 },
  extended_care: {
    early_birds: { selected_days: week.slice(0, 2), start_time: '07:00', end_time: '08:00', cost: 60 },
    evenings: { selected_days: ['Thursday'], start_time: '17:30', end_time: '18:30', cost: 35.5 },
  },
  special_days: { selected_days: ['Wednesday', 'Friday'], start_time: '13:00', end_time: '16:00', cost: 180 },
  total_cost: 1385.5,
  discounted_total_cost: 1247,
}
const specialDaysOnly: PlanCost = { special_days: plan.special_days, total_cost: 180 }

const discount: BillCharge = { service: 'Sibling discount', cost: '50.00', quantity: 1, remarks: 'deductions' }
const charges: BillCharge[] = [
  { service: 'Unit', cost: '80.00', start_time: '08:00', end_time: '12:00', quantity: 4 },
  { service: 'Unit', cost: '45.00', start_time: '13:00', end_time: '15:30', quantity: 2 },
  { event: 'Pottery', cost: '25.00', quantity: 1 },
  discount,
]
const changeOfPlan = {
  old: [{ service: 'mornings', cost: '900.00' }, { service: 'extended care', cost: '120.00' }, discount],
  new: [{ service: 'afternoons', cost: '640.00', start_time: '12:00', end_time: '17:30', quantity: 3 }, discount],
}

export default function CostsSection() {
  return (
    <>
      <Specimen title="LuCostPopover">
        <Price text="Toddler plan" planCost={plan} />
        <Price text="475.00 CHF" header="charges" billCharges={charges} totalCost={475} />
        <Price text="Nothing to list" header="charges" billCharges={[]} />
        <Price text="Change of plan" header="charges" residualBreakdown={changeOfPlan} totalCost={570} />
        <Price text="Plan and bill" planCost={specialDaysOnly} billCharges={charges} totalCost={475} />
      </Specimen>
      <Specimen title="PlanCostView">
        {[plan, specialDaysOnly].map(planCost => (
          <View key={planCost.total_cost} style={{ width: 320 }}>
            <PlanCostView planCost={planCost} />
          </View>
        ))}
      </Specimen>
    </>
  )
}

const Price = ({ text, ...costs }: Omit<ComponentProps<typeof LuCostPopover>, 'trigger'> & { text: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <UIText>{text}</UIText>
    <LuCostPopover
      {...costs}
      trigger={trigger => (
        <LuTouchableOpacity {...trigger} aria-label={`Explain ${text}`}>
          <LuIcon name={info} color="primary.500" size={20} />
        </LuTouchableOpacity>
      )}
    />
  </View>
)
