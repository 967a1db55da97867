import type { LeadChildProfile, LeadParent } from '@/core/api/leads'
import { emptyDraft, leadFormActions, leadFormSlice } from '@/core/store/leadFormSlice'
import { findChildIndex, firstStart, leftProfile, startingProfile } from './childProfile'

const { addNewChild } = leadFormActions
const draft = leadFormSlice.reducer(emptyDraft('draft'), addNewChild({ creation_id: 'ida' }))
const blank = draft.applicants_attributes[0]!.basic_profile
const parentsWith = (...emails: string[]) =>
  draft.parents.map(({ basic_profile }, i) => ({ basic_profile: { ...basic_profile, email: emails[i] ?? '' } }))

test.each<[string, Partial<LeadChildProfile>, string[], string[]]>([
  ['the only parent with an address', {}, ['', 'tobias@a.ch'], ['tobias@a.ch']],
  ['nobody of two', {}, ['mara@a.ch', 'tobias@a.ch'], []],
  ['whoever was chosen', { custody_emails: ['mara@a.ch'] }, ['', 'tobias@a.ch'], ['mara@a.ch']],
])('at first %s has custody', (_, profile, emails, custody) => {
  const start = startingProfile({ ...blank, ...profile }, parentsWith(...emails))
  expect([start.custody_emails, start.addresses]).toEqual([custody, [{ country: 'Switzerland' }]])
})

test('a child lives where its parents do, until it is said otherwise', () => {
  const home = { street: 'Rue du Lac', street_no: '1', city: 'Evian', zip_code: '74500', country: 'France' }
  const [first] = parentsWith('mara@a.ch') as [LeadParent]
  const family = [{ basic_profile: { ...first.basic_profile, addresses: [{ ...home, toc_accepted: true }] } }]
  const other = { ...home, street: 'Lindenweg' }
  expect(startingProfile(blank, family).addresses).toEqual([home])
  expect(startingProfile({ ...blank, addresses: [other] }, family).addresses).toEqual([other])
})

test.each([
  ['2024-05-01', '2026-03-24'],
  ['2026-04-09', '2026-04-23'],
])('a child of %s can start on %s', (dob, start) => {
  expect(firstStart(dob, '2026-03-10')).toBe(start)
})

test('whoever gives up leaves what they have entered, and empties nothing but the languages', () => {
  const home = { street: 'Lindenweg', street_no: '12', city: 'Thalwil', zip_code: '8800', country: 'Switzerland' }
  const before: LeadChildProfile = {
    ...blank,
    first_name: 'Ida',
    last_name: 'Frei',
    languages: ['German'],
    custody_emails: ['mara@a.ch'],
    addresses: [home],
  }
  const entered: LeadChildProfile = {
    ...before,
    first_name: '',
    last_name: 'Brunner',
    languages: [],
    custody_emails: [],
    addresses: [{ ...home, street: '', street_no: '14' }],
  }
  expect(leftProfile(entered, before)).toEqual({
    ...before,
    last_name: 'Brunner',
    languages: [],
    addresses: [{ ...home, street_no: '14' }],
  })
})

test('a child is found where it stands by now, if it is still there', () => {
  const ida = draft.applicants_attributes[0]!
  const stored = { ...ida, _id: '1', creation_id: undefined }
  expect([
    findChildIndex(ida, [stored, ida]),
    findChildIndex(stored, [ida, stored]),
    findChildIndex(ida, [stored]),
  ]).toEqual([1, 1, -1])
})
