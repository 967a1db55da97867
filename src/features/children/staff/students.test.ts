import { StudentStatus } from '@/core/enums/students'
import { listStudentActions } from './studentActions'
import { type Chip, chipOf, filtersOf, isExpected, standingOf, startingFilters } from './studentFilters'

test.each<[Chip, object]>([
  ['all', { stage: null, state: ['active'] }],
  ['toddler', { stage: ['toddler'], state: ['active'] }],
  ['archive', { stage: null, state: ['archive'] }],
  ['terminated', { stage: null, state: ['terminated'] }],
])('the chip %s narrows the list, and is read from it again', (chip, filters) => {
  expect(filtersOf(chip)).toEqual(filters)
  expect(chipOf({ ...startingFilters(), ...filtersOf(chip) })).toBe(chip)
})

test.each([
  ['active', '2026-03-04', 'joined', false],
  ['active', '2026-03-05', 'yet_to_join', true],
  ['active', undefined, 'yet_to_join', true],
  ['archive', '2026-03-05', 'yet_to_join', false],
  ['terminated', '2026-03-05', 'terminated', false],
] as const)('on 4 March a child in the state %s with the first day %s is %s', (state, start_date, standing, isOpen) => {
  expect(standingOf({ state, start_date }, '2026-03-04')).toBe(standing)
  expect(isExpected({ state, start_date }, '2026-03-04')).toBe(isOpen)
})

const deeds = { onChangeRooms: () => {}, onChangeState: () => {}, mayTerminate: true }
const all = () => true

test.each([
  [StudentStatus.ACTIVE, all, ['LABEL_CHANGE_CLASSROOM', 'LABEL_ARCHIVE', 'LABEL_TERMINATE']],
  [StudentStatus.TERMINATE, all, ['LABEL_CHANGE_CLASSROOM', 'LABEL_ACTIVATE']],
  [StudentStatus.ACTIVE, ([action]: string[]) => action === 'school.student.archive', ['LABEL_ARCHIVE']],
  [StudentStatus.ARCHIVE, () => false, []],
])('of a child in the state %s everybody is offered what is theirs (%#)', (state, may, names) => {
  expect(listStudentActions(state, may, deeds).map(({ name }) => name)).toEqual(names)
})
