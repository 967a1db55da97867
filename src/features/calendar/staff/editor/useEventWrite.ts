import type { FormApi } from 'final-form'
import { useState } from 'react'
import {
  type Event,
  useCreateEventMutation,
  useCreateRsvpQuestionsMutation,
  useDeleteRsvpQuestionMutation,
  useUpdateEventMutation,
  useUpdateRsvpQuestionsMutation,
} from '@/core/api/events'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { EventState } from '@/core/enums/events'
import { type EventValues, toBody } from './eventForm'
import { isAsked } from './questions'

/**
 * Saves an event and then its questions. What the school has done by the time something fails isn't asked of it again
 * by the next try.
 */
export function useEventWrite(event: Event | undefined, hasQuestions: boolean) {
  const [createEvent] = useCreateEventMutation()
  const [updateEvent] = useUpdateEventMutation()
  const [createQuestions] = useCreateRsvpQuestionsMutation()
  const [updateQuestions] = useUpdateRsvpQuestionsMutation()
  const [deleteQuestion] = useDeleteRsvpQuestionMutation()
  const [done] = useState(() => ({ id: event?.ref_id }))

  return async function save(values: EventValues, form: FormApi<EventValues>): Promise<WriteOutcome> {
    const body = toBody(values, event ? undefined : EventState.APPROVED)
    const written = done.id ? await updateEvent({ id: done.id, body }) : await createEvent(body)
    if (!isDone(written)) return written
    const id = written.data?.event_id ?? done.id
    done.id = id
    if (!id || values.questions.length === 0) return written

    await Promise.all(
      values.questions.map(async (question, i) => {
        const { _id } = question
        if (!_id || isAsked(question)) return
        const isDeleted = isDone(await deleteQuestion({ questionId: _id, body: { event_id: id } }))
        // It doesn't come back with the switch.
        if (isDeleted) form.mutators.update!('questions', i, { ...question, _id: undefined, _destroy: true })
      }),
    )
    const questions = values.questions.filter(isAsked)
    if (questions.length === 0) return written
    const questionsBody = { event_id: id, questions }
    // A colleague may have saved the first ones meanwhile.
    const isReplacing = hasQuestions || questions.some(({ _id }) => _id)
    return isReplacing ? updateQuestions({ id, body: questionsBody }) : createQuestions({ body: questionsBody })
  }
}
