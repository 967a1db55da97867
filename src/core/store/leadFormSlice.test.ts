import type { StoredLead } from '../api/leads'
import { StudentStage } from '../enums/students'
import { UserMaritalStatus } from '../enums/users'
import {
  leadFormActions as actions,
  emptyDraft,
  hasUnsent,
  isUnsaved,
  type LeadFormDraft,
  leadFormSlice,
  nextLead,
} from './leadFormSlice'

type Action = Parameters<typeof leadFormSlice.reducer>[1]
const after = (steps: Action[], draft: LeadFormDraft = emptyDraft('draft')) =>
  steps.reduce((state, step) => leadFormSlice.reducer(state, step), draft)

const parent = (parentIndex: number, email: string) =>
  actions.updateParentProfileAtIndex({
    parentIndex,
    parentProfile: {
      first_name: 'Mara',
      last_name: 'Brunner',
      email,
      primary: false,
      addresses: [{ city: 'Thalwil' }],
    },
  })
const emails = ({ parents }: LeadFormDraft) => parents.map(({ basic_profile }) => basic_profile.email)

const mornings = actions.updateStudentPlan({
  studentIndex: 0,
  planType: 'mornings',
  plan: { option_id: 'four', selected_days: ['Monday', 'Tuesday'] },
})
const afternoons = (selected_days: string[]) =>
  actions.updateStudentPlan({
    studentIndex: 0,
    planType: 'afternoons',
    plan: { option_id: selected_days.length > 0 ? 'two' : '', selected_days },
  })
const evenings = { option_id: 'late', selected_days: ['Monday'] }
const extras = [
  actions.updateStudentExtendedCarePlan({ studentIndex: 0, planType: 'evenings', plans: { evenings } }),
  actions.updateStudentSpecialCarePlan({ studentIndex: 0, plans: { option_ids: ['friday'] } }),
]
const whole = [actions.addNewChild({ creation_id: 'ida' }), mornings, afternoons(['Monday', 'Tuesday']), ...extras]
const all = ['mornings', 'afternoons', 'extended_care', 'special_days']

test.each<[string, Action, string[]]>([
  ['other mornings', mornings, ['mornings']],
  ['other afternoons', afternoons(['Monday']), ['mornings', 'afternoons']],
  ['the same afternoons, in whatever order', afternoons(['Tuesday', 'Monday']), all],
  [
    'other days',
    actions.sliceSelectedPlanDaysForStudent({ index: 0, plan: 'mornings', sliceFromDay: 'Tuesday', maxDays: 4 }),
    ['mornings'],
  ],
  ['no afternoons', actions.resetStudentPlan({ studentIndex: 0, key: 'afternoons' }), ['mornings', 'special_days']],
  ['no mornings', actions.resetStudentPlan({ studentIndex: 0, key: 'mornings' }), []],
])('%s leave what doesn’t depend on them', (_, step, left) => {
  const { plan_id: __, ...plans } = after([...whole, step]).applicants_attributes[0]!.preferred_plans
  const isChosen = (part: object | undefined) =>
    Object.values(part ?? {}).some(value => (Array.isArray(value) || typeof value === 'string' ? value.length : value))
  expect(Object.keys(plans).filter(part => isChosen(plans[part as 'mornings']))).toEqual(left)
})

test.each([
  ['Thursday', 3, undefined, ['Thursday', 'Friday']],
  ['Wednesday', 5, ['Thursday'], ['Wednesday', 'Friday']],
])('from %s on, %i days are chosen without those that are forbidden', (sliceFromDay, maxDays, disallowedDays, days) => {
  const slice = { index: 0, plan: 'mornings', sliceFromDay, maxDays, disallowedDays } as const
  const draft = after([...whole, actions.sliceSelectedPlanDaysForStudent(slice)])
  expect(draft.applicants_attributes[0]!.preferred_plans.mornings.selected_days).toEqual(days)
})

const family = [
  parent(0, 'mara@a.ch'),
  parent(1, 'tobias@a.ch'),
  actions.addNewChild({ creation_id: 'ida' }),
  actions.upsertStudentProfileAtIndex({
    index: 0,
    profile: {
      ...after([actions.addNewChild({ creation_id: 'ida' })]).applicants_attributes[0]!.basic_profile,
      custody_emails: ['mara@a.ch', 'tobias@a.ch'],
    },
  }),
  actions.updateInvoiceEmailIndex(1),
]

