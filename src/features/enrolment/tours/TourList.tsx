import { useMemo } from 'react'
import { keptFresh } from '@/core/api/lists'
import { type Tour, tourDay, useToursQuery } from '@/core/api/tours'
import { TOUR_STATUS_ITEMS, TourStatus } from '@/core/enums/tours'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { StateChip } from '@/features/enrolment/parts/StateChip'
import { type BoardListProps, useBoardList, useMarkedRow } from '@/features/enrolment/parts/useBoardList'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useToday } from '@/ui/basics/useToday'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { slotTime } from './freeSlots'
import { useTourState } from './useTourState'

type TourListProps = BoardListProps & {
  /** Those that are over, in place of those to come. */
  pastTours: boolean
}

/** How long the tour of a link stays marked, in milliseconds. */
const markTime = 3000

/** A visit that was asked for isn’t asked for again, and one that is over stays so. */
const nextStates = ({ state }: Tour) =>
  state === TourStatus.COMPLETED ? [] : TOUR_STATUS_ITEMS.filter(({ value }) => value !== TourStatus.REQUESTED)

/** The families that would like to see the school, or have seen it. */
export function TourList({ query, pastTours }: TourListProps) {
  const today = useToday()
  const list = useBoardList(query, { state: null })
  const filter = { ...list.filters, start_time: tourDay(today), past_tours: pastTours }
  const sort_by = { start_time: pastTours ? 'desc' : 'asc' }
  const read = useToursQuery({ params: { ...list.params, sort_by, filter } }, keptFresh)
  const { currentUserHasPermission } = useUserAuthority()
  const mayChange = currentUserHasPermission(['tour.update'])
  const { changeState, dialogs } = useTourState()
  const columns = useMemo(
    (): TableColumn<Tour>[] => [
      {
        title: 'LABEL_TOUR_DATE',
        width: 240,
        cell: tour => `${DateUtils.formatShortDate(tour.start_time)}, ${slotTime(tour)}`,
      },
      { title: 'LABEL_REQUESTED_BY', width: 240, cell: ({ requested_by }) => requested_by.name },
      {
        title: 'LABEL_STATUS',
        width: 160,
        cell: tour => (
          <StateChip
            triggerChild={tour.state === TourStatus.RESCHEDULE ? translate('LABEL_RESCHEDULED') : nameValue(tour.state)}
            value={tour.state}
            items={nextStates(tour)}
            disabled={!mayChange}
            onChange={state => changeState(tour, state as TourStatus)}
          />
        ),
      },
    ],
    [mayChange, changeState],
  )
  const marked = useMarkedRow('tourId', markTime, read.currentData?.tours)
  return (
    <>
      <ListAnswer read={read}>
        {({ tours }) => <LuTable label="LABEL_TOUR_REQUESTS" columns={columns} data={tours} marked={marked} />}
      </ListAnswer>
      <ListPages read={read} {...list.pages} />
      {dialogs}
    </>
  )
}
