import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { type Event, type EventRsvpQuestion, useEventQuery, useEventRsvpQuestionsQuery } from '@/core/api/events'
import { latestOf } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import type { FormWrite } from '@/ui/entries/formSession'
import { useFormSession } from '@/ui/entries/useFormSession'
import { EditorArea } from '@/ui/forms/EditorForm'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { AddEventDetailsForm } from './AddEventDetailsForm'
import { EventRsvpForm } from './EventRsvpForm'
import { type EventValues, toValues } from './eventForm'
import { useEventWrite } from './useEventWrite'

type AddEventSlideProps = {
  isOpen: boolean
  /** Called by every way out, and when the school has the event. */
  onClose: () => void
  /** The `ref_id` of the event to edit; a new one without it. */
  eventId?: string
}

/** The office plans an event, or changes one: first the event itself, then what it asks those who take part. */
export function AddEventSlide({ isOpen, onClose, eventId }: AddEventSlideProps) {
  const [isAtQuestions, setAtQuestions] = useState(false)
  function close() {
    setAtQuestions(false)
    onClose()
  }
  const steps = { isAtQuestions, onNext: () => setAtQuestions(true), onClose: close }
  return (
    <LuSidePanel
      isOpen={isOpen}
      onClose={close}
      title={eventId ? 'BTN_UPDATE_EVENT' : 'BTN_ADD_EVENT'}
      icon={isAtQuestions ? arrowLeft : calendar}
      onBack={isAtQuestions ? () => setAtQuestions(false) : undefined}
    >
      {eventId ? <KnownEvent key={eventId} eventId={eventId} {...steps} /> : <EventSteps {...steps} />}
    </LuSidePanel>
  )
}

type Steps = { isAtQuestions: boolean; onNext: () => void; onClose: () => void }

function KnownEvent({ eventId, ...steps }: Steps & { eventId: string }) {
  const eventRead = useEventQuery({ id: eventId }, readOnReturn)
  const questionsRead = useEventRsvpQuestionsQuery({ eventId }, readOnReturn)
  const known = useOpeningAnswer(eventRead)
  const asked = useOpeningAnswer(questionsRead)
  async function latest() {
    const [event, questions] = await Promise.all([
      latestOf(eventRead.refetch(), ({ event }) => event),
      latestOf(questionsRead.refetch(), ({ questions }) => questions),
    ])
    return event && questions && toValues(event, questions)
  }
  if (known && asked) return <EventSteps event={known.event} questions={asked.questions} latest={latest} {...steps} />
  const reads = [
    { ...eventRead, currentData: known },
    { ...questionsRead, currentData: asked },
  ]
  return <MissingAnswers reads={reads} />
}

type EventStepsProps = Steps &
  Pick<FormWrite<EventValues>, 'latest'> & { event?: Event; questions?: EventRsvpQuestion[] }

function EventSteps({ event, questions = [], latest, isAtQuestions, onNext, onClose }: EventStepsProps) {
  const [hadQuestions] = useState(questions.length > 0)
  const save = useEventWrite(event, hadQuestions)
  const { form, submit, isResumed } = useFormSession<EventValues>({
    initialValues: toValues(event, questions),
    keptAs: `event ${event?.ref_id ?? ''}`,
    latest: isAtQuestions ? latest : undefined,
    onSave(values, form) {
      if (isAtQuestions) return save(values, form)
      onNext()
      return undefined
    },
    onSaved: onClose,
  })
  return (
    <Form form={form} onSubmit={submit}>
      {() => (
        <EditorArea
          // Each step begins at its top.
          key={isAtQuestions ? 'questions' : 'details'}
          at="panel"
          isResumed={isResumed}
          submitText={isAtQuestions ? 'BTN_ADD' : 'BTN_NEXT'}
          onCancel={onClose}
          onSend={form.submit}
          style={{ gap: 16 }}
        >
          {isAtQuestions ? <EventRsvpForm /> : <AddEventDetailsForm event={event} />}
        </EditorArea>
      )}
    </Form>
  )
}
