/*
 * Pins the rules for asking for another plan, for a birthday that is near and for the next stage,
 * all against one fixed day. Each request case runs through describeRequest, and its result goes
 * straight into canAdjust, as it does in the plan view.
 */
import type { PlanChangeRequest } from '@/core/api/carePlans'
import type { AgeGroup } from '@/core/api/children'
import { canAdjust, describeRequest, getAgeGroupFromDob, hasBirthdaySoon } from './planRules'

/**
 * Two months on from here is February of the next year, so the cases also cross the turn of the
 * year.
 */
const today = '2026-12-17'
const request = (request_date: string, more: Partial<PlanChangeRequest> = {}) =>
  ({ _id: request_date, request_date, status: 'pending', ...more }) as PlanChangeRequest
const thisMonth = request('2026-12-02')
const child = { hasStarted: true, isTransition: false }

// After the requests come the expected isShown and isThisMonths, then whether a change is allowed
// from the present view and from the requested one. The row already in force allows neither: it is
// no longer shown, but its approval uses up this month.
test.each<[string, PlanChangeRequest[], shown: boolean, ofThisMonth: boolean, current: boolean, requested: boolean]>([
  ['none', [], false, false, true, false],
  ['of this month', [thisMonth], true, true, false, true],
  ['of an earlier month', [request('2026-11-30')], false, false, true, false],
  ['approved, not yet in force', [{ ...thisMonth, status: 'approved' }], true, true, false, true],
  ['in force since this month', [{ ...thisMonth, status: 'approved', applied: true }], false, false, false, false],
  ['a downgrade of next month', [request('2027-01-01', { type: 'downgrade' })], true, false, false, true],
  ['another plan of next month', [request('2027-01-01')], true, false, false, false],
  ['one behind a rejected one', [request('2026-12-09', { status: 'rejected' }), thisMonth], true, true, false, true],
])('a request for another plan: %s', (_, requests, isShown, isThisMonths, current, requested) => {
  const state = describeRequest(requests, today)
  // A partial match, since the state also carries the request and further flags.
  expect(state).toMatchObject({ isShown, isThisMonths })
  expect(canAdjust({ ...child, ...state, view: 'current' })).toBe(current)
  expect(canAdjust({ ...child, ...state, view: 'requested' })).toBe(requested)
  // A new stage opens the way in every row, but the next line shows that care which has not begun
  // outweighs even that.
  expect(canAdjust({ ...child, ...state, view: 'current', isTransition: true })).toBe(true)
  expect(canAdjust({ ...state, view: 'requested', isTransition: true, hasStarted: false })).toBe(false)
})

// The window ends on 2027-02-28, and both ends are left out. Born on 27 February, the child has
// its next birthday on 2027-02-27, just inside; 16 December has passed and moves on to 2027-12-16.
test.each([
  ['2022-12-17', false],
  ['2022-12-18', true],
  ['2022-02-27', true],
  ['2022-02-28', false],
  ['2022-12-16', false],
])('a birthday within two months of 17 December: %s', (dob, isSoon) => expect(hasBirthdaySoon(dob, today)).toBe(isSoon))

test('the next stage is that at the end of the month after next', () => {
  // A stage includes its first day and excludes its last, so an age of 1095 belongs to 'primary'
  // alone.
  const stages = [
    { name: 'toddler', from: 548, to: 1095 },
    { name: 'primary', from: 1095, to: 2190 },
  ] as AgeGroup[]
  // On 28 February 2027 the first is 1095 days old, the second a day younger.
  expect(getAgeGroupFromDob(stages, '2024-02-29', today)?.name).toBe('primary')
  expect(getAgeGroupFromDob(stages, '2024-03-01', today)?.name).toBe('toddler')
  // At 364 days the child is younger than the first stage, so no stage is found.
  expect(getAgeGroupFromDob(stages, '2026-03-01', today)).toBeUndefined()
})
