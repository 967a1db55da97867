import { type Lead, type LeadFilter, useLeadsQuery } from '@/core/api/leads'
import { keptFresh } from '@/core/api/lists'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { leadStatuses } from '@/features/enrolment/parts/leadRecords'
import { type BoardListProps, useBoardList, useMarkedRow } from '@/features/enrolment/parts/useBoardList'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useLiveList } from '@/shell/pages/useLiveList'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'

type LeadListProps = BoardListProps & { statusFilter: Lead['status'] }

/** How long the lead of a link stays marked, in milliseconds. */
const markTime = 3500

const columns: TableColumn<Lead>[] = [
  {
    title: 'LABEL_CREATED_DATE',
    width: 160,
    cell: ({ created_at }) => DateUtils.formatDate(new Date(created_at)),
  },
  { title: 'LABEL_STUDENTS', width: 240, cell: ({ students }) => students.map(({ name }) => name).join(', ') },
  {
    title: 'LABEL_STATUS',
    width: 240,
    cell: ({ students }) =>
      students.map(({ state }) => translate(leadStatuses.find(({ value }) => value === state)?.label)).join(', '),
  },
  { title: 'LABEL_PARENTS', width: 240, cell: ({ parents }) => parents.map(({ name }) => name).join(', ') },
]

/** The families that ask for places, as far as they have got. */
export function LeadList({ query, statusFilter }: LeadListProps) {
  const list = useBoardList<LeadFilter>(query, { state: null, stage: null, status: statusFilter })
  // The switch stands above the list, as the search does.
  if (list.filters.status !== statusFilter) list.changeFilters({ status: statusFilter })
  const read = useLiveList(
    'LeadChannel',
    useLeadsQuery({ params: { ...list.params, sort_by: { created_at: 'desc' } } }, keptFresh),
  )
  const marked = useMarkedRow('leadId', markTime, read.currentData?.leads)
  return (
    <>
      <ListAnswer read={read}>
        {({ leads }) => <LuTable label="LABEL_LEADS" columns={columns} data={leads} marked={marked} />}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
    </>
  )
}
