import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { ChosenOption, PlanAdditions, PreferredPlans } from '../api/carePlans'
import type { HealthProfile } from '../api/children'
import type { LeadChild, LeadChildProfile, LeadParent, LeadPickup, LeadRecord, StoredLead } from '../api/leads'
import { readAnswer } from '../api/readAnswer'
import type { Address } from '../api/tenant'
import type { Tour } from '../api/tours'
import { StudentStage } from '../enums/students'
import { UserMaritalStatus } from '../enums/users'
import { daysOfWeek } from '../utils/daysOfWeek'
import { isSameChoice } from '../utils/isSameChoice'
import { randomId } from '../utils/randomId'

/** The one enrolment request that somebody is filling in on this device. */
export type LeadFormDraft = LeadRecord & {
  /** Tells this draft from every other, here and at the school: sent twice, it is still one lead. */
  creation_id: string
  /** The place in `parents` of who pays; absent until somebody has chosen. */
  invoice_email_index?: number
  /** The school has known its parents and pickup persons before: only its children are missing. */
  is_known?: boolean
  /** What the school has of it, as text. */
  at_school?: string
  /** The `creation_id` of the family's next registration, while nobody knows whether the school has got that. */
  next_id?: string
  /** What was typed on its pages and isn't part of it yet, as text, by the names of their forms. */
  typed?: Record<string, string>
}

/** The e-mail of the parent who gets the invoices: the first one, until somebody has chosen. */
export const payerOf = ({ parents, invoice_email_index = 0 }: LeadFormDraft) =>
  parents.at(invoice_email_index)?.basic_profile.email ?? ''

const textOf = (draft: LeadFormDraft) => {
  const { parents, authorized_pickups, applicants_attributes, discount_code } = draft
  return JSON.stringify([parents, authorized_pickups, applicants_attributes, discount_code, payerOf(draft)])
}

/** The family as the school had it when the draft was last sent or read. */
export function familyAtSchool({ at_school = '[]' }: LeadFormDraft) {
  const [parents, authorized_pickups, applicants_attributes, , invoice_email] = JSON.parse(at_school)
  return { parents, authorized_pickups, applicants_attributes, invoice_email } as Partial<LeadRecord>
}

/** The draft as one that the school has. */
const asSent = (draft: LeadFormDraft): LeadFormDraft => ({ ...draft, at_school: textOf(draft) })

/** Whether something has been changed since the school got it. */
export const hasUnsent = (draft: LeadFormDraft) => (draft.at_school ?? nothing) !== textOf(draft)

/** Whether something would be lost with it, be it only typed yet. */
export const isUnsaved = (draft: LeadFormDraft) => draft.typed !== undefined || hasUnsent(draft)

/** The children, by whether the school has heard of them. */
export function splitChildren(draft: LeadFormDraft) {
  const { applicants_attributes: children } = draft
  const { applicants_attributes: sent = [] } = draft.at_school ? familyAtSchool(draft) : draft
  const isKnown = ({ _id, creation_id }: LeadChild) =>
    sent.some(child => (_id ? child._id === _id : child.creation_id === creation_id))
  return { known: children.filter(isKnown), added: children.filter(child => !isKnown(child)) }
}

/** The draft without the children of whom the school hasn't heard. */
const knownOf = (draft: LeadFormDraft) => ({ ...draft, applicants_attributes: splitChildren(draft).known })

/** Whether what the school has was changed since. */
export const hasCorrections = (draft: LeadFormDraft) => hasUnsent(knownOf(draft))

/** The next registration of a family whose places are paid, for the children of whom the school hasn't heard. */
export function nextLead(draft: LeadFormDraft): LeadFormDraft {
  const { _id, status, tour_completion_notes, at_school, next_id, ...family } = draft
  const { added } = splitChildren(draft)
  // It is named after its first child: sent from two windows, it is still one lead.
  return { ...family, creation_id: next_id ?? added[0]?.creation_id ?? '', applicants_attributes: added }
}

/** Whether it tells anything of a family. */
export const isBegun = (draft: LeadFormDraft) =>
  draft._id !== undefined || draft.typed !== undefined || textOf(draft) !== nothing

export const emptyParent = (): LeadParent => ({
  basic_profile: {
    first_name: '',
    last_name: '',
    email: '',
    phone: '',
    relation: '',
    workplace: '',
    sex: '',
    marital_status: UserMaritalStatus.MARRIED,
    primary: false,
    addresses: [{ street: '', street_no: '', city: '', country: '', zip_code: '' }],
  },
})

const noOption = (): ChosenOption => ({ option_id: '', selected_days: [] })