test.each<[string, Action, { emails: string[]; custody: string[]; payer?: number }]>([
  [
    'a name is corrected',
    parent(1, 'tobias@a.ch'),
    { emails: ['mara@a.ch', 'tobias@a.ch'], custody: ['mara@a.ch', 'tobias@a.ch'], payer: 1 },
  ],
  [
    'an e-mail changes',
    parent(0, 'new@a.ch'),
    { emails: ['new@a.ch', 'tobias@a.ch'], custody: ['new@a.ch', 'tobias@a.ch'] },
  ],
  [
    'the second parent goes',
    actions.removeParentProfileAtIndex({ parentIndex: 1 }),
    { emails: ['mara@a.ch', ''], custody: ['mara@a.ch'] },
  ],
  [
    'the first parent is alone',
    actions.updateParentMaritalStatus(UserMaritalStatus.WIDOWED),
    { emails: ['mara@a.ch', ''], custody: ['mara@a.ch'] },
  ],
  [
    'the parents are divorced',
    actions.updateParentMaritalStatus(UserMaritalStatus.DIVORCED),
    { emails: ['mara@a.ch', 'tobias@a.ch'], custody: ['mara@a.ch', 'tobias@a.ch'], payer: 1 },
  ],
])('who pays and who has custody follow when %s', (_, step, { custody, payer, ...expected }) => {
  const draft = after([...family, step])
  expect(emails(draft)).toEqual(expected.emails)
  expect(draft.applicants_attributes[0]!.basic_profile.custody_emails).toEqual(custody)
  expect(draft.invoice_email_index).toBe(payer)
})

test('a second parent comes back to the draft of one, and shares the marital status of the first', () => {
  const steps = [actions.updateParentMaritalStatus(UserMaritalStatus.DIVORCED), parent(1, 'tobias@a.ch')]
  expect(after(steps).parents[1]!.basic_profile.marital_status).toBe('divorced')
  expect(emails(after([parent(1, 'tobias@a.ch')], { ...emptyDraft('draft'), parents: [] }))).toEqual([
    '',
    'tobias@a.ch',
  ])
})

const stored: StoredLead = {
  _id: 'lead',
  parents: after(family).parents,
  invoice_email: 'tobias@a.ch',
  tour_completion_notes: 'Likes the garden',
}
test('a loaded lead takes the place of everything, and is another draft', () => {
  const before = after([...whole, actions.upsertLeadForm({ discount_code: 'OAK', discount_type: 50 })])
  const draft = after([actions.updateLeadForm(stored)], {
    ...before,
    status: 'archived',
    tour_completion_notes: 'Late',
  })
  expect(draft).toEqual({
    ...stored,
    creation_id: expect.stringMatching(/^[\da-f]{12}$/),
    authorized_pickups: [],
    applicants_attributes: [],
    invoice_email_index: 1,
    at_school: expect.any(String),
  })
  expect(after([actions.updateLeadForm(stored)], draft).creation_id).toBe(draft.creation_id)
  expect(after([actions.updateLeadForm({ ...stored, invoice_email: 'x' })]).invoice_email_index).toBe(0)

  const fresh = after([actions.reset()], draft)
  expect(fresh).toEqual(emptyDraft(fresh.creation_id))
  expect(fresh.creation_id).not.toBe(draft.creation_id)
})

test('a draft knows what the school doesn’t have yet', () => {
  const sent = after([...whole, parent(0, 'mara@a.ch'), parent(1, 'tobias@a.ch')])
  const fill = actions.upsertLeadForm({ parents: after(family).parents })
  const cases: [Action[], boolean][] = [
    [[], false],
    [[fill], false],
    [[mornings], true],
    [[mornings, fill], true],
    [[actions.upsertLeadForm({ discount_code: 'OAK', discount_type: 50 })], true],
    [[actions.updateInvoiceEmailIndex(0)], false],
    [[actions.updateInvoiceEmailIndex(1)], true],
  ]
  expect(hasUnsent(sent)).toBe(true)
  for (const [steps, expected] of cases)
    expect(hasUnsent(after([actions.leadSent({ _id: 'lead', sent }), ...steps], sent))).toBe(expected)
})

