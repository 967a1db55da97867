import { emptyDraft, leadFormActions, leadFormSlice } from '@/core/store/leadFormSlice'
import { formAt, type Known, type Shown } from './formAt'

const change = (draft: Known['draft'], ...actions: Parameters<typeof leadFormSlice.reducer>[1][]) =>
  actions.reduce(leadFormSlice.reducer, draft)

const empty = emptyDraft('draft')
const child = leadFormActions.addNewChild({ creation_id: 'child' })
const typed = leadFormActions.keepTyped({ creation_id: 'draft', form: 'parent', text: 'Mara' })
const begun = change(empty, child)
const sent = change(begun, leadFormActions.leadSent({ _id: 'own', sent: begun }))
const corrected = change(sent, child)
const lead = { _id: 'other' }
const parents = [{ basic_profile: { first_name: 'Mara', last_name: '', email: 'mara', primary: true, addresses: [] } }]
const sibling = {
  leadId: 'other',
  lead: { ...lead, parents },
  draft: change(empty, leadFormActions.updateLeadForm({ _id: 'own', parents })),
}

/** A family’s page with an empty draft and a plain address, but for what a case names. */
const shownAt = (known: Partial<Known>) =>
  formAt({ leadId: '', isNew: false, isLeft: false, isStrange: false, isStaff: false, draft: empty, ...known })

test.each<[string, Partial<Known>, Shown]>([
  ['an empty form', {}, 'page'],
  ['a begun one', { draft: begun }, 'page'],
  ['one that may be another family’s', { draft: begun, isStrange: true }, 'go on or begin anew?'],
  ['a page that somebody else had open', { draft: begun, isLeft: true, isStrange: true }, 'left by another'],

  ['a new form', { isNew: true }, 'begin anew'],
  ['a new form in place of a sent one', { isNew: true, draft: sent }, 'begin anew'],
  ['a new form in place of a begun one', { isNew: true, draft: begun }, 'go on or begin anew?'],
  ['… and of one that is only typed yet', { isNew: true, draft: change(empty, typed) }, 'go on or begin anew?'],

  ['a sent draft without its lead in the address', { draft: sent }, 'ask whether it is paid'],
  ['… not paid yet', { draft: sent, isPaid: false }, 'name the lead of the draft'],
  ['… paid', { draft: sent, isPaid: true }, 'begin anew'],
  ['… with corrections, even if it is paid', { draft: corrected, isPaid: true }, 'name the lead of the draft'],
  ['… that has just been sent from this page', { draft: sent, opened: '' }, 'page'],

  ['the lead of the draft', { leadId: 'own', draft: corrected }, 'page'],
  ['… as the school has it', { leadId: 'own', draft: sent, isNew: true }, 'ask for the lead'],
  ['… in place of corrections', { leadId: 'own', draft: corrected, isNew: true, lead }, 'go on or open the other one?'],
  ['a lead that was sent here and has left the draft', { leadId: 'own', opened: 'own' }, 'page'],

  ['another lead', { leadId: 'other', draft: begun }, 'ask for the lead'],
  ['… that takes nothing away', { leadId: 'other', draft: sent, lead }, 'take over the lead'],
  ['… of the same family, which may still have to pay for this one', sibling, 'ask whether it is paid'],
  ['… and has', { ...sibling, isPaid: true }, 'take over the lead'],
  ['… and hasn’t', { ...sibling, isPaid: false }, 'go on or open the other one?'],
  ['… of the same family, at the office', { ...sibling, isStaff: true }, 'take over the lead'],
  ['… in place of a begun draft', { leadId: 'other', draft: begun, lead }, 'go on or open the other one?'],
  ['… at the office', { leadId: 'other', draft: begun, lead, isStaff: true }, 'go on or open the other one?'],
])('%s', (_, known, shown) => expect(shownAt(known)).toBe(shown))
