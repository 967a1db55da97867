import { leadFormActions as actions, emptyDraft, leadFormSlice } from '@/core/store/leadFormSlice'
import { openAddressStep } from './addressStep'

const after = (...steps: Parameters<typeof leadFormSlice.reducer>[1][]) =>
  steps.reduce((draft, step) => leadFormSlice.reducer(draft, step), emptyDraft('draft'))

const parent = (parentIndex: number, email: string) =>
  actions.updateParentProfileAtIndex({
    parentIndex,
    parentProfile: { ...emptyDraft('').parents[0]!.basic_profile, email },
  })
const mara = parent(0, 'mara@a.ch')
const tobias = parent(1, 'tobias@a.ch')
const payer = actions.updateInvoiceEmailIndex

test.each([
  ['the only e-mail', [mara], 'mara@a.ch'],
  ['nobody’s, of two', [mara, tobias], ''],
  ['the one that was chosen', [mara, tobias, payer(1)], 'tobias@a.ch'],
  ['nobody’s without a payer', [mara, tobias, payer(-1)], ''],
  ['the one that is left', [mara, tobias, payer(1), parent(1, '')], 'mara@a.ch'],
])('the invoices begin with %s', (_, steps, email) => {
  expect(openAddressStep(after(...steps)).invoice_email).toBe(email)
})

test('the word that all is true is given anew each time', () => {
  const saved = { city: 'Horgen', country: 'Austria', toc_accepted: true }
  expect(openAddressStep(after(actions.updateAddress(saved)))).toMatchObject({ ...saved, toc_accepted: false })
})
