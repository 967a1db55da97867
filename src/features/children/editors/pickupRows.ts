import type { AuthorizedPickup } from '@/core/api/children'
import type { InvitationBody, UserProfile } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'

/** A pickup person as the editor holds and sends it. */
export type PickupRow = {
  /** Absent until the person is invited. */
  _id?: string
  email: string
  profile_attributes: UserProfile
}

export const toPickupRow = ({ _id, email, profile }: AuthorizedPickup): PickupRow => ({
  _id,
  email,
  profile_attributes: profile,
})

/** Most numbers are Swiss: the phone field opens with that calling code. */
export const newPickup: PickupRow = {
  email: '',
  profile_attributes: { first_name: '', last_name: '', relation: '', phone: '+41' },
}

/** Invites a person to collect this child. */
export const invitePickup = ({ email, profile_attributes }: PickupRow, childId: string): InvitationBody => ({
  user: { email, profile_attributes, role_name: UserRole.AUTHORIZED_PICKER, children: [childId] },
})