const emptyChild = (creation_id: string): LeadChild => ({
  creation_id,
  basic_profile: {
    first_name: '',
    last_name: '',
    dob: '',
    start_date: '',
    gender: '',
    languages: [],
    stage: StudentStage.NIDO,
    custody_emails: [],
    meal_subscription: '',
    addresses: [],
  },
  health_profiles: [],
  preferred_plans: { plan_id: '', mornings: noOption() },
})

export const emptyDraft = (creation_id: string): LeadFormDraft => ({
  creation_id,
  authorized_pickups: [],
  parents: [emptyParent(), emptyParent()],
  applicants_attributes: [],
  invoice_email: '',
})

const nothing = textOf(emptyDraft(''))

/** A draft as an earlier version may have stored it. What is new since then begins empty, and is no news to the school. */
export function restored(stored: Partial<LeadFormDraft>): LeadFormDraft {
  const draft = { ...emptyDraft(''), ...stored }
  const { lead } = readAnswer({ lead: draft }, { endpoint: 'lead', type: 'query' }) as { lead: LeadFormDraft }
  return draft.at_school && !hasUnsent(draft) ? asSent(lead) : lead
}

/** Somebody else is here, or another window has gone on with the draft. */
export const draftOpened = createAction<LeadFormDraft>('leadForm/opened')

const upserted = [
  '_id',
  'authorized_pickups',
  'invoice_email',
  'discount_code',
  'discount_type',
  'parents',
  'applicants_attributes',
  'is_known',
  'next_id',
]

const isAlone = (status: UserMaritalStatus) =>
  status === UserMaritalStatus.SINGLE || status === UserMaritalStatus.WIDOWED

/** The invoices and the custody of children go by the parents' e-mails, and follow when one changes. */
function putParent(draft: LeadFormDraft, index: number, parent: LeadParent) {
  while (draft.parents.length < index) draft.parents.push(emptyParent())
  const before = draft.parents[index]?.basic_profile.email ?? ''
  const { email } = parent.basic_profile
  draft.parents[index] = parent
  if (email === before) return
  // Whoever has chosen this address has to be asked again, and so has the school whether it is confirmed.
  draft.invoice_email_index = undefined
  if (!before) return
  for (const { basic_profile } of draft.applicants_attributes)
    basic_profile.custody_emails = basic_profile.custody_emails.flatMap(own => (own === before ? email || [] : own))
}

/** What can only be had beside the mornings, or beside the afternoons too. */
function clearAdditions(plans: LeadChild['preferred_plans'], part: 'mornings' | 'afternoons') {
  if (part === 'mornings') plans.afternoons = undefined
  plans.extended_care = undefined
  plans.special_days = undefined
}

type Index = { index: number }
type StudentIndex = { studentIndex: number }

