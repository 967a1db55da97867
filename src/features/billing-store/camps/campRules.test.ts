import { CampStatus } from '@/core/enums/store'
import { campCosts, participationLook, registrationFor, registrationNotice } from './campRules'

test('staff register children two days longer than parents do', () => {
  const of = (by: 'parents' | 'staff') => Object.values(CampStatus).map(status => registrationFor(status, by))
  expect(of('parents')).toEqual(['open', 'late', 'closed', 'closed', 'closed'])
  expect(of('staff')).toEqual(['open', 'late', 'late', 'closed', 'closed'])
})

test.each([
  [{ registered: true }, 'started', 'LABEL_PENDING'],
  [{ registered: true, payment_status: 'paid' }, 'completed', 'LABEL_REGISTERED'],
  [{ registered: false }, 'completed', 'LABEL_EXPIRED'],
  [undefined, 'upcoming_soon', 'LABEL_CLOSED'],
  [undefined, 'upcoming_week', 'LABEL_REGISTER'],
] as const)('a child with the participation %j finds a camp that is %s as %s', (details, status, text) => {
  expect(participationLook(details, status).text).toBe(text)
})

test('the day to register by is a week before the first day, in whatever order the days come', () => {
  expect(registrationNotice(['2091-07-17', '2091-07-15'])).toBe('Register before 8th Jul, 2091 to avoid late fee')
  expect(registrationNotice([])).toBeUndefined()
})

const camp = { cost: 300, meal_cost: 50, total_cost: 350, late_registration_fine: 45 }
test.each([
  [camp, { meal: false, lateFee: false }, { camp: 300, meal: 0, lateFee: 0, total: 300 }],
  [camp, { meal: true, lateFee: true }, { camp: 300, meal: 50, lateFee: 45, total: 395 }],
  [{ cost: 300 }, { meal: true, lateFee: true }, { camp: 300, meal: 0, lateFee: 0, total: 300 }],
  [undefined, { meal: true, lateFee: true }, { camp: 0, meal: 0, lateFee: 0, total: 0 }],
])('a place in %j with %j costs %j', (camp, chosen, costs) => {
  expect(campCosts(camp, chosen)).toEqual(costs)
})
