import type { LeadParent } from '@/core/api/leads'
import { UserMaritalStatus } from '@/core/enums/users'

const together: (string | undefined)[] = [UserMaritalStatus.MARRIED, UserMaritalStatus.DIVORCED]

/** Whether the form asks for a second parent. */
export const hasSecondParent = ([first]: LeadParent[]) => together.includes(first?.basic_profile.marital_status)
