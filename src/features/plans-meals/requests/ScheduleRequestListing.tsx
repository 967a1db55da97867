import { useLocalSearchParams } from 'expo-router'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import {
  type PlanChangeRequestFilter,
  type PlanChangeRequestRow,
  usePlanChangeRequestsQuery,
  useUpdateChildPlanChangeRequestStateMutation,
} from '@/core/api/carePlans'
import type { WriteOutcome } from '@/core/api/isRefused'
import { latestOf } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { isSame } from '@/core/utils/mergeChanges'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { UIText } from '@/ui/basics/UIText'
import { CardGrid } from '@/ui/layout/CardGrid'
import { LuModal } from '@/ui/overlays/LuModal'
import { showResultToast } from '@/ui/overlays/toasts'
import { Person } from '@/ui/people/Person'
import { ScheduleRequestActions } from './ScheduleRequestActions'
import { ScheduleRequestCard } from './ScheduleRequestCard'

type Review = { request: PlanChangeRequestRow; status: 'approved' | 'rejected' }

type Link = { child_name?: string; effect_from?: string }

/** What is approved or rejected: the child may have a new photo meanwhile. */
const wishOf = ({ child: _, ...wish }: PlanChangeRequestRow) => wish

/** Links are written by machines, which also send names without a value. */
const given = (value: string | undefined) => (value === 'undefined' ? undefined : value)

/** The wishes for other care plans, nine at once. Whoever may review them approves or rejects them here. */
export function ScheduleRequestListing() {
  const link = useLocalSearchParams<Link>()
  const setParams = useSetParams<Link>()
  const [childName, effectFrom] = [given(link.child_name), given(link.effect_from)]
  const list = useListQuery<PlanChangeRequestFilter>({
    filters: today => ({ period: TimePeriods.MONTHLY, effect_from: today, group_id: null, stage: null }),
    query: childName,
    perPage: 9,
  })
  const read = usePlanChangeRequestsQuery(list.params, readOnReturn)
  const canReview = useUserAuthority().currentUserHasPermission(['scheduler.change_requests.update'])
  const [sendReview] = useUpdateChildPlanChangeRequestStateMutation()
  const [review, setReview] = useState<Review>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a link is followed once
  useEffect(() => {
    if (!childName && !effectFrom) return
    list.changeFilters({ effect_from: effectFrom ?? '' })
    setParams({ child_name: undefined, effect_from: undefined })
  }, [childName, effectFrom])

  /** Nobody approves a plan unseen: the family may have changed or withdrawn it since the list was read. */
  async function confirm({ request, status }: Review) {
    const requests = await latestOf(read.refetch(), answer => answer.change_requests)
    if (!requests) return void showResultToast('error', 'This hasn’t reached the school. Please try again.')
    const latest = requests.find(({ _id }) => _id === request._id)
    if (latest && isSame(wishOf(latest), wishOf(request)))
      return sendReview({ changeRequestId: request.ref_id, body: { status } })
    setReview(undefined)
    const news = latest ? 'has changed meanwhile. Please look at it once more.' : 'isn’t in this list any more.'
    showResultToast('info', `The request for ${request.child.name} ${news}`)
  }

  return (
    <StaffPage title="LABEL_SCHEDULE_UPDATE_REQUESTS" description="HINT_SCHEDULE_UPDATE_REQUESTS">
      <ScheduleRequestActions filters={list.filters} onFiltersChange={list.changeFilters} {...list.searchField} />
      <ListAnswer read={read}>
        {({ change_requests }) => (
          <LuEmptyStateView isEmpty={change_requests.length === 0}>
            <CardGrid role="list" columns={{ base: 1, md: 2, lg: 3 }}>
              {change_requests.map(request => (
                <ScheduleRequestCard
                  key={request._id}
                  request={request}
                  showsCost={canReview}
                  onReview={canReview ? status => setReview({ request, status }) : undefined}
                />
              ))}
            </CardGrid>
          </LuEmptyStateView>
        )}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
      {review && <ReviewDialog {...review} onClose={() => setReview(undefined)} onConfirm={() => confirm(review)} />}
    </StaffPage>
  )
}

type ReviewDialogProps = Review & { onClose: () => void; onConfirm: () => PromiseLike<WriteOutcome | undefined> }

function ReviewDialog({ request: { child, effect_from }, status, onClose, onConfirm }: ReviewDialogProps) {
  const verb = status === 'approved' ? 'Approve' : 'Reject'
  return (
    <LuModal
      isOpen
      size="sm"
      headingText={`${verb} Change Request`}
      primaryBtnText={verb}
      secondaryBtnText="BTN_CANCEL"
      btnBgColor={status === 'approved' ? undefined : 'error.700'}
      onClose={onClose}
      onSubmit={onConfirm}
    >
      <View style={{ gap: 16 }}>
        <UIText>{`Are you sure you want to ${verb.toLowerCase()} this change?`}</UIText>
        <Person name={child.name} photo={child.avatar?.url} about={DateUtils.formatLongDate(effect_from)} />
      </View>
    </LuModal>
  )
}
