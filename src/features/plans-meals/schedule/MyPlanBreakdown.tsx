/*
 * Prices a child's present care plan or the one requested in its place, and gives parents the
 * buttons to ask for, edit or withdraw a change. Breakdown joins three reads (the change requests,
 * the stage check and the list of stages), and the rules in planRules turn them into the tabs on
 * offer and the state of the buttons. Whichever plan is in view passes through priceByParts, so
 * PlanDetails draws both alike. Editing happens in the slide, which receives a plan to start from
 * and, only when a request is to be replaced, that request's id. The chosen view and the slide's
 * open flag are local state of Breakdown and are lost when it is remounted.
 */
import { useLocalSearchParams } from 'expo-router'
import ban from 'lucide/dist/esm/icons/ban.mjs'
import levelDown from 'lucide/dist/esm/icons/corner-right-down.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import {
  type MyPlan,
  type PlanCost,
  type PlanPartName,
  useCancelChildPlanChangeRequestMutation,
  useChildPlanChangeRequestsQuery,
  useChildStageTransitionCheckQuery,
} from '@/core/api/carePlans'
import { type AgeGroup, type Student, useAgeGroupStagesQuery } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import type { StudentStage } from '@/core/enums/students'
import { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { StagePicture } from '@/illustrations/StagePicture'
import { hasEnded } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { LuImageBackground } from '@/ui/basics/LuImageBackground'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { PlanCostView } from '@/ui/costs/PlanCostView'
import { ShortNote } from '@/ui/notes/ShortNote'
import { Unread } from '@/ui/notes/Unread'
import { showResultToast } from '@/ui/overlays/toasts'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { themed } from '@/ui/theme/theme'
import { AdjustScheduleSlideWithConsumer } from './AdjustScheduleSlide'
import { canAdjust, describeRequest, getAgeGroupFromDob, hasBirthdaySoon, hasStarted } from './planRules'
import type { PlanViewProps } from './SchedulePlanList'

const useStyles = themed(theme => ({
  views: { padding: theme.space(4) },
  page: { flexGrow: 1, minHeight: 320 },
  body: { flexGrow: 1, gap: theme.space(4), padding: theme.space(4), paddingTop: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  badge: { padding: theme.space(1), borderRadius: theme.radius.full, backgroundColor: theme.color('primary.50') },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3) },
  button: { flexGrow: 1, flexBasis: 240, maxWidth: 360 },
}))

/**
 * The order matters: when no request is to be shown, the chips are cut to the first entry, which
 * must stay the present plan. The literal types kept by "as const" also define the values that the
 * view state may take.
 */
const views = [
  { value: 'current', label: 'LABEL_CURRENT_PLAN' },
  { value: 'requested', label: 'LABEL_REQUESTED_PLAN' },
] as const

/** What a child's care costs, part by part, and what its family has asked for instead. Parents ask for it here. */
export function MyPlanBreakdown({ student, studentPlans }: PlanViewProps) {
  const styles = useStyles()
  // Plans that have arrived without a my_plan still go on to Breakdown, which then says that there
  // is no plan. The loader stands only for data that is not there yet.
  return student && studentPlans ? (
    <Breakdown student={student} plan={studentPlans.my_plan} />
  ) : (
    <View style={styles.page}>
      <Loader />
    </View>
  )
}

/**
 * Expects the student to be loaded already, while the plan may be absent. All hooks run before
 * anything is decided about what to draw, so a child without a plan still has its requests read.
 */
