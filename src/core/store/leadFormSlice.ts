import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { Attachment } from '../api/attachments'
import type { Address } from '../api/tenant'
import { UserMaritalStatus } from '../enums/users'

/** Somebody of the family, as an enrolment names them. Whoever is known to the school may have told it little. */
type LeadPerson = {
  first_name: string
  last_name: string
  email: string
  phone?: string
  relation?: string
  workplace?: string
  sex?: string
  avatar?: Attachment
}

export type LeadParent = {
  basic_profile: LeadPerson & {
    marital_status?: UserMaritalStatus
    /** Whether this parent receives the invoices. */
    primary: boolean
    addresses: Address[]
  }
}

export type LeadPickup = { basic_profile: LeadPerson }

/** The one enrolment request that this device is filling in. */
export type LeadFormDraft = {
  /** The back end's id once the lead exists there. */
  _id?: string
  authorized_pickups: LeadPickup[]
  parents: LeadParent[]
  applicants_attributes: unknown[]
  invoice_email: string
  invoice_email_index?: number
  discount_code?: string
  discount_type?: number
  status?: string
  tour_completion_notes?: string
}

const emptyParent = (): LeadParent => ({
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

const initialState: LeadFormDraft = {
  authorized_pickups: [],
  parents: [emptyParent(), emptyParent()],
  applicants_attributes: [],
  invoice_email: '',
}

const upserted = [
  '_id',
  'authorized_pickups',
  'invoice_email',
  'discount_code',
  'discount_type',
  'parents',
  'applicants_attributes',
]

export const leadFormSlice = createSlice({
  name: 'leadForm',
  initialState,
  reducers: {
    /** Takes the members that the payload has a value for; an index of 0 is a value. */
    upsertLeadForm(draft, { payload }: PayloadAction<Partial<LeadFormDraft>>) {
      const given = Object.entries(payload).filter(([name, value]) => upserted.includes(name) && Boolean(value))
      Object.assign(draft, Object.fromEntries(given))
      if (payload.invoice_email_index !== undefined) draft.invoice_email_index = payload.invoice_email_index
    },
  },
})

export const leadFormActions = leadFormSlice.actions