/** Positions without an entry change nothing. */
export const leadFormSlice = createSlice({
  name: 'leadForm',
  initialState: () => emptyDraft(''),
  reducers: {
    upsertStudentProfileAtIndex(draft, { payload }: PayloadAction<Index & { profile: LeadChildProfile }>) {
      const child = draft.applicants_attributes[payload.index]
      if (child) child.basic_profile = payload.profile
    },
    upsertStudentHealthProfilesAtIndex(
      draft,
      { payload }: PayloadAction<Index & { health_profiles: HealthProfile[] }>,
    ) {
      const child = draft.applicants_attributes[payload.index]
      if (child) child.health_profiles = payload.health_profiles
    },
    /** Chooses the days of one part of the plan anew, from a weekday on. */
    sliceSelectedPlanDaysForStudent(
      draft,
      {
        payload: { index, plan, sliceFromDay, maxDays, disallowedDays = [] },
      }: PayloadAction<
        Index & { plan: 'mornings' | 'afternoons'; sliceFromDay: string; maxDays: number; disallowedDays?: string[] }
      >,
    ) {
      const plans = draft.applicants_attributes[index]?.preferred_plans
      const part = plans?.[plan]
      if (!part) return
      part.selected_days = daysOfWeek
        .slice(daysOfWeek.indexOf(sliceFromDay))
        .filter(day => !disallowedDays.includes(day))
        .slice(0, maxDays)
      clearAdditions(plans, plan)
    },
    updateStudentPlanId(draft, { payload }: PayloadAction<StudentIndex & { planId: string }>) {
      const child = draft.applicants_attributes[payload.studentIndex]
      if (child) child.preferred_plans.plan_id = payload.planId
    },
    updateStudentStage(draft, { payload }: PayloadAction<StudentIndex & { stage: StudentStage }>) {
      const child = draft.applicants_attributes[payload.studentIndex]
      if (child) child.basic_profile.stage = payload.stage
    },
    updateStudentPlan(
      draft,
      { payload }: PayloadAction<StudentIndex & { planType: 'mornings' | 'afternoons'; plan: Partial<ChosenOption> }>,
    ) {
      const plans = draft.applicants_attributes[payload.studentIndex]?.preferred_plans
      if (!plans) return
      const before = plans[payload.planType] ?? noOption()
      const part = { ...before, ...payload.plan }
      // Whoever saves the afternoons as they are keeps what was added to them.
      if (payload.planType === 'afternoons' && isSameChoice(before, part)) return
      plans[payload.planType] = part
      clearAdditions(plans, payload.planType)
    },
    updateStudentExtendedCarePlan(
      draft,
      {
        payload,
      }: PayloadAction<
        StudentIndex & {
          planType: 'early_birds' | 'evenings'
          plans: NonNullable<PreferredPlans['extended_care']>
        }
      >,
    ) {
      const plans = draft.applicants_attributes[payload.studentIndex]?.preferred_plans
      if (plans) plans.extended_care = { ...plans.extended_care, [payload.planType]: payload.plans[payload.planType] }
    },
    updateStudentSpecialCarePlan(
      draft,
      { payload }: PayloadAction<StudentIndex & { plans: Partial<NonNullable<PreferredPlans['special_days']>> }>,
    ) {
      const plans = draft.applicants_attributes[payload.studentIndex]?.preferred_plans
      const { option_ids } = payload.plans
      if (plans) plans.special_days = option_ids && { option_ids }
    },
    /** Gives a child back what it had beside its mornings. */
    restoreStudentAdditions(draft, { payload }: PayloadAction<StudentIndex & { additions: PlanAdditions }>) {
      const plans = draft.applicants_attributes[payload.studentIndex]?.preferred_plans
      const { afternoons, extended_care, special_days } = payload.additions
      if (plans) Object.assign(plans, { afternoons, extended_care, special_days })
    },
    resetStudentPlan(
      draft,
      {
        payload: { studentIndex, key },
      }: PayloadAction<StudentIndex & { key: 'mornings' | 'afternoons' | 'extended_care' | 'special_days' }>,
    ) {
      const plans = draft.applicants_attributes[studentIndex]?.preferred_plans
      if (!plans) return
      if (key === 'mornings') {
        plans.mornings = noOption()
        clearAdditions(plans, key)
      } else {
        plans[key] = undefined
        if (key === 'afternoons' && plans.extended_care) plans.extended_care.evenings = undefined
      }
    },
    addNewChild(draft, { payload }: PayloadAction<{ creation_id: string }>) {
      draft.applicants_attributes.push(emptyChild(payload.creation_id))
    },
    updateParentProfileAtIndex(
      draft,
      {
        payload: { parentIndex, parentProfile },
      }: PayloadAction<{ parentIndex: number; parentProfile: LeadParent['basic_profile'] }>,
    ) {
      // Both share what the first one has said.
      const shared = parentIndex > 0 && { marital_status: draft.parents[0]?.basic_profile.marital_status }
      putParent(draft, parentIndex, { basic_profile: { ...parentProfile, ...shared } })
    },
    removeParentProfileAtIndex(draft, { payload }: PayloadAction<{ parentIndex: number }>) {
      if (draft.parents[payload.parentIndex]) putParent(draft, payload.parentIndex, emptyParent())
    },
    addNewPicker(draft) {
      draft.authorized_pickups.push({
        basic_profile: { first_name: '', last_name: '', phone: '', relation: '', sex: '' },
      })
    },
    updatePickerProfileAtIndex(
      draft,
      { payload }: PayloadAction<{ pickerIndex: number; pickerProfile: LeadPickup['basic_profile'] }>,
    ) {
      const pickup = draft.authorized_pickups[payload.pickerIndex]
      if (pickup) pickup.basic_profile = payload.pickerProfile
    },
    /** Keeps what is typed on a page of that draft, or forgets it. */
    keepTyped(draft, { payload }: PayloadAction<{ creation_id: string; form: string; text?: string }>) {
      const { creation_id, form, text } = payload
      // By now, somebody else may be here.
      if (creation_id !== draft.creation_id || draft.typed?.[form] === text) return
      const { [form]: _, ...others } = draft.typed ?? {}
      const typed = text === undefined ? others : { ...others, [form]: text }
      draft.typed = Object.keys(typed).length > 0 ? typed : undefined
    },
    updateAddress(draft, { payload }: PayloadAction<Address>) {
      for (const { basic_profile } of draft.parents) basic_profile.addresses = [payload]
    },
    updateInvoiceEmailIndex(draft, { payload }: PayloadAction<number>) {
      draft.invoice_email_index = payload
    },
    /** Goes on with a lead of the school in place of the draft. */
    updateLeadForm: {
      prepare: (lead: StoredLead) => ({ payload: lead, meta: { creation_id: randomId() } }),
      reducer(draft, { payload: lead, meta }: PayloadAction<StoredLead, string, { creation_id: string }>) {
        const { _id, discount_code, discount_type, status, tour_completion_notes } = lead
        const { parents = [], authorized_pickups = [], applicants_attributes = [], invoice_email = '' } = lead
        const payer = parents.findIndex(({ basic_profile }) => basic_profile.email === invoice_email)
        // Read anew, it is still the same draft, in every window.
        const isSame = _id !== undefined && _id === draft._id
        const { creation_id, typed, is_known, next_id }: Partial<LeadFormDraft> = isSame ? draft : meta
        return asSent({
          _id,
          discount_code,
          discount_type,
          status,
          tour_completion_notes,
          parents,
          authorized_pickups,
          applicants_attributes,
          invoice_email,
          invoice_email_index: Math.max(payer, 0),
          creation_id,
          typed,
          is_known,
          next_id,
        })
      },
    },
    /** Takes the members that the payload has a value for; an index of 0 is a value. */
    upsertLeadForm(draft, { payload }: PayloadAction<Partial<LeadFormDraft>>) {
      // What the school itself says of a family is no news to it.
      const isKnown = payload.parents !== undefined && !hasCorrections(draft)
      const given = Object.entries(payload).filter(([name, value]) => upserted.includes(name) && Boolean(value))
      Object.assign(draft, Object.fromEntries(given))
      if (payload.invoice_email_index !== undefined) draft.invoice_email_index = payload.invoice_email_index
      if (isKnown) draft.at_school = textOf(knownOf(draft))
    },
    /** The school has got the draft as it was then, as the lead with this id. */
    leadSent(draft, { payload: { _id, sent } }: PayloadAction<{ _id: string; sent: LeadFormDraft }>) {
      // Somebody may have signed in meanwhile, with a draft of their own.
      if (sent.creation_id !== draft.creation_id) return
      draft._id = _id
      // Without news in it, the school may have told its own meanwhile.
      if (hasUnsent(sent)) draft.at_school = textOf(sent)
    },
    removeChildAtIndex(draft, { payload }: PayloadAction<number>) {
      if (draft.applicants_attributes[payload]) draft.applicants_attributes.splice(payload, 1)
    },
    removePickerAtIndex(draft, { payload }: PayloadAction<number>) {
      if (draft.authorized_pickups[payload]) draft.authorized_pickups.splice(payload, 1)
    },
    reset: {
      prepare: () => ({ payload: randomId() }),
      reducer: (_draft, { payload }: PayloadAction<string>) => emptyDraft(payload),
    },
    /** The school has got the next registration of the family, whose draft goes on with that. */
    nextLeadSent(
      draft,
      { payload: { paid, _id, sent } }: PayloadAction<{ paid: string; _id: string; sent: LeadFormDraft }>,
    ) {
      if (draft._id !== paid) return draft
      return { ...nextLead(draft), creation_id: sent.creation_id, _id, at_school: textOf(sent) }
    },
    /** The school has said no: what is sent next goes by its own first child. */
    nextLeadDenied(draft, { payload: next_id }: PayloadAction<string>) {
      if (draft.next_id === next_id) delete draft.next_id
    },
    /** The registration is done. Only a child of whom the school hasn't heard stays, beside its siblings. */
    leadDone: {
      prepare: () => ({ payload: randomId() }),
      reducer: (draft, { payload }: PayloadAction<string>) =>
        splitChildren(draft).added.length > 0 ? draft : emptyDraft(payload),
    },
    /** After a visit of the school, which has got to know the family a little. */
    updateLeadWithTourData(
      draft,
      { payload: tour }: PayloadAction<Pick<Tour, '_id' | 'email' | 'suppliant' | 'completion_notes'>>,
    ) {
      if (tour.completion_notes) draft.tour_completion_notes = tour.completion_notes
      const parent = draft.parents[0]?.basic_profile
      // Whoever comes by the same link again keeps what has been corrected since.
      if (!parent || parent.first_name || parent.last_name || parent.email || parent.phone) return
      Object.assign(parent, tour.suppliant, tour.email && { email: tour.email })
    },
    updateParentMaritalStatus(draft, { payload: status }: PayloadAction<UserMaritalStatus>) {
      for (const { basic_profile } of draft.parents) basic_profile.marital_status = status
      if (isAlone(status) && draft.parents[1]) putParent(draft, 1, emptyParent())
    },
  },
  extraReducers: builder => builder.addCase(draftOpened, (_draft, { payload }) => payload),
  selectors: {
    selectLeadForm: draft => draft,
    selectStudents: draft => draft.applicants_attributes,
    selectParents: draft => draft.parents,
    selectInvoiceEmailIndex: draft => draft.invoice_email_index,
    selectAuthorizedPickers: draft => draft.authorized_pickups,
    selectStudentByIndex: (draft, index: number): LeadChild | undefined => draft.applicants_attributes[index],
  },
})

export const leadFormActions = leadFormSlice.actions
export const leadFormSelectors = leadFormSlice.selectors
