import { useCallback, useMemo, useState } from 'react'
import { isDone } from '@/core/api/isRefused'
import { type Lead, useLeadsQuery, useUpdateLeadMutation } from '@/core/api/leads'
import { readOnReturn } from '@/core/api/lists'
import { LeadStatus } from '@/core/enums/leads'
import { type BoardListProps, useBoardList, useMarkedRow } from '@/features/enrolment/board/useBoardList'
import { openModal } from '@/shell/frame/modalStack'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useLiveList } from '@/shell/pages/useLiveList'
import { LuTable } from '@/ui/lists/LuTable'
import { showResultToast } from '@/ui/overlays/toasts'
import type { ChangeLeadState } from './ApplicantState'
import { LeadDetailsSlide } from './LeadDetailsSlide'
import { type LeadFilters, leadColumns } from './leadColumns'
import { isShown } from './shownStudents'

type LeadListProps = BoardListProps & { statusFilter: Lead['status'] }

/** The name under which the page keeps what the list shows. */
export const leadsKept = 'leads'

/** How long the lead of a link stays marked, in milliseconds. */
const markTime = 3500

/** Before a child leaves the waiting list, somebody says from which day it has its place. */
const changeState: ChangeLeadState = (state, lead, { _id }) => {
  if (state === LeadStatus.PROCESSING) openModal('ConfirmProcessLeadStatusModal', { lead, studentId: _id })
}

/** The families that ask for places, and how far each of their children has got. */
export function LeadList({ query, statusFilter }: LeadListProps) {
  const start: LeadFilters = { state: null, stage: null, status: statusFilter, sort: 'desc' }
  const { params, filters, changeFilters, pages } = useBoardList(query, start, leadsKept)
  // The switch stands above the list, as the search does.
  if (filters.status !== statusFilter) changeFilters({ status: statusFilter })
  const { sort, ...filter } = filters
  const read = useLiveList(
    'LeadChannel',
    useLeadsQuery({ params: { ...params, filter, sort_by: { created_at: sort } } }, readOnReturn),
  )
  const marked = useMarkedRow('leadId', markTime, read.currentData?.leads)
  const [opened, setOpened] = useState<Lead>()
  const close = () => setOpened(undefined)
  const [updateLead] = useUpdateLeadMutation()
  const changeStatus = useCallback(
    async ({ ref_id }: Lead, status: Lead['status']) => {
      // The form uses the same write, and tells its success by its next page.
      if (isDone(await updateLead({ leadId: ref_id, body: { lead: { status } } })))
        showResultToast('success', status === 'archived' ? 'Moved to the archive' : 'Taken out of the archive')
    },
    [updateLead],
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `changeFilters` does the same
  const columns = useMemo(
    () =>
      leadColumns({
        filters,
        onFiltersChange: changeFilters,
        onOpen: setOpened,
        onChangeState: changeState,
        onChangeStatus: changeStatus,
      }),
    [filters, changeStatus],
  )

  return (
    <>
      <ListAnswer read={read}>
        {({ leads }) => (
          <LuTable
            label="LABEL_LEADS"
            columns={columns}
            data={leads.filter(lead => isShown(lead, filters))}
            marked={marked}
            onPressRow={setOpened}
          />
        )}
      </ListAnswer>
      <ListPages read={read} {...pages} />
      {opened && <LeadDetailsSlide isOpen lead={opened} onClose={close} handleStateChangeForLead={changeState} />}
    </>
  )
}