test('what is entered while the next child’s own lead is on its way stays, and is still to be sent', () => {
  const add = (creation_id: string) => actions.addNewChild({ creation_id })
  const paid = after([actions.updateLeadForm({ ...stored, _id: 'paid' })])
  const sent = nextLead(after([add('nils')], paid))
  const answer = actions.nextLeadSent({ paid: 'paid', _id: 'next', sent })
  const childrenOf = (draft: LeadFormDraft) => draft.applicants_attributes.map(({ creation_id }) => creation_id)

  const done = after([add('nils'), answer], paid)
  expect([done._id, done.creation_id, childrenOf(done), hasUnsent(done)]).toEqual(['next', 'nils', ['nils'], false])
  const more = after([add('nils'), add('ole'), answer], paid)
  expect([childrenOf(more), hasUnsent(more)]).toEqual([['nils', 'ole'], true])
  // The answer got lost, and its first child is taken out: it is still the same lead.
  const lost = after([add('nils'), actions.upsertLeadForm({ next_id: sent.creation_id }), add('ole')], paid)
  const left = nextLead(after([actions.removeChildAtIndex(lost.applicants_attributes.length - 2)], lost))
  expect([left.creation_id, childrenOf(left)]).toEqual(['nils', ['ole']])
  // The school has said no: whoever is left without that child is another lead.
  const denied = after([actions.nextLeadDenied('nils')], lost)
  expect(nextLead(after([actions.removeChildAtIndex(denied.applicants_attributes.length - 2)], denied))).toMatchObject({
    creation_id: 'ole',
  })
  // By now, somebody else may be here.
  expect(after([answer])).toEqual(after([]))
})

test('what is typed beside a draft would be lost with it, and goes with it alone', () => {
  const type = (text?: string, creation_id = 'draft') => actions.keepTyped({ creation_id, form: 'parent', text })
  const known = { ...emptyDraft('draft'), _id: 'lead' }
  const read = (_id: string) => actions.updateLeadForm({ ...stored, _id })
  expect(isUnsaved(after([]))).toBe(false)
  expect(isUnsaved(after([actions.upsertLeadForm({ parents: after(family).parents })]))).toBe(false)
  const cases: [Action[], boolean][] = [
    [[type('Ida')], true],
    [[type('Ida'), type()], false],
    [[type('Ida', 'that of the last person')], false],
    [[type('Ida'), read('lead')], true],
    [[type('Ida'), read('other')], false],
    [[type('Ida'), actions.reset()], false],
  ]
  for (const [steps, expected] of cases) expect(isUnsaved(after(steps, known))).toBe(expected)
})

test('a merge takes what has a value, and of the index also 0 and -1', () => {
  const before = { ...emptyDraft('draft'), discount_type: 50, invoice_email: 'a@a.ch', invoice_email_index: 1 }
  const merge = (part: Partial<LeadFormDraft>) => after([actions.upsertLeadForm(part)], before)
  expect(merge({ discount_type: 0, invoice_email: '', status: 'archived' })).toEqual(before)
  expect(merge({ invoice_email_index: 0, parents: [] })).toMatchObject({
    ...before,
    invoice_email_index: 0,
    parents: [],
  })
  expect(merge({ invoice_email_index: -1 }).invoice_email_index).toBe(-1)
})

test('a visit of the school fills in the first parent, unless somebody stands there already', () => {
  const suppliant = { first_name: 'Lea', last_name: 'Hofer', phone: '+41791112233' }
  const visit = actions.updateLeadWithTourData({
    _id: 't',
    email: 'lea@a.ch',
    suppliant,
    completion_notes: 'Two siblings',
  })
  const draft = after([visit])
  expect(draft.tour_completion_notes).toBe('Two siblings')
  expect(draft.parents[0]!.basic_profile).toMatchObject({ ...suppliant, email: 'lea@a.ch', marital_status: 'married' })
  expect(emails(after([parent(0, 'corrected@a.ch'), visit]))).toEqual(['corrected@a.ch', ''])
  expect(emails(after([actions.updateLeadWithTourData({ _id: 't', email: 'lea@a.ch' })]))).toEqual(['lea@a.ch', ''])
})

test('a position without an entry changes nothing', () => {
  const draft = after([actions.addNewChild({ creation_id: 'ida' })])
  const { basic_profile: profile } = draft.applicants_attributes[0]!
  const steps = [
    actions.upsertStudentProfileAtIndex({ index: 1, profile }),
    actions.upsertStudentHealthProfilesAtIndex({ index: 1, health_profiles: [] }),
    actions.updateStudentPlanId({ studentIndex: 1, planId: 'plan' }),
    actions.updateStudentStage({ studentIndex: 1, stage: StudentStage.TODDLER }),
    actions.updatePickerProfileAtIndex({ pickerIndex: 0, pickerProfile: profile }),
    actions.removeParentProfileAtIndex({ parentIndex: 2 }),
    actions.removeChildAtIndex(-1),
    actions.removePickerAtIndex(3),
  ]
  expect(after(steps, draft)).toEqual(draft)
})
