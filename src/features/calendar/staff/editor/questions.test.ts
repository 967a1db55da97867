import type { EventRsvpQuestion } from '@/core/api/events'
import { isAsked, newQuestion, switchedOff, switchedOn, withoutQuestion } from './questions'

const saved = { _id: '1', content: 'Who comes?', question_type: 'short_question' } satisfies EventRsvpQuestion
const fresh = { content: 'Who bakes?', question_type: 'short_question' } satisfies EventRsvpQuestion

test('a question that the school has is marked, a new one goes at once', () => {
  expect(withoutQuestion([saved, fresh], 0)).toEqual([{ ...saved, _destroy: true }, fresh])
  expect(withoutQuestion([saved, fresh], 1)).toEqual([saved])
})

test('switching off leaves nothing to ask, and switching on brings back what was asked', () => {
  const deleted = { ...saved, _destroy: true }
  const off = switchedOff([deleted, saved, fresh, newQuestion()])
  expect(off.filter(isAsked)).toEqual([])
  expect(switchedOn(off)).toEqual([deleted, saved, fresh])
})
