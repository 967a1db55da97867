import { leadFormActions as actions, emptyDraft, leadFormSlice } from '@/core/store/leadFormSlice'
import { gradeChildren, gradeParents, gradePickups } from './leadFormStatus'

const after = (...steps: Parameters<typeof leadFormSlice.reducer>[1][]) =>
  steps.reduce((draft, step) => leadFormSlice.reducer(draft, step), emptyDraft('draft'))

const add = actions.addNewChild({ creation_id: 'ida' })
const plan = (option_id: string, selected_days: string[]) =>
  actions.updateStudentPlan({ studentIndex: 0, planType: 'mornings', plan: { option_id, selected_days } })

test.each([
  ['empty', []],
  ['incomplete', [add]],
  ['incomplete', [add, plan('four', [])]],
  ['complete', [add, plan('four', ['Monday'])]],
  ['incomplete', [add, plan('four', ['Monday']), add]],
] as const)('children are %s', (status, steps) => {
  expect(gradeChildren(after(...steps).applicants_attributes)).toBe(status)
})

const address = { country: 'Switzerland', city: 'Thalwil', zip_code: '8800', street_no: '12', street: 'Lindenweg' }
const saved = [actions.updateAddress(address), actions.updateInvoiceEmailIndex(0)]

test.each([
  ['empty', []],
  ['incomplete', [actions.updateInvoiceEmailIndex(0)]],
  ['incomplete', [actions.updateAddress(address)]],
  ['incomplete', [actions.updateAddress({ ...address, city: '' }), actions.updateInvoiceEmailIndex(0)]],
  ['complete', saved],
  // The second parent is blank by then, and has no address any more.
  ['incomplete', [...saved, actions.updateParentMaritalStatus('single')]],
  ['incomplete', [...saved, actions.upsertLeadForm({ parents: [] })]],
] as const)('parents are %s', (status, steps) => {
  const { parents, invoice_email_index } = after(...steps)
  expect(gradeParents(parents, invoice_email_index)).toBe(status)
})

const elsbeth = { first_name: 'Elsbeth', last_name: 'Brunner', phone: '+41444567890', relation: 'Extended Family' }
const photo = { url: 'photo.jpg', blob: 'photo' }

test.each([
  ['empty', []],
  ['incomplete', [{ first_name: '', last_name: '' }]],
  ['incomplete', [{ ...elsbeth, avatar: photo }]],
  ['complete', [{ ...elsbeth, email: 'elsbeth@a.ch' }]],
] as const)('pickup persons are %s', (status, people) => {
  expect(gradePickups(people.map(basic_profile => ({ basic_profile })))).toBe(status)
})
