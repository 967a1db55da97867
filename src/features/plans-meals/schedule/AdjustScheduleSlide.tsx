import { useLayoutEffect, useRef, useState } from 'react'
import {
  type MyPlan,
  type PreferredPlans,
  useChildPlanChangeRequestMutation,
  useUpdateChildPlanChangeRequestMutation,
} from '@/core/api/carePlans'
import type { AgeGroup, Student } from '@/core/api/children'
import { isDone, type RequestFailure } from '@/core/api/isRefused'
import { failureText } from '@/core/store/mutationToastLogger'
import { useEntriesOnPage } from '@/ui/entries/entries'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { showResultToast, toasts } from '@/ui/overlays/toasts'
import { isSamePlan } from '@/ui/plans/planOptions'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { PlanEditor, type PlanEditorView } from './PlanEditor'
import { nothing, StudentScheduleProvider, useStudentSchedule } from './studentSchedule'

type AdjustScheduleSlideProps = {
  open: boolean
  onClose: () => void
  student: Student
  /** The plan to start from. */
  currentPlan?: Omit<MyPlan, 'age_group_id'> & { _id?: string; age_group_id?: string }
  /** The request that is to be changed; without it a new one is sent. */
  changeRequestId?: string
  /** The next stage, when the plan is to be one for it. */
  transition?: AgeGroup
  onSuccess: () => void
}

/** Puts another care plan together and asks the school for it. It keeps the plan for as long as its owner is there. */
export const AdjustScheduleSlideWithConsumer = (slide: AdjustScheduleSlideProps) => (
  <StudentScheduleProvider>
    <AdjustScheduleSlide {...slide} />
  </StudentScheduleProvider>
)

function AdjustScheduleSlide({
  open,
  onClose,
  student,
  currentPlan,
  changeRequestId,
  transition,
  onSuccess,
}: AdjustScheduleSlideProps) {
  const isWide = useMdMediaQuery()
  const { state, dispatch } = useStudentSchedule()
  const [sendNew, newRequest] = useChildPlanChangeRequestMutation()
  const [sendChange, change] = useUpdateChildPlanChangeRequestMutation()
  const [view, setView] = useState<PlanEditorView>('mornings')
  const [isBegun, setBegun] = useState(false)
  const [begunWith, setBegunWith] = useState(nothing)
  const isSending = newRequest.isLoading || change.isLoading
  const lastStage = useRef<string>(undefined)
  const lastToast = useRef(0)
  const isKept = begunWith === nothing
  useEntriesOnPage(() => isKept && !isSamePlan(state, nothing))

  function begin() {
    // Nothing takes the place of a plan that is on its way to the school.
    if (isSending) return
    if (currentPlan && (!transition || transition._id === currentPlan.age_group_id)) {
      const { _id, ...plan } = currentPlan
      const { early_birds, evenings } = plan
      const value = { ...plan, extended_care: { early_birds, evenings } }
      dispatch({ type: 'updatePlan', value })
      setBegunWith(value)
    } else {
      // What is chosen for the next stage is still there when the panel opens again.
      if (transition?._id !== lastStage.current) dispatch({ type: 'reset' })
      setBegunWith(nothing)
    }
    lastStage.current = transition?._id
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is read anew meanwhile leaves the plan in the making alone
  useLayoutEffect(() => {
    if (open) begin()
    setBegun(open)
  }, [open])

  /** A further message takes the place of the last one. */
  function showToastMessage(text: string) {
    toasts.close(lastToast.current)
    lastToast.current = showResultToast('error', text)
  }

  async function handleSubmit(plan: PreferredPlans) {
    const outcome = changeRequestId
      ? await sendChange({ changeRequestId, body: plan })
      : await sendNew({
          studentId: student._id,
          body: { ...plan, transition: transition && true, stage: transition?.name },
        })
    if (isDone(outcome)) {
      onSuccess()
      return discard()
    }
    showToastMessage(
      submissionFailure(
        outcome.error as RequestFailure | undefined,
        transition
          ? 'Failed to submit the transition plan. Please try again later'
          : 'Failed to submit plan change request',
      ),
    )
  }

  function discard() {
    if (isKept) dispatch({ type: 'reset' })
    onClose()
  }

  const isAdding = view === 'afternoonExtendedCare' && !!state.mornings?.option_id
  return (
    <LuSlider
      isOpen={open && isBegun}
      onClose={discard}
      onBack={isAdding ? () => setView('mornings') : undefined}
      style={isWide ? { width: '40%', minWidth: 440 } : { width: '100%' }}
    >
      <OverlayHeader tone="tenant" title="LABEL_ADJUST_SCHEDULE" onClose={onClose} />
      <PlanEditor
        student={student}
        ageGroupId={transition?._id ?? student.age_group_id}
        currentPlan={currentPlan}
        begunWith={begunWith}
        view={view}
        onViewChange={setView}
        isSending={isSending}
        onSubmit={handleSubmit}
        onClose={onClose}
      />
    </LuSlider>
  )
}

/** What the school says counts, whatever its status. */
function submissionFailure({ status, data }: RequestFailure = { status: 0 }, text: string) {
  return failureText({ data, status: typeof status === 'number' ? 0 : status }, text)
}
