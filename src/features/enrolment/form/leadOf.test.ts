import type { LeadParent } from '@/core/api/leads'
import { emptyDraft } from '@/core/store/leadFormSlice'
import { leadOf } from './leadOf'

const draft = emptyDraft('draft')
const named = (email: string): LeadParent => ({ basic_profile: { ...draft.parents[0]!.basic_profile, email } })
const [mara, tobias, blank] = [named('mara@a.ch'), named('tobias@a.ch'), named('')]

test.each([
  [[mara, tobias], 1, [false, true]],
  [[mara, tobias], undefined, [true, false]],
  [[mara, tobias], -1, [false, true]],
  [[mara, blank], 0, [true]],
])('of the parents the school gets those with an address, and who of them pays', (parents, index, primary) => {
  const lead = leadOf({ ...draft, parents, invoice_email_index: index })
  expect(lead.parents!.map(({ basic_profile }) => basic_profile.primary)).toEqual(primary)
  expect(lead.invoice_email).toBe(lead.parents!.find(({ basic_profile }) => basic_profile.primary)!.basic_profile.email)
  expect(lead).toMatchObject({ creation_id: 'draft', applicants_attributes: [] })
  expect(lead).not.toHaveProperty('invoice_email_index')
})
