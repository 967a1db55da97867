import type { ComponentProps } from 'react'
import { AfternoonExtendedCare } from './AfternoonExtendedCare'
import { PlanPrice } from './PlanPrice'
import type { PlanChoice } from './usePlanChoice'

type CareAdditionsProps = { choice: PlanChoice } & Pick<
  ComponentProps<typeof AfternoonExtendedCare>,
  'onUpdateAfternoonPlan' | 'onUpdateExtendedCarePlans' | 'onUpdateSpecialPlans' | 'onRestorePlans' | 'onBack'
>

/** What can be added to the mornings of a plan in the making, under what all of it costs. */
export const CareAdditions = ({ choice, ...changes }: CareAdditionsProps) => (
  <>
    <PlanPrice cost={choice.cost} isOld={choice.isCostOld} isUnread={choice.costRead.isError} />
    <AfternoonExtendedCare
      asWidget
      studentPlans={choice.plan}
      onTryPlans={choice.tryPlan}
      availableAfternoonPlans={choice.options.afternoons}
      availableExtendedCarePlans={choice.options.extendedCare}
      {...changes}
    />
  </>
)
