/*
 * Lets a plan be put together in two steps, first the mornings and then the additions, and hands
 * the result to onSubmit. The plan itself lives in the schedule context, so this must be drawn
 * within StudentScheduleProvider; the step is held by the parent through view and onViewChange.
 * Each choice is dispatched to the reducer, comes back as state and passes through usePlanChoice,
 * which supplies the options, the plan and any fault. Sending is possible only from the mornings
 * step.
 */
import type { MyPlan, PreferredPlans } from '@/core/api/carePlans'
import type { Student } from '@/core/api/children'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { EmptyState } from '@/ui/basics/EmptyState'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { useEntriesOnOverlay } from '@/ui/entries/entries'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { CareAdditions } from '@/ui/plans/CareAdditions'
import { MorningChoice } from '@/ui/plans/MorningChoice'
import { CurrentSchedule } from '@/ui/plans/PlanPrice'
import { isSamePlan, morningDays } from '@/ui/plans/planOptions'
import { type PlanChoice, usePlanChoice } from '@/ui/plans/usePlanChoice'
import { useStudentSchedule } from './studentSchedule'

export type PlanEditorView = 'mornings' | 'afternoonExtendedCare'

/**
 * The student, the age group and the sending state come from outside, so the same editor serves a
 * new request and a changed one.
 */
type PlanEditorProps = {
  student: Student
  /** Whose options are on offer. */
  ageGroupId?: string
  /** What the new plan is compared with. */
  currentPlan?: Pick<MyPlan, 'mornings' | 'total_cost'>
  /** What the plan was before anything was chosen. */
  begunWith: PreferredPlans
  view: PlanEditorView
  onViewChange: (view: PlanEditorView) => void
  isSending: boolean
  onSubmit: (plan: PreferredPlans) => Promise<unknown>
  onClose: () => void
}

/** The care plan in the making: its mornings, or what is added to them, and what it comes to. */
export function PlanEditor({ view, onViewChange, begunWith, ...editor }: PlanEditorProps) {
  const { state, dispatch } = useStudentSchedule()
  const { plan, plan_category_id = 'd', basic_profile } = editor.student
  const { ageGroupId: age_group_id } = editor
  // Without a plan or an age group there is nothing to look up options by, so undefined is passed
  // in place of the query.
  const choice = usePlanChoice(
    { ...state, plan_id: plan?.id },
    plan && age_group_id ? { plan_category_id, age_group_id, dob: basic_profile.dob } : undefined,
  )
  const { failed } = choice.options
  // Tells the overlay whether there is something to lose. A trial, where there is one, is compared
  // instead of the plan, so a choice not yet taken over counts too. This hook has to stay above
  // the early returns, as hooks must run in the same order on every render.
  useEntriesOnOverlay(() => !isSamePlan(choice.trial ?? choice.plan, begunWith))

  if (!plan) return <EmptyState msg="There is no care plan yet" />
  if (failed.length > 0) return <ErrorPanel retry={() => failed.map(read => read.refetch())} />
  // Nothing can be added to no mornings.
  if (view === 'mornings' || !choice.plan.mornings?.option_id)
    return <Mornings {...editor} choice={choice} onAdd={() => onViewChange('afternoonExtendedCare')} />
  // Each callback becomes one action. An extended care value that is missing is not dispatched,
  // while special days with no options left are stored as undefined, which removes them. Restoring
  // lays the additions over the present state, because updatePlan replaces the whole plan.
  return (
    <CareAdditions
      choice={choice}
      onUpdateAfternoonPlan={value => dispatch({ type: 'updateAfternoons', value })}
      onUpdateExtendedCarePlans={(key, { [key]: value }) =>
        value && dispatch({ type: key === 'early_birds' ? 'updateEarlyBirds' : 'updateEvenings', value })
      }
      onUpdateSpecialPlans={care =>
        dispatch({ type: 'updateSpecialDays', value: care.option_ids.length > 0 ? care : undefined })
      }
      onRestorePlans={additions => dispatch({ type: 'updatePlan', value: { ...state, ...additions } })}
      onBack={() => onViewChange('mornings')}
    />
  )
}

/**
 * Only what the mornings step needs is taken from the editor's props; the choice is passed down so
 * that both steps work on one result of usePlanChoice.
 */
type MorningsProps = Pick<PlanEditorProps, 'currentPlan' | 'isSending' | 'onSubmit' | 'onClose'> & {
  choice: PlanChoice
  onAdd: () => void
}

/**
 * Choosing an option stores it together with the days that morningDays derives from the first day.
 * The reducer then drops every addition, so additions must be chosen after the mornings.
 */
function Mornings({ currentPlan, isSending, onSubmit, onClose, choice, onAdd }: MorningsProps) {
  const { dispatch } = useStudentSchedule()
  // What is sent is the plan from the choice, not the raw state of the context. The request button
  // stays disabled without a morning option or while there is a fault.
  const { plan, fault } = choice
  const half = { flex: 1, maxWidth: 240 }
  return (
    <>
      {currentPlan && <CurrentSchedule plan={currentPlan} />}
      <MorningChoice
        choice={choice}
        onChoose={(option, firstDay) =>
          dispatch({
            type: 'updateMornings',
            value: { option_id: option._id, selected_days: morningDays(option, firstDay) },
          })
        }
        onAdd={onAdd}
        header={<UIText text="HINT_ADJUST_SECTION" size={12} color="black60" />}
      />
      <OverlayFooter>
        <LuButton variant="outline" onPress={onClose} style={half}>
          BTN_CLOSE
        </LuButton>
        <LuButton
          isDisabled={!plan.mornings?.option_id || fault !== undefined}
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
