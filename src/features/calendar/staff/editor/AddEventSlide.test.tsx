import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { Event, EventRsvpQuestion } from '@/core/api/events'
import { renderApp } from '../../../../../test/render'
import type { Sent } from '../../../../../test/school'
import { AddEventSlide } from './AddEventSlide'

const event: Event = {
  _id: 'e',
  ref_id: '7',
  name: 'Lantern Walk',
  description: 'Bring boots.',
  state: 'approved',
  created_at: '',
  start_date: '2026-11-11',
  end_date: '2026-11-11',
  start_time: '17:00',
  end_time: '18:00',
  event_type: { _id: 'walks', name: 'Walks' },
  groups: [{ _id: 'acorn', name: 'Acorn' }],
}
const questions: EventRsvpQuestion[] = [
  { _id: 'q1', content: 'Who comes?', question_type: 'short_question' },
  { _id: 'q2', content: 'Who bakes?', question_type: 'short_question' },
]
const lists = {
  'GET /event_types': { json: { event_types: [event.event_type] } },
  'GET /teachers': { json: { users: [], meta: {} } },
  'GET /groups/rooms': { json: { rooms: [], meta: {} } },
  'GET /children': { json: { children: [], meta: {} } },
}

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))
const writes = (sent: Sent[]) => sent.filter(({ method }) => method !== 'GET')

test('a save whose questions fail is taken up again: what the school has done isn’t asked of it twice', async () => {
  let refusals = 1
  const onClose = jest.fn()
  const { sent } = await renderApp(<AddEventSlide isOpen onClose={onClose} eventId="7" />, {
    ...lists,
    'GET /events/7': { json: { event } },
    'GET /rsvp_questions': { json: { questions } },
    'PUT /events/7': { json: {} },
    'DELETE /rsvp_questions/q1': { json: {} },
    'PUT /rsvp_questions/update_questions': () => ({ status: refusals-- > 0 ? 422 : 200 }),
  })

  await fireEvent.changeText(await screen.findByDisplayValue('Lantern Walk'), 'Lantern Feast')
  await press('Next')
  await press('Edit Question 2')
  await fireEvent.changeText(await screen.findByDisplayValue('Who bakes?'), 'Who cooks?')
  await press('Delete Question 1')
  expect(screen.getByDisplayValue('Who cooks?')).toBeVisible()
  expect(writes(sent)).toEqual([])

  // What was entered in one step is still there after the other.
  await press('Back')
  expect(await screen.findByDisplayValue('Lantern Feast')).toBeVisible()
  await press('Next')

  await press('Add')
  await waitFor(() => expect(writes(sent)).toHaveLength(3))
  expect(onClose).not.toHaveBeenCalled()
  // Neither does a deleted question come back.
  for (const isOn of [false, true]) {
    await fireEvent(screen.getByRole('switch'), 'valueChange', isOn)
    expect(screen.queryAllByText('Who cooks?')).toHaveLength(isOn ? 1 : 0)
  }
  expect(screen.queryByText('Who comes?')).toBeNull()
  await press('Add')
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1))

  expect(writes(sent).map(({ method, path }) => `${method} ${path}`)).toEqual([
    'PUT /events/7',
    'DELETE /rsvp_questions/q1',
    'PUT /rsvp_questions/update_questions',
    'PUT /events/7',
    'PUT /rsvp_questions/update_questions',
  ])
  expect(writes(sent)[0]!.body).toMatchObject({ event: { name: 'Lantern Feast', group_ids: ['acorn'] } })
  expect(writes(sent).at(-1)!.body).toEqual({
    event_id: '7',
    questions: [{ ...questions[1], content: 'Who cooks?' }],
  })
})

test('the first questions of an event, written by two people at once, go together as those that replace the others', async () => {
  let saved: EventRsvpQuestion[] = []
  const onClose = jest.fn()
  const { sent } = await renderApp(<AddEventSlide isOpen onClose={onClose} eventId="7" />, {
    ...lists,
    'GET /events/7': { json: { event } },
    'GET /rsvp_questions': () => ({ json: { questions: saved } }),
    'PUT /events/7': { json: {} },
    'PUT /rsvp_questions/update_questions': { json: {} },
  })
  await screen.findByDisplayValue('Lantern Walk')
  await press('Next')
  await fireEvent(screen.getByRole('switch'), 'valueChange', true)
  await fireEvent.changeText(screen.getByLabelText('Question'), 'Who sings?')
  saved = questions
  await press('Add')
  await waitFor(() => expect(onClose).toHaveBeenCalled())
  expect(writes(sent).at(-1)).toMatchObject({
    path: '/rsvp_questions/update_questions',
    body: { questions: [...questions, { content: 'Who sings?' }] },
  })
})

test('a question that lacks its text or its choices is asked for, whichever is being edited', async () => {
  const onClose = jest.fn()
  const cakes: EventRsvpQuestion = { _id: 'q3', content: 'Which cake?', question_type: 'drop_down' }
  const { sent } = await renderApp(<AddEventSlide isOpen onClose={onClose} eventId="7" />, {
    ...lists,
    'GET /events/7': { json: { event } },
    'GET /rsvp_questions': { json: { questions: [...questions, cakes] } },
    'PUT /events/7': { json: {} },
    'PUT /rsvp_questions/update_questions': { json: {} },
  })
  await screen.findByDisplayValue('Lantern Walk')
  await press('Next')
  await press('Add Question')
  await press('Add Question')
  await fireEvent.changeText(screen.getAllByLabelText('Question').at(-1)!, 'Who sings?')
  await press('Edit Question 1')
  await press('Back')
  await press('Next')
  await press('Add')
  expect(await screen.findAllByText('This field is required')).toHaveLength(2)
  expect(writes(sent)).toEqual([])

  await fireEvent.changeText(screen.getByLabelText('Option 1'), 'Plum')
  await press('Delete Question 4')
  await press('Add')
  await waitFor(() => expect(onClose).toHaveBeenCalled())
  expect(writes(sent).at(-1)).toMatchObject({
    body: {
      questions: [...questions, { ...cakes, question_options: [{ content: 'Plum' }] }, { content: 'Who sings?' }],
    },
  })
})

test('an event that couldn’t be read is asked for anew, and only then edited', async () => {
  let failures = 1
  await renderApp(<AddEventSlide isOpen onClose={() => {}} eventId="7" />, {
    ...lists,
    'GET /events/7': () => (failures-- > 0 ? { status: 422 } : { json: { event } }),
    'GET /rsvp_questions': { json: { questions } },
  })
  const retry = await screen.findByRole('button', { name: 'Try Again' })
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull()
  await fireEvent.press(retry)
  expect(await screen.findByDisplayValue('Lantern Walk')).toBeVisible()
})
