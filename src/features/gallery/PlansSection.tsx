import { useState } from 'react'
import { View } from 'react-native'
import type { PlanFragment, PreferredPlans } from '@/core/api/carePlans'
import { UIText } from '@/ui/basics/UIText'
import { AfternoonExtendedCare } from '@/ui/plans/AfternoonExtendedCare'
import { morningDays, useFilterSchedulerPlanFragments, useMapMorningPlanDays } from '@/ui/plans/planOptions'
import { SchedulerMorningsExpandable } from '@/ui/plans/SchedulerMorningsExpandable'
import { useTheme } from '@/ui/theme/theme'
import { Specimen } from './Specimen'

const times = {
  morning: { day_part: 'morning', start_time: '08:00', end_time: '12:00' },
  afternoon: { day_part: 'afternoon', start_time: '12:00', end_time: '17:00' },
  early: { day_part: 'morning', start_time: '07:30', end_time: '08:00' },
  evening: { day_part: 'afternoon', start_time: '17:00', end_time: '18:00' },
} as const
const option = (
  type: PlanFragment['type'],
  time: keyof typeof times,
  day: number,
  cost: number,
  more?: Partial<PlanFragment>,
): PlanFragment => ({
  _id: [time, day, cost, more?.name].join(),
  type,
  day,
  cost,
  plan_id: 'toddler',
  ...times[time],
  ...more,
})

const mornings = [
  option('standard', 'morning', 4, 800),
  option('standard', 'morning', 5, 950, { disallowed_days: ['Wednesday'] }),
]
const afternoons = [1, 2, 3, 4].map(day => option('standard', 'afternoon', day, 90))
const moreAfternoons = [...afternoons, option('standard', 'afternoon', 3, 240)]
const extras = [
  ...[1, 2, 3, 4].map(day => option('add_on', 'early', day, 25)),
  ...[1, 2, 3].map(day => option('add_on', 'evening', day, 20 + 15 * day)),
  ...['Wednesday', 'Friday'].map(name => option('special', 'evening', 1, 30, { name })),
]

export default function PlansSection() {
  const theme = useTheme()
  const [plan, setPlan] = useState<PreferredPlans>({})
  const merged = useFilterSchedulerPlanFragments(extras)
  const index = mornings.findIndex(({ _id }) => _id === plan.mornings?.option_id)
  const selectedDays = useMapMorningPlanDays(index, plan, mornings, undefined)
  const change = (part: PreferredPlans) => setPlan(current => ({ ...current, ...part }))
  const begin = (i: number, day?: string) =>
    setPlan({ mornings: { option_id: mornings[i]!._id, selected_days: morningDays(mornings[i]!, day) } })
  const frame = { width: 420, maxWidth: '100%', backgroundColor: theme.color('white') } as const
  return (
    <>
      <Specimen title="SchedulerMorningsExpandable">
        <View style={frame}>
          <SchedulerMorningsExpandable
            options={mornings}
            selectedScheduleOptionIndex={index}
            selectedDays={selectedDays}
            onScheduleOptionChange={i => i !== undefined && begin(i)}
            onStartingDayChange={day => begin(index, day)}
            onAddAfternoonExtendedCare={() => {}}
          />
        </View>
      </Specimen>
      <Specimen title="AfternoonExtendedCare" note="For the mornings above">
        <View style={{ ...frame, height: 640 }}>
          <AfternoonExtendedCare
            asWidget
            studentPlans={plan}
            availableAfternoonPlans={moreAfternoons}
            availableExtendedCarePlans={merged}
            onUpdateAfternoonPlan={part => change({ afternoons: part })}
            onUpdateExtendedCarePlans={(_, care) => change({ extended_care: care })}
            onUpdateSpecialPlans={care => change({ special_days: care })}
            onTryPlans={() => {}}
            onRestorePlans={change}
            onBack={() => {}}
          />
        </View>
        <UIText size={12} style={{ width: 420 }}>
          {JSON.stringify({ ...plan, mornings: undefined }, undefined, 2)}
        </UIText>
      </Specimen>
    </>
  )
}