function Breakdown({ student, plan }: { student: Student; plan?: MyPlan }) {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const today = useToday()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const childId = student._id
  const { first_name, dob, stage, start_date } = student.basic_profile
  const requests = useChildPlanChangeRequestsQuery({ childId }, readOnReturn)
  const check = useChildStageTransitionCheckQuery({ childId }, readOnReturn)
  const stages = useAgeGroupStagesQuery()
  // Missing answers count as no transition: without a check the message is not 'valid', and an
  // empty list yields no stage. The result therefore settles only once both reads have arrived.
  const transition = useTransition(student, check.data?.message, stages.data?.stages ?? [], today)
  const [cancelRequest] = useCancelChildPlanChangeRequestMutation()
  const { ask, confirmation } = useConfirmation()
  const [isSlideOpen, setSlideOpen] = useState(false)
  const [view, setView] = useState<(typeof views)[number]['value']>('current')
  // Until the requests arrive they count as none, so nothing is shown as requested or editable.
  // The loader further down keeps that provisional state from being offered to a parent.
  const state = describeRequest(requests.data?.change_requests ?? [], today)
  const { request, isShown, isThisMonths, isEditable } = state
  // Whoever looks at a request that goes away finds the present plan, and stays there when another one is sent.
  if (requests.data && view === 'requested' && !isShown) setView('current')

  const isRequested = view === 'requested'
  // Decides both the label of the first button and whether the cancel button exists. The present
  // plan is never edited as a request, even while an editable one is waiting.
  const canEditRequest = isRequested && isEditable
  // Only a request of this month is updated in place. On 2026-12-17 a downgrade dated 2027-01-01
  // may be edited, but it gets no id here, so what is sent counts as a new request.
  const changeRequestId = isRequested && isThisMonths ? request?._id : undefined
  const shownPlan = isRequested ? request : plan
  // The guard leaves this undefined when there is no plan to price, which leads to the empty state
  // below. The stage is set last, so the child's own stage wins over one that the plan might
  // carry.
  const pricedPlan = shownPlan && { ...priceByParts(shownPlan), stage }

  // The wording hangs on the same id that the slide receives, so "updated" appears exactly when an
  // existing request was handed over.
  const showSuccessToast = () =>
    showResultToast('success', `Plan change request has been ${changeRequestId ? 'updated' : 'submitted'}`)

  // The request is certain to exist here, since the cancel button needs isEditable, which
  // describeRequest leaves false without a request. The view returns to the present plan only if
  // the cancelling succeeded, and the outcome goes back to the confirmation that called this.
  async function handleCancelRequestedPlan() {
    const outcome = await cancelRequest({ changeRequestId: request!._id })
    if (isDone(outcome)) setView('current')
    return outcome
  }

  // A read counts as failed only if it has no data at all; one that failed on a later refresh
  // still has its earlier answer to work with. Without a plan only the requests matter.
  const reads = [requests, check, stages]
  // What a child’s age would change matters only to a plan.
  const failed = (pricedPlan ? reads : [requests]).filter(read => !read.data && read.error)
  // Retrying reads again only what failed. While this note stands the parent's buttons are left
  // out, because it is unknown whether a request is already waiting.
  const missing = failed.length > 0 && (
    <Unread
      text={`Whether ${pricedPlan ? 'another' : 'a'} plan has been asked for couldn’t be read.`}
      retry={() => Promise.all(failed.map(read => read.refetch()))}
    />
  )

  // The branches go from least to most known: a loader until the three reads have ended, then the
  // empty state, then the plan. Testing for the plan first would flash buttons based on unanswered
  // reads. The slide and the confirmation stay outside the branches, so a new round of loading
  // does not unmount them.
  return (
    <View style={styles.page}>
      <LuImageBackground height={70} source={urlByName(manifest?.icons, 'schedule_bg')}>
        <ChipChoice
          aria-label="Plan"
          items={isShown ? views : views.slice(0, 1)}
          value={view}
          onChange={setView}
          style={styles.views}
        />
      </LuImageBackground>
      <View style={styles.body}>
        {!reads.every(hasEnded) ? (
          <Loader />
        ) : !pricedPlan ? (
          <>
            <EmptyState msg="There is no care plan yet" />
            {missing}
          </>
        ) : (
          <>
            <PlanDetails
              plan={pricedPlan}
              stage={stage}
              hint={
                transition
                  ? `${first_name} has a birthday within 2 months from now (${DateUtils.formatDate(dob!)}). Please adjust their upcoming schedule if you already haven't done so.`
                  : 'HINT_REQ_CHANGE'
              }
            />
            {missing}
            {isParent && !missing && (
              <View style={styles.buttons}>
                <LuButton
                  variant="outline"
                  testID="adjustScheduleBtn"
                  LeftIconName={levelDown}
                  isDisabled={
                    !canAdjust({
                      ...state,
                      view,
                      hasStarted: hasStarted(start_date, today),
                      isTransition: !!transition,
                    })
                  }
                  onPress={() => setSlideOpen(true)}
                  style={styles.button}
                >
                  {canEditRequest ? 'BTN_EDIT_REQUESTED_PLAN' : 'BTN_ADJUST_ENROLLMENT'}
                </LuButton>
                {canEditRequest && (
                  <LuButton
                    variant="outline"
                    colorScheme="error"
                    LeftIconName={ban}
                    onPress={() =>
                      ask({ description: 'QUEST_CHANGE_REQ', icon: ban, write: handleCancelRequestedPlan })
                    }
                    style={styles.button}
                  >
                    BTN_CANCEL_CHANGE_REQUEST
                  </LuButton>
                )}
              </View>
            )}
          </>
        )}
      </View>
      <AdjustScheduleSlideWithConsumer
        open={isSlideOpen}
        onClose={() => setSlideOpen(false)}
        student={student}
        // What was asked for the next stage goes on from there, whatever is in view.
        currentPlan={request?.transition ? { ...request, age_group_id: transition?._id } : pricedPlan}
        changeRequestId={changeRequestId}
        transition={transition}
        onSuccess={showSuccessToast}
      />
      {confirmation}
    </View>
  )
}

