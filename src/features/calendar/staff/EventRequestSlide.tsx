import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import { type Ref, useImperativeHandle, useState } from 'react'
import { View } from 'react-native'
import { type EventRow, useEventQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { EventState } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import { DeleteEventButton } from '@/features/calendar/parts/DeleteEventButton'
import { EventExpiredBanner } from '@/features/calendar/parts/EventExpiredBanner'
import { EventStateBadge } from '@/features/calendar/parts/EventStateBadge'
import { isExpired } from '@/features/calendar/parts/isExpired'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { useToday } from '@/ui/basics/useToday'
import { Note } from '@/ui/notes/Note'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { EventHeading } from './EventHeading'
import { EventRequestDetails } from './EventRequestDetails'
import { AddRequestedEventButton } from './editor/AddRequestedEvent'
import { RejectEventForm } from './RejectEventForm'

/** What is being done about the request. */
type Mode = typeof EventState.APPROVED | typeof EventState.REJECTED
type Shown = { event: EventRow; mode?: Mode }

export type EventRequestSlideHandle = {
  /** Without a mode an open panel stays in the one that it is in. */
  showSlide: (event: EventRow, mode?: Mode) => void
}

/** A parent's request for an event, which the office approves, rejects or moves to another day. */
export function EventRequestSlide({ ref }: { ref: Ref<EventRequestSlideHandle> }) {
  const [shown, show] = useState<Shown>()
  useImperativeHandle(
    ref,
    () => ({ showSlide: (event, mode) => show(current => ({ event, mode: mode ?? current?.mode })) }),
    [],
  )
  if (!shown) return null

  const { event } = shown
  return <EventRequest {...shown} close={() => show(undefined)} changeMode={mode => show({ event, mode })} />
}

type EventRequestProps = Shown & { close: () => void; changeMode: (mode?: Mode) => void }

function EventRequest({ event: opened, mode: wished, close, changeMode }: EventRequestProps) {
  // The parent may change it meanwhile, and a colleague answer it.
  const event = useEventQuery({ id: opened.ref_id }, readOnReturn).currentData?.event ?? opened
  const today = useToday()
  const mayDecide = useUserAuthority().currentUserHasPermission(['calendar.event.update'])
  const isOver = isExpired(event, today)
  const isOpen = event.state === EventState.REQUESTED && !isOver && mayDecide
  const mode = isOpen ? wished : undefined
  const back = () => changeMode()

  const request = (
    <>
      <EventHeading name={translate(mode ? `LABEL_SET_EVENT_${mode.toUpperCase()}` : 'LABEL_EVENT_REQUEST_DETAILS')} />
      {event.state !== EventState.REQUESTED && (
        <View style={{ flexDirection: 'row' }}>
          <EventStateBadge state={event.state} />
        </View>
      )}
      {isOpen && (
        <Note
          label="LABEL_PLEASE_NOTE"
          info={translate('HINT_ACCEPT_OR_RESCHEDULE_EVENT', { name: event.requester_profile?.name ?? '' })}
        />
      )}
      <EventRequestDetails event={event} />
    </>
  )
  return (
    <LuSidePanel
      isOpen
      onClose={close}
      title="LABEL_EVENT_REQUEST"
      icon={mode && arrowLeft}
      onBack={back}
      actionButtons={<DeleteEventButton eventId={event.ref_id} name={event.name} afterDelete={close} />}
    >
      {isOver && <EventExpiredBanner />}
      {mode === EventState.REJECTED ? (
        <RejectEventForm key={event.ref_id} event={event} onCancel={back} onRejected={close}>
          {request}
        </RejectEventForm>
      ) : (
        <OverlayBody key={event.ref_id} style={{ flex: 1 }} contentContainerStyle={{ gap: 20, padding: 24 }}>
          {request}
        </OverlayBody>
      )}
      {mode === EventState.APPROVED && (
        <OverlayFooter align="space-between">
          <LuButton variant="outline" colorScheme="error" onPress={back}>
            BTN_CANCEL
          </LuButton>
          <AddRequestedEventButton eventId={event.ref_id} onEventApproved={close} />
        </OverlayFooter>
      )}
      {isOpen && !mode && (
        <OverlayFooter>
          <LuButton variant="subtle" colorScheme="error" onPress={() => changeMode(EventState.REJECTED)}>
            BTN_REJECT
          </LuButton>
          <LuButton variant="subtle" colorScheme="success" onPress={() => changeMode(EventState.APPROVED)}>
            BTN_APPROVE
          </LuButton>
        </OverlayFooter>
      )}
    </LuSidePanel>
  )
}
