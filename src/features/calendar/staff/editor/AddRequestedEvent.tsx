import { useState } from 'react'
import { Form } from 'react-final-form'
import { type Event, useEventQuery, useUpdateEventMutation } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { EventState } from '@/core/enums/events'
import { useSeenEvent } from '@/features/calendar/parts/useSeenEvent'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { LuButton } from '@/ui/basics/LuButton'
import { useFormSession } from '@/ui/entries/useFormSession'
import { EditorArea } from '@/ui/forms/EditorForm'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { inTurn } from '@/ui/overlays/turns'
import { AddEventDetailsForm } from './AddEventDetailsForm'
import { type EventValues, toBody, toValues } from './eventForm'

type AddRequestedEventButtonProps = {
  /** The `ref_id` of a parent's request. */
  eventId: string
  onEventApproved: () => void
}

/** Leads to the form in which a parent's request becomes an event. */
export function AddRequestedEventButton(request: AddRequestedEventButtonProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <LuButton onPress={() => setOpen(true)}>BTN_REVIEW_EVENT</LuButton>
      <AddRequestedEventSlide {...request} isOpen={isOpen} onClose={() => setOpen(false)} />
    </>
  )
}

type AddRequestedEventSlideProps = AddRequestedEventButtonProps & { isOpen: boolean; onClose: () => void }

/** Approves a parent's request, with whatever the office changes in it. */
export function AddRequestedEventSlide({ isOpen, ...request }: AddRequestedEventSlideProps) {
  return (
    <LuSidePanel isOpen={isOpen} onClose={request.onClose} title="BTN_ADD_EVENT">
      <RequestedEvent key={request.eventId} {...request} />
    </LuSidePanel>
  )
}

function RequestedEvent({ eventId, ...ways }: Omit<AddRequestedEventSlideProps, 'isOpen'>) {
  const read = useEventQuery({ id: eventId }, readOnReturn)
  const answer = useOpeningAnswer(read)
  // The parent may change it meanwhile.
  if (answer) return <ApprovalForm event={(read.currentData ?? answer).event} {...ways} />
  return <MissingAnswers reads={[{ ...read, currentData: answer }]} />
}

type ApprovalFormProps = { event: Event; onEventApproved: () => void; onClose: () => void }

function ApprovalForm({ event, onEventApproved, onClose }: ApprovalFormProps) {
  const [updateEvent] = useUpdateEventMutation()
  const isSeen = useSeenEvent(event)
  const { form, submit, isResumed } = useFormSession<EventValues>({
    initialValues: toValues(event),
    keptAs: `requested event ${event.ref_id}`,
    onSave: async values =>
      (await isSeen()) ? updateEvent({ id: event.ref_id, body: toBody(values, EventState.APPROVED) }) : undefined,
    onSaved: inTurn(() => {
      onEventApproved()
      onClose()
    }),
  })
  return (
    <Form form={form} onSubmit={submit}>
      {() => (
        <EditorArea
          at="panel"
          isResumed={isResumed}
          submitText="BTN_ADD"
          cancelText="BTN_BACK"
          onCancel={onClose}
          onSend={form.submit}
          style={{ gap: 16 }}
        >
          <AddEventDetailsForm event={event} />
        </EditorArea>
      )}
    </Form>
  )
}
