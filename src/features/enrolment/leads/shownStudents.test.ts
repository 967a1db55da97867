import type { Applicant, LeadFilter } from '@/core/api/leads'
import { isShown, shownStudents } from './shownStudents'

const child = (name: string, stage: Applicant['stage'], state: Applicant['state']) =>
  ({ name, stage, state }) as Applicant
const siblings = [child('Ella', 'nido', 'wait_listed'), child('Anton', 'primary', 'processing')]

test.each<[string, Applicant[], Partial<LeadFilter>, string[], boolean]>([
  ['both siblings', siblings, {}, ['Ella', 'Anton'], true],
  ['the one of a stage', siblings, { stage: ['primary'] }, ['Anton'], true],
  ['nobody who meets only one of two filters', siblings, { stage: ['primary'], state: ['wait_listed'] }, [], false],
  ['a family without children', [], {}, [], true],
  ['no family without children under a filter', [], { state: ['draft'] }, [], false],
])('the board shows %s', (_, students, filter, names, isListed) => {
  const filters = { state: null, stage: null, ...filter }
  expect(shownStudents({ students }, filters).map(({ name }) => name)).toEqual(names)
  expect(isShown({ students }, filters)).toBe(isListed)
})
