import calendar from 'lucide/dist/esm/icons/calendar-days.mjs'
import flag from 'lucide/dist/esm/icons/flag.mjs'
import presentation from 'lucide/dist/esm/icons/presentation.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import { type Ref, useImperativeHandle, useState } from 'react'
import { View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import { type Tour, useTourQuery } from '@/core/api/tours'
import { TourStatus } from '@/core/enums/tours'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { StateChip } from '@/features/enrolment/board/StateChip'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { IconSection } from '@/ui/layout/IconSection'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { inTurn } from '@/ui/overlays/turns'
import { Person } from '@/ui/people/Person'
import { nextStates, useTourState } from './useTourState'

export type TourDetailsSlideHandle = { showSlide: (tour: Pick<Tour, 'ref_id'>) => void }

/** One visit with whoever asked for it, for the staff. */
export function TourDetailsSlide({ ref }: { ref: Ref<TourDetailsSlideHandle> }) {
  const [tourId, show] = useState<string>()
  useImperativeHandle(ref, () => ({ showSlide: ({ ref_id }) => show(ref_id) }), [])
  if (!tourId) return null
  // Another visit may be open by the time at which this one has changed.
  return (
    <OpenTour
      key={tourId}
      tourId={tourId}
      onClose={() => show(current => (current === tourId ? undefined : current))}
    />
  )
}

function OpenTour({ tourId, onClose }: { tourId: string; onClose: () => void }) {
  const read = useTourQuery({ tourId }, readOnReturn)
  const tour = read.currentData
  // Whoever has moved a visit sees when the family comes now.
  const { changeState, dialogs } = useTourState(state => state !== TourStatus.RESCHEDULE && inTurn(onClose)())
  return (
    <LuSidePanel isOpen onClose={onClose} title="LABEL_TOUR_REQUEST">
      {tour ? (
        <TourDetails tour={tour} onState={state => changeState(tour, state)} />
      ) : (
        <MissingAnswers reads={[read]} />
      )}
      {dialogs}
    </LuSidePanel>
  )
}

function TourDetails({ tour, onState }: { tour: Tour; onState: (state: TourStatus) => void }) {
  const { currentUserHasPermission } = useUserAuthority()
  const { requested_by: requester, assigned_teacher: teacher, email, start_time, end_time, state } = tour
  return (
    <OverlayBody contentContainerStyle={{ gap: 32, padding: 24 }}>
      <IconSection icon={user} title="LABEL_REQUESTED_BY">
        <Person name={requester.name} about={email} />
      </IconSection>
      <IconSection icon={calendar} title="Requested date & time">
        <View>
          <UIText>{DateUtils.formatLongDate(start_time)}</UIText>
          <UIText>{DateUtils.formatTimeRange(start_time.slice(11), end_time.slice(11))}</UIText>
        </View>
      </IconSection>
      <IconSection icon={presentation} title="LABEL_ASSIGNED_TO">
        {teacher && <Person name={teacher.name} photo={teacher.avatar?.url} />}
      </IconSection>
      <IconSection icon={flag} title="LABEL_STATUS">
        <StateChip
          triggerChild={nameValue(state)}
          value={state}
          items={nextStates(tour)}
          disabled={!currentUserHasPermission(['tour.update'])}
          onChange={next => onState(next as TourStatus)}
        />
      </IconSection>
    </OverlayBody>
  )
}
