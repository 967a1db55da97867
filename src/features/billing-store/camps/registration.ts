import type { Camp, GuestUserBody, ParticipationBody } from '@/core/api/camps'
import type { Address } from '@/core/api/tenant'
import type { MealSubscriptionType } from '@/core/enums/meals'
import { CampUtils } from '@/core/utils/CampUtils'
import { registrationFor } from './campRules'

/** A child of the school, or a guest. */
export type RegisterType = 'existingChildren' | 'newChildren'

type GuestUser = GuestUserBody['guest_user']

/** What staff enter to register a child. Answers stay when their questions go. */
export type RegistrationValues = {
  campId?: string
  child_id?: string
  name?: string
  date_of_birth?: string
  /** Whether the guest's parent is known from an earlier time. */
  parentType: 'guestUser' | 'newParent'
  user_id?: string
  guest_user?: Omit<GuestUser, 'guest_user_profile'> & {
    guest_user_profile: Omit<GuestUser['guest_user_profile'], 'addresses'> & { addresses: Address }
  }
  admin_fine?: boolean
  ordering_meal?: boolean
  meal_type?: MealSubscriptionType
}

/** A new parent at first, with the calling code of the country. */
export const newParent = { guest_user_profile: { phone: '+41' } } as RegistrationValues['guest_user']

/** What staff can still do about a camp, and what it asks them. */
export function questionsOf(camp: Camp | undefined) {
  const registration = camp && registrationFor(CampUtils.getCampStatus(camp.dates), 'staff')
  return {
    isOpen: registration !== undefined && registration !== 'closed' && (camp?.slot_availability ?? 0) > 0,
    isLate: registration === 'late',
    hasMeal: camp?.including_meal === true,
  }
}

/** The answers to what a camp asks; what was answered for another one doesn't count. */
export function answersTo(camp: Camp | undefined, { admin_fine, ordering_meal, meal_type }: RegistrationValues) {
  const { isLate, hasMeal } = questionsOf(camp)
  const meal = hasMeal && ordering_meal === true
  return {
    ...(isLate && { admin_fine: admin_fine === true }),
    ...(hasMeal && { ordering_meal: meal }),
    ...(meal && { meal_type }),
    late_registered: isLate,
  }
}

/** What the school is sent. `userId` is the parent of a guest. */
export function participationOf(camp: Camp, values: RegistrationValues, userId?: string): ParticipationBody {
  const { child_id = '', name = '', date_of_birth = '' } = values
  const who = userId ? { name, date_of_birth, user_id: userId } : { child_id }
  return { participation: { ...who, ...answersTo(camp, values) } }
}

export const guestUserBody = ({ email, guest_user_profile }: NonNullable<RegistrationValues['guest_user']>) => ({
  guest_user: {
    email,
    guest_user_profile: { ...guest_user_profile, addresses: [guest_user_profile.addresses] },
  },
})
