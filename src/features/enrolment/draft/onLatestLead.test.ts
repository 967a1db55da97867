import type { LeadParent, StoredLead } from '@/core/api/leads'
import { onLatestLead, withPayer } from './onLatestLead'

const parent = (email: string, workplace = ''): LeadParent => ({
  basic_profile: { first_name: '', last_name: '', email, workplace, primary: false, addresses: [] },
})
const lead = (payer: string, parents = [parent('mara'), parent('tobias')]): StoredLead => withPayer(parents, payer)
const atWork = [parent('mara', 'Bakery'), parent('tobias')]

test.each<[string, { own: StoredLead; latest: StoredLead; payer: string }]>([
  ['the office has chosen', { own: lead('mara', atWork), latest: lead('tobias'), payer: 'tobias' }],
  ['the family has chosen', { own: lead('tobias'), latest: lead('mara', atWork), payer: 'tobias' }],
  [
    'the office has chosen, while the family has corrected an address',
    { own: lead('mara2', [parent('mara2'), parent('tobias')]), latest: lead('tobias'), payer: 'tobias' },
  ],
  [
    'the family has chosen, while the office has corrected that address',
    { own: lead('tobias'), latest: lead('mara', [parent('mara'), parent('tobias2')]), payer: 'tobias2' },
  ],
  [
    'the office has chosen somebody whom the family has taken out',
    { own: lead('mara', [parent('mara')]), latest: lead('tobias'), payer: 'mara' },
  ],
])('one parent gets the invoices: %s', (_, { own, latest, payer }) => {
  // This device had it before it knew who would be marked.
  const before = { ...lead('mara'), parents: [parent('mara'), parent('tobias'), parent('')] }
  const { invoice_email, parents = [] } = onLatestLead(own, before, latest)
  expect(invoice_email).toBe(payer)
  expect(parents.filter(({ basic_profile }) => basic_profile.primary)).toMatchObject([
    { basic_profile: { email: payer } },
  ])
})
