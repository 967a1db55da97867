import { memo, useMemo, useState } from 'react'
import { View } from 'react-native'
import type { PreferredPlans } from '@/core/api/carePlans'
import { nameValue } from '@/core/texts/nameValue'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { careGroups } from './careGroups'
import { DayOptions, type PlanStepProps } from './DayOptions'
import { isForSeveralCounts, type PlanOption } from './planOptions'
import { SchedulerSpecialDaysExpandable } from './SchedulerSpecialDaysExpandable'

export type ExtendedCareProps = PlanStepProps & {
  /** Merged; nothing while they load. */
  availablePlans?: PlanOption[]
  onUpdateExtendedCarePlans: (
    key: 'early_birds' | 'evenings',
    care: NonNullable<PreferredPlans['extended_care']>,
  ) => void
  onUpdateSpecialCarePlans: (care: NonNullable<PreferredPlans['special_days']>) => void
}

/** Adds the hours before the mornings and after the afternoons, and special days. */
export const ExtendedCare = memo(function ExtendedCare({
  availablePlans,
  onUpdateExtendedCarePlans,
  onUpdateSpecialCarePlans,
  ...step
}: ExtendedCareProps) {
  const { studentPlans, onBack } = step
  const groups = useMemo(
    () => availablePlans && careGroups(availablePlans, studentPlans),
    [availablePlans, studentPlans],
  )
  const [shown, setShown] = useState<string>()
  if (!groups) return <Loader />
  const group = groups.find(({ key }) => key === shown) ?? groups[0]
  if (!group) return <EmptyState msg="There is no extended care for these days" />

  const { key, label, note, options, baseDays } = group
  return (
    <View style={{ flex: 1 }}>
      <ChipChoice
        aria-label="Kinds of extended care"
        items={groups.map(({ key, label }) => ({ value: key, label }))}
        value={key}
        onChange={setShown}
        style={{ padding: 16 }}
      />
      {key === 'special_days' ? (
        <SchedulerSpecialDaysExpandable
          label={label}
          note={note}
          options={options}
          chosen={studentPlans.special_days?.option_ids}
          onSave={onUpdateSpecialCarePlans}
          onBack={onBack}
        />
      ) : (
        <DayOptions
          {...step}
          key={key}
          part={key}
          label={label}
          note={note}
          options={options}
          baseDays={baseDays}
          titleOf={({ day }) =>
            `${day} ${nameValue(key === 'early_birds' ? 'morning' : 'extended care')}${day > 1 ? 's' : ''}`
          }
          takesAllDays={({ day }, offered) => offered.length === day}
          areDaysFixed={(option, chosen) => !isForSeveralCounts(option) && chosen.length === baseDays.length}
          onChange={choice => onUpdateExtendedCarePlans(key, { ...studentPlans.extended_care, [key]: choice })}
        />
      )}
    </View>
  )
})
