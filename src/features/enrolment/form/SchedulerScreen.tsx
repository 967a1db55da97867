import { Redirect, useLocalSearchParams } from 'expo-router'
import { View } from 'react-native'
import type { OfferedPlan, PlanFragment } from '@/core/api/carePlans'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { ShortNote } from '@/ui/notes/ShortNote'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { CareAdditions } from '@/ui/plans/CareAdditions'
import { MorningChoice } from '@/ui/plans/MorningChoice'
import type { PlanChoice } from '@/ui/plans/usePlanChoice'
import { themed } from '@/ui/theme/theme'
import { useFormAddress } from '../draft/useFormAddress'
import { stepButton } from '../parts/stepButton'
import { useChildPages } from './useChildPages'
import { useSchedulerPlanData } from './useSchedulerPlanData'
import { withChild } from './withChild'

const useStyles = themed(() => ({
  // As high as the window leaves it, however long the cards are: what stands below them is always in sight.
  step: { flexGrow: 1, width: '100%', minHeight: 480 },
  window: { position: 'absolute', inset: 0 },
  additions: { width: '100%', maxWidth: 640, marginHorizontal: 'auto', outlineWidth: 0 },
}))

/** The week of care of a child that is to be enrolled. The draft holds every choice at once. */
export default withChild(function SchedulerScreen({ child, index }) {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const pages = useChildPages()
  const { myPlan, choice, failed } = useSchedulerPlanData(child)
  const isAdding = useLocalSearchParams<{ step?: string }>().step === 'additions'
  const studentIndex = index

  // Only its dates tell which plans there are.
  if (!child.basic_profile.dob || !child.basic_profile.start_date) return <Redirect href={pages.generalOf()} />
  if (failed.length > 0) return <ErrorPanel retry={() => failed.map(read => read.refetch())} />
  if (!myPlan || !choice.options.mornings) return <Loader />

  function chooseMornings({ _id: option_id, day: maxDays, disallowed_days }: PlanFragment, sliceFromDay = 'Monday') {
    const { updateStudentPlanId, updateStudentStage, updateStudentPlan, sliceSelectedPlanDaysForStudent } =
      leadFormActions
    dispatch(updateStudentPlanId({ studentIndex, planId: myPlan!._id }))
    dispatch(updateStudentStage({ studentIndex, stage: myPlan!.stage }))
    dispatch(updateStudentPlan({ studentIndex, planType: 'mornings', plan: { option_id } }))
    const days = { sliceFromDay, maxDays, disallowedDays: disallowed_days }
    dispatch(sliceSelectedPlanDaysForStudent({ index, plan: 'mornings', ...days }))
  }

  if (!isAdding || choice.index < 0)
    return (
      <Scheduler myPlan={myPlan} choice={choice} onChoose={chooseMornings} onAdd={() => router.push(pages.additions)} />
    )
  return (
    <View style={styles.step}>
      <View ref={takeFocus} tabIndex={-1} style={[styles.window, styles.additions]}>
        <PageTitle>LABEL_ADD_EXTENDED_CARE</PageTitle>
        <CareAdditions
          choice={choice}
          onUpdateAfternoonPlan={plan =>
            dispatch(leadFormActions.updateStudentPlan({ studentIndex, planType: 'afternoons', plan }))
          }
          onUpdateExtendedCarePlans={(planType, plans) =>
            dispatch(leadFormActions.updateStudentExtendedCarePlan({ studentIndex, planType, plans }))
          }
          onUpdateSpecialPlans={care =>
            dispatch(
              leadFormActions.updateStudentSpecialCarePlan({
                studentIndex,
                plans: care.option_ids.length > 0 ? care : {},
              }),
            )
          }
          onRestorePlans={additions => dispatch(leadFormActions.restoreStudentAdditions({ studentIndex, additions }))}
          onBack={() => router.push(pages.schedules)}
        />
      </View>
    </View>
  )
})

type SchedulerProps = {
  myPlan: OfferedPlan
  choice: PlanChoice
  onChoose: (option: PlanFragment, firstDay?: string) => void
  onAdd: () => void
}

/** The mornings, and the ways out of the step. */
function Scheduler({ myPlan, choice, onChoose, onAdd }: SchedulerProps) {
  const styles = useStyles()
  const router = useExtendedRouter()
  const pages = useChildPages()
  const { isPublic } = useFormAddress()
  const hasDays = choice.index >= 0 && choice.plan.mornings!.selected_days.length > 0
  return (
    <View style={styles.step}>
      <View style={styles.window}>
        <PageTitle>Schedules</PageTitle>
        <MorningChoice
          choice={choice}
          onChoose={onChoose}
          onAdd={onAdd}
          header={
            <>
              <UIText
                text={isPublic ? 'HINT_SET_SCHEDULE' : 'HINT_SELECT_TIME'}
                heading={1}
                size={18}
                weight="semiBold"
              />
              <ShortNote emoji="☝️" description={`LABEL_${myPlan.stage.toUpperCase()}_PLAN_DESCRIPTION`} />
            </>
          }
          footer={
            <PageButtons>
              <LuButton variant="outline" onPress={() => router.replace(pages.health)} style={stepButton}>
                BTN_GO_BACK
              </LuButton>
              <LuDangerButton onPress={() => router.push(pages.list)} style={stepButton}>
                BTN_CANCEL
              </LuDangerButton>
              <LuButton
                isDisabled={!hasDays || choice.fault !== undefined}
                onPress={() => router.push(pages.list)}
                style={stepButton}
              >
                BTN_SAVE
              </LuButton>
            </PageButtons>
          }
        />
      </View>
    </View>
  )
}
