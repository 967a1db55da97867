import { UserRole } from '../enums/users'
import { captchaToken, type RecaptchaHandle } from '../services/captcha'
import { isDone } from './isRefused'
import { type LeadRecord, useCreateLeadMutation } from './leads'
import { type User, useLazyFamilyTreeQuery } from './users'

type FamilyPart = Pick<LeadRecord, 'parents' | 'authorized_pickups'> & {
  invoice_email?: string
  invoice_email_index?: number
}

const personOf = ({ email, profile }: User) => {
  const { first_name, last_name, phone, relation, workplace, sex, avatar } = profile
  return { email, first_name, last_name, phone, relation, workplace, sex, avatar: avatar ?? undefined }
}

/** What an enrolment says of a family that the school knows already. Its children are still to be added. */
export function familyPart(members: User[]): FamilyPart {
  const ofRole = (role: UserRole) => members.filter(member => member.role.name === role)
  const payer = members.findIndex(({ profile }) => profile.primary)
  return {
    parents: ofRole(UserRole.PARENT).map(parent => {
      const { primary = false, marital_status, addresses = [] } = parent.profile
      return { basic_profile: { ...personOf(parent), primary, marital_status, addresses } }
    }),
    authorized_pickups: ofRole(UserRole.AUTHORIZED_PICKER).map(pickup => ({ basic_profile: personOf(pickup) })),
    invoice_email: members[payer]?.email,
    invoice_email_index: payer,
  }
}

/** How the start of a family's lead has ended: without a captcha token, without the family's records, refused or sent. */
export type FamilyLeadEnd = 'no token' | 'no family' | 'refused' | 'sent'

/**
 * Starts the lead of one family, which then completes it. Only a refusal is told by itself: what has ended earlier is for
 * the screen to tell.
 */
export function useFamilyLead() {
  const [readFamily] = useLazyFamilyTreeQuery()
  const [createLead] = useCreateLeadMutation()

  return async (captcha: RecaptchaHandle | null, userId: string): Promise<FamilyLeadEnd> => {
    const recaptcha_token = await captchaToken(captcha)
    if (!recaptcha_token) return 'no token'
    const { data, isError } = await readFamily({ userId })
    if (!data || isError) return 'no family'
    const lead = { ...familyPart(data.family_members), applicants_attributes: [], public: false }
    return isDone(await createLead({ body: { lead, recaptcha_token } })) ? 'sent' : 'refused'
  }
}
