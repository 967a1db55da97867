import { View } from 'react-native'
import type { MyPlan, PreferredPlans } from '@/core/api/carePlans'
import type { Student } from '@/core/api/children'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { ShortNote } from '@/ui/notes/ShortNote'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { AfternoonExtendedCare } from '@/ui/plans/AfternoonExtendedCare'
import { morningDays, useMapMorningPlanDays } from '@/ui/plans/planOptions'
import { SchedulerMorningsExpandable } from '@/ui/plans/SchedulerMorningsExpandable'
import { CostInfo, CurrentSchedule, PlanPrice, Unread } from './PlanPrice'
import { useStudentSchedule } from './studentSchedule'
import { usePlanChoice } from './usePlanChoice'

export type PlanEditorView = 'mornings' | 'afternoonExtendedCare'

type PlanEditorProps = {
  student: Student
  /** Whose options are on offer. */
  ageGroupId?: string
  /** What the new plan is compared with. */
  currentPlan?: Pick<MyPlan, 'mornings' | 'total_cost'>
  view: PlanEditorView
  onViewChange: (view: PlanEditorView) => void
  isSending: boolean
  onSubmit: (plan: PreferredPlans) => Promise<unknown>
  onClose: () => void
}

/** The care plan in the making: its mornings, or what is added to them, and what it comes to. */
export function PlanEditor({ view, onViewChange, ...editor }: PlanEditorProps) {
  const { dispatch } = useStudentSchedule()
  const choice = usePlanChoice(editor.student, editor.ageGroupId)
  const { plan, options, cost, isCostOld } = choice

  if (!editor.student.plan) return <EmptyState msg="There is no care plan yet" />
  if (options.failed.length > 0) return <ErrorPanel retry={() => options.failed.map(read => read.refetch())} />
  // Nothing can be added to no mornings.
  if (view === 'mornings' || !plan.mornings?.option_id)
    return <Mornings {...editor} choice={choice} onAdd={() => onViewChange('afternoonExtendedCare')} />
  return (
    <>
      <PlanPrice cost={cost} isOld={isCostOld} isUnread={choice.costRead.isError} />
      <AfternoonExtendedCare
        asWidget
        studentPlans={plan}
        availableAfternoonPlans={options.afternoons}
        availableExtendedCarePlans={options.extendedCare}
        onUpdateAfternoonPlan={value => dispatch({ type: 'updateAfternoons', value })}
        onUpdateExtendedCarePlans={(key, { [key]: value }) =>
          value && dispatch({ type: key === 'early_birds' ? 'updateEarlyBirds' : 'updateEvenings', value })
        }
        onUpdateSpecialPlans={care =>
          dispatch({ type: 'updateSpecialDays', value: care.option_ids.length > 0 ? care : undefined })
        }
        onBack={() => onViewChange('mornings')}
      />
    </>
  )
}

type MorningsProps = Pick<PlanEditorProps, 'currentPlan' | 'isSending' | 'onSubmit' | 'onClose'> & {
  choice: ReturnType<typeof usePlanChoice>
  onAdd: () => void
}

function Mornings({ currentPlan, isSending, onSubmit, onClose, choice, onAdd }: MorningsProps) {
  const { dispatch } = useStudentSchedule()
  const { plan, options, index, cost, isCostOld, costRead, hoursRead } = choice
  const selectedDays = useMapMorningPlanDays(index, plan, options.mornings, isCostOld ? undefined : cost)
  const objection = hoursRead.data?.message
  const half = { flex: 1, maxWidth: 240 }

  function chooseMornings(position: number | undefined, firstDay?: string) {
    const option = options.mornings?.[position ?? -1]
    if (!option) return
    dispatch({
      type: 'updateMornings',
      value: { option_id: option._id, selected_days: morningDays(option, firstDay) },
    })
  }

  return (
    <>
      {currentPlan && <CurrentSchedule plan={currentPlan} />}
      <OverlayBody style={{ flex: 1 }} contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}>
        <UIText text="HINT_ADJUST_SECTION" size={12} color="black60" />
        {options.mornings && options.afternoons && options.extendedCare ? (
          <SchedulerMorningsExpandable
            options={options.mornings}
            selectedScheduleOptionIndex={index}
            totalCost={cost?.total_cost}
            isCostOld={isCostOld}
            selectedDays={selectedDays}
            rightChild={cost && <CostInfo planCost={cost} />}
            onScheduleOptionChange={position => chooseMornings(position)}
            onStartingDayChange={firstDay => chooseMornings(index, firstDay)}
            onAddAfternoonExtendedCare={onAdd}
          />
        ) : (
          <View style={{ flex: 1 }}>
            <Loader />
          </View>
        )}
        {costRead.isError && (
          <Unread
            text="The price of this plan can’t be read right now. Its card names that of the mornings alone."
            retry={costRead.refetch}
          />
        )}
        {hoursRead.isError ? (
          <Unread text="Whether this plan has enough hours can’t be checked right now." retry={hoursRead.refetch} />
        ) : (
          objection &&
          objection !== 'valid' && <ShortNote emoji="🚫" description={objection} backgroundColor="error.50" />
        )}
      </OverlayBody>
      <OverlayFooter>
        <LuButton variant="outline" onPress={onClose} style={half}>
          BTN_CLOSE
        </LuButton>
        <LuButton
          isDisabled={!plan.mornings?.option_id}
          isLoading={isSending}
          onPress={() => onSubmit(plan)}
          style={half}
        >
          BTN_REQUEST
        </LuButton>
      </OverlayFooter>
    </>
  )
}
