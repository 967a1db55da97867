import { useMemo, useState } from 'react'
import { readOnReturn } from '@/core/api/lists'
import { type Tour, tourDay, useDeleteTourMutation, useToursQuery } from '@/core/api/tours'
import { written } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { type BoardListProps, useBoardList, useMarkedRow } from '@/features/enrolment/board/useBoardList'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useToday } from '@/ui/basics/useToday'
import { LuTable } from '@/ui/lists/LuTable'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { AssignTeacherModal } from './AssignTeacherModal'
import { type TourOrder, tourColumns } from './tourColumns'
import { useTourState } from './useTourState'

type TourListProps = BoardListProps & {
  /** Those that are over, in place of those to come. */
  pastTours: boolean
}

/** How long the tour of a link stays marked, in milliseconds. */
const markTime = 3000

/** The families that would like to see the school, or have seen it. */
export function TourList({ query, pastTours }: TourListProps) {
  const today = useToday()
  const list = useBoardList<TourOrder>(query, { state: null, direction: pastTours ? 'desc' : 'asc' })
  const order = list.filters
  const filter = { state: order.state, start_time: tourDay(today), past_tours: pastTours }
  const read = useToursQuery(
    { params: { ...list.params, sort_by: { start_time: order.direction }, filter } },
    readOnReturn,
  )
  const marked = useMarkedRow('tourId', markTime, read.currentData?.tours)

  const { changeState, dialogs } = useTourState()
  const [deleteTour] = useDeleteTourMutation()
  const { ask, confirmation } = useConfirmation()
  const [assigned, setAssigned] = useState<Tour>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `changeFilters` does the same
  const columns = useMemo(
    () =>
      tourColumns(order, list.changeFilters, {
        onState: changeState,
        onAssign: setAssigned,
        onDelete: ({ ref_id, requested_by, start_time }) =>
          ask({
            title: `Tour requested by ${requested_by.name}!`,
            about: written(DateUtils.formatShortDate(start_time)),
            write: () => deleteTour({ tourId: ref_id }),
          }),
      }),
    [order, changeState],
  )

  return (
    <>
      <ListAnswer read={read}>
        {({ tours }) => (
          <LuTable label="LABEL_TOUR_REQUESTS" columns={columns} data={tours} marked={marked} keepsNames />
        )}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
      {dialogs}
      {confirmation}
      {assigned && (
        <AssignTeacherModal
          key={assigned._id}
          open
          tour={assigned}
          // Another one may have been opened before the last was done.
          onClose={() => setAssigned(current => (current === assigned ? undefined : current))}
        />
      )}
    </>
  )
}
