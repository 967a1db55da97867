import refresh from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { useCallback, useState } from 'react'
import { isDone } from '@/core/api/isRefused'
import { type Tour, toursApi, useUpdateTourMutation } from '@/core/api/tours'
import { TOUR_STATUS_ITEMS, TourStatus } from '@/core/enums/tours'
import { nameValue } from '@/core/texts/nameValue'
import { written } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { useUnchanged } from '@/ui/forms/useUnchanged'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { StatusToCompletedModal } from './StatusToCompletedModal'
import { TourRequestModal } from './TourRequestModal'

/** What may follow. A visit that is over stays so, and none is asked for once more after anything else. */
export const nextStates = ({ state }: Pick<Tour, 'state'>) =>
  state === TourStatus.COMPLETED
    ? []
    : TOUR_STATUS_ITEMS.filter(({ value }) => value !== TourStatus.REQUESTED || state === TourStatus.REQUESTED)

/** What the staff answer. */
const wishOf = ({ ref_id, state, start_time }: Tour) => [ref_id, state, start_time]

const aboutTour = ({ requested_by, start_time }: Tour) =>
  `${requested_by.name}, ${DateUtils.formatShortDate(start_time)}`

/**
 * Changes the state of a visit, once the staff have said what belongs to it:
 *
 *   const { changeState, dialogs } = useTourState()
 *   changeState(tour, TourStatus.COMPLETED)
 *
 * `dialogs` belongs beside the screen's content, where no refetch takes them away. They close when the school has done it.
 */
export function useTourState(onChanged?: (state: TourStatus) => void) {
  const [updateTour] = useUpdateTourMutation()
  const isUnchanged = useUnchanged(toursApi.endpoints.tour, 'Tour', wishOf)
  const isSeen = (tour: Tour) => isUnchanged({ tourId: tour.ref_id }, wishOf(tour))
  const { ask, confirmation } = useConfirmation()
  const [asked, setAsked] = useState<{ tour: Tour; state: TourStatus }>()
  const close = () => setAsked(undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `isSeen` does the same
  const send = useCallback(
    async (tour: Tour, state: TourStatus, note?: string) => {
      if (!(await isSeen(tour))) return undefined
      const body = { tour: { state, ...(note && { completion_notes: note }) } }
      const outcome = await updateTour({ tourId: tour.ref_id, body })
      if (isDone(outcome)) onChanged?.(state)
      return outcome
    },
    [updateTour, onChanged],
  )

  // The same at every drawing, for the columns of a table.
  const changeState = useCallback(
    (tour: Tour, state: TourStatus) => {
      if (state === TourStatus.RESCHEDULE || state === TourStatus.COMPLETED) return setAsked({ tour, state })
      ask({
        description: `Are you sure you want to change the status to "${nameValue(state)}"`,
        about: written(aboutTour(tour)),
        icon: refresh,
        primaryBtnColor: 'primary.500',
        // Whoever has to look once more finds the question gone.
        write: async () => (await send(tour, state)) ?? {},
      })
    },
    [ask, send],
  )

  const dialogs = (
    <>
      {confirmation}
      {asked?.state === TourStatus.RESCHEDULE && (
        <TourRequestModal
          tourId={asked.tour.ref_id}
          startTime={asked.tour.start_time}
          isSeen={() => isSeen(asked.tour)}
          onClose={isMoved => {
            close()
            if (isMoved) onChanged?.(TourStatus.RESCHEDULE)
          }}
        />
      )}
      {asked?.state === TourStatus.COMPLETED && (
        <StatusToCompletedModal
          open
          about={aboutTour(asked.tour)}
          isToCome={dayjs(asked.tour.start_time).isAfter(dayjs())}
          onClose={close}
          handleSubmit={async ({ note }) => {
            const outcome = await send(asked.tour, TourStatus.COMPLETED, note)
            if (outcome && isDone(outcome)) close()
            return outcome
          }}
        />
      )}
    </>
  )
  return { changeState, dialogs }
}
