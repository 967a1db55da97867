import { randomUUID } from 'node:crypto'
import type { EventRsvpQuestion, RsvpAnswer, RsvpAnswersBody, RsvpQuestionsBody } from '../../src/core/api/events.ts'
import type { User } from '../../src/core/api/users.ts'
import { eventById, seenEvent } from '../calendar.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { idOf } from '../seeds/ids.mts'

guarded('GET /rsvp_questions', ({ query }, user) => ({ questions: seenEvent(user, query.get('event_id')).questions }))

/** The event whose questions somebody writes, as part of creating or of changing it. */
function askedEvent(user: User, id: unknown) {
  if (!mayDo(user, 'calendar.event.create') && !mayDo(user, 'calendar.event.update'))
    throw new Refusal(403, 'You are not allowed to change these questions.')
  return eventById(id)
}

const readQuestion = ({ _id, content = '', question_type, question_options }: EventRsvpQuestion) => ({
  _id,
  content,
  question_type,
  question_options: question_options?.map(({ content = '' }) => ({ content })),
})

/** Changes the questions that have an id, and adds the others. */
function saveQuestions(user: User, body: Partial<RsvpQuestionsBody> | undefined) {
  const event = askedEvent(user, body?.event_id)
  const sent = (body?.questions ?? []).map(readQuestion)
  if (sent.some(({ _id }) => _id && !event.questions.some(known => known._id === _id)))
    throw new Refusal(404, 'One of these questions has been deleted meanwhile.')
  event.questions = [
    ...event.questions.map(known => ({ ...known, ...sent.find(({ _id }) => _id === known._id) })),
    ...sent.filter(({ _id }) => !_id).map(question => ({ ...question, _id: randomUUID() })),
  ]
  return {}
}

guarded('POST /rsvp_questions', ({ body }, user) => saveQuestions(user, body))
guarded('PUT /rsvp_questions/update_questions', ({ body }, user) => saveQuestions(user, body))

guarded('DELETE /rsvp_questions/:id', ({ params, body }, user) => {
  const event = askedEvent(user, body?.event_id)
  const question = event.questions.find(({ _id }) => _id === params.id)
  if (!question) throw new Refusal(404, 'There is no such question.')
  event.questions = event.questions.filter(other => other !== question)
  return {}
})

guarded('POST /rsvp_answers', ({ body }, user) => {
  const { event_id, answers = [] } = (body ?? {}) as Partial<RsvpAnswersBody>
  const event = seenEvent(user, event_id)
  if (answers.some(({ question_id }) => !event.questions.some(({ _id }) => _id === question_id)))
    throw new Refusal(422, 'The school has changed its questions. Please open the event anew.')
  event.answers.set(user._id, answers)
  return {}
})

guarded('GET /rsvp_answers/:id', ({ params, query }, user) => {
  const event = seenEvent(user, params.id)
  const parentId = query.get('user_id') ?? ''
  if (parentId !== user._id && !mayDo(user, 'calendar.event.view'))
    throw new Refusal(403, 'These are the answers of somebody else.')
  const answers = event.answers.get(parentId) ?? []
  const rsvp_answers = event.questions.flatMap((question): RsvpAnswer[] => {
    const answer = answers.find(({ question_id }) => question_id === question._id)
    if (!answer) return []
    const { content, selected_options } = answer
    const isChosen = question.question_type === 'radio_button' || question.question_type === 'drop_down'
    const options = isChosen && content ? [{ content }] : selected_options
    const _id = idOf(`answer of ${parentId} to ${question._id}`)
    return [{ question: question.content, answer: { _id, content, selected_options: options } }]
  })
  return { rsvp_answers }
})