/**
 * The plan must already have been through priceByParts, because the heading reads the number of
 * days from mornings.day, which is added there.
 */
type PlanDetailsProps = { plan: ReturnType<typeof priceByParts>; stage: StudentStage; hint: string }

/**
 * Draws whichever plan it is given, without knowing whether it is the present or the requested
 * one. A plan without a total is shown with a price of 0.
 */
function PlanDetails({ plan, stage, hint }: PlanDetailsProps) {
  const styles = useStyles()
  return (
    <>
      <View style={styles.heading}>
        <View style={styles.badge}>
          <StagePicture stage={stage} size={32} />
        </View>
        <UIText heading={2} size={16} weight="semiBold" style={{ flex: 1 }}>
          {`${nameValue(stage)} - ${translate('LABEL_MORNINGS', { count: plan.mornings.day })}`}
        </UIText>
        <UIText size={18} weight="semiBold" align="right">
          {money(plan.total_cost ?? 0)}
        </UIText>
      </View>
      <PlanCostView planCost={plan} />
      <ShortNote emoji="☝️" description={hint} />
      <UIText text="HINT_REFER_GDC" size={12} color="gray.500" />
    </>
  )
}

/** The stage for which a child needs a plan soon. A link may name another one. */
function useTransition(
  { basic_profile: { dob, start_date } }: Student,
  check: string | undefined,
  stages: AgeGroup[],
  today: string,
) {
  // The name of the parameter is part of the address, so links that choose a stage depend on it.
  const { stageId } = useLocalSearchParams<{ stageId?: string }>()
  // All four conditions must hold: the check says 'valid', the date of birth is known, care has
  // begun and the birthday is near. Callers rely on this, as the hint formats the date of birth
  // whenever a transition exists.
  if (check !== 'valid' || !dob || !hasStarted(start_date, today) || !hasBirthdaySoon(dob, today)) return undefined
  // An id from the link counts only if it is among the stages read; otherwise the child's age
  // decides. If no stage covers that age either, the result is undefined and there is no
  // transition.
  return stages.find(({ _id }) => _id === stageId) ?? getAgeGroupFromDob(stages, dob, today)
}

/** A plan in the shape of a price: each part with its number of days. */
function priceByParts(plan: MyPlan) {
  // A part that the plan lacks stays undefined instead of becoming a part with 0 days. Chosen days
  // of Monday and Wednesday give day 2, and a part without a list of days gives 0.
  const appendDayToSubPlan = <Name extends PlanPartName>(name: Name) =>
    plan[name] && { ...plan[name], day: plan[name].selected_days?.length ?? 0 }
  // Early birds and evenings lie side by side with the other parts in a plan, but a price expects
  // them together under extended_care. The satisfies check reports a mismatch with PlanCost while
  // keeping the more exact type that PlanDetails uses.
  return {
    ...plan,
    mornings: appendDayToSubPlan('mornings')!,
    afternoons: appendDayToSubPlan('afternoons'),
    special_days: appendDayToSubPlan('special_days'),
    extended_care: { early_birds: appendDayToSubPlan('early_birds'), evenings: appendDayToSubPlan('evenings') },
  } satisfies PlanCost
}
