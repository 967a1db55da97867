import { getStudentLeadPaidAmount } from './leadRecords'

test.each([
  ['its enrolment', 'paid', 500, 'paid', 500],
  ['nothing for it, though its place', 'unpaid', 500, 'paid', 300],
  ['nothing at all', 'unpaid', 500, 'unpaid', undefined],
  ['an enrolment that was free', 'paid', 0, 'paid', 0],
] as const)('a family has paid %s', (_, enrollment_payment, enrollment_fees, lead_submission_payment, paid) => {
  const lead = { lead_submission_payment, lead_submission_fee: 300 }
  expect(getStudentLeadPaidAmount(lead, { enrollment_payment, enrollment_fees })).toBe(paid)
})
