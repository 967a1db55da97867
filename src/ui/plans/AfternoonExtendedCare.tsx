import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import sun from 'lucide/dist/esm/icons/sun.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { type LuTab, LuTabs } from '@/ui/layout/LuTabs'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { AfternoonCare, type AfternoonCareProps } from './AfternoonCare'
import type { PlanStepProps } from './DayOptions'
import { ExtendedCare, type ExtendedCareProps } from './ExtendedCare'
import type { PlanOption } from './planOptions'

type AfternoonExtendedCareProps = PlanStepProps & {
  availableAfternoonPlans: AfternoonCareProps['availableAfternoonPlans']
  /** Merged; nothing while they load. */
  availableExtendedCarePlans?: PlanOption[]
  onUpdateAfternoonPlan: AfternoonCareProps['onUpdatePlan']
  onUpdateExtendedCarePlans: ExtendedCareProps['onUpdateExtendedCarePlans']
  onUpdateSpecialPlans: ExtendedCareProps['onUpdateSpecialCarePlans']
  /** Fills what it stands in, such as a side panel. */
  asWidget?: boolean
}

const useStyles = themed(theme => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), padding: theme.space(4) },
}))

/** What can be added to the mornings of a care plan. Its owner keeps the plan and is told of every change. */
export function AfternoonExtendedCare({
  availableAfternoonPlans,
  availableExtendedCarePlans,
  onUpdateAfternoonPlan,
  onUpdateExtendedCarePlans,
  onUpdateSpecialPlans,
  asWidget,
  ...step
}: AfternoonExtendedCareProps) {
  const styles = useStyles()
  const ownWidth = useResponsiveValue<`${number}%`>({ base: '100%', sm: '70%', lg: '40%' })
  const tabs: LuTab[] = [
    {
      key: 'afternoons',
      title: 'Afternoons',
      iconName: sun,
      component: AfternoonCare,
      props: { ...step, availableAfternoonPlans, onUpdatePlan: onUpdateAfternoonPlan },
    },
    {
      key: 'extendedCare',
      title: 'Extended Care',
      iconName: clock,
      component: ExtendedCare,
      props: {
        ...step,
        availablePlans: availableExtendedCarePlans,
        onUpdateExtendedCarePlans,
        onUpdateSpecialCarePlans: onUpdateSpecialPlans,
      },
    },
  ]
  return (
    <View style={{ flex: 1, width: asWidget ? '100%' : ownWidth }}>
      <View style={styles.header}>
        <LuTouchableOpacity aria-label="BTN_BACK" onPress={step.onBack}>
          <LuIcon name={arrowLeft} size={20} />
        </LuTouchableOpacity>
        <UIText text="LABEL_ADD_EXTENDED_CARE" heading={2} size={16} weight="semiBold" style={{ flexShrink: 1 }} />
      </View>
      <LuTabs tabs={tabs} />
    </View>
  )
}
