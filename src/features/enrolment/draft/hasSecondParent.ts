import type { LeadParent } from '@/core/api/leads'
import { UserMaritalStatus } from '@/core/enums/users'

const together: (string | undefined)[] = [UserMaritalStatus.MARRIED, UserMaritalStatus.DIVORCED]

/** Whether there are two parents to a family of this marital status. */
export const isTogether = (status?: UserMaritalStatus) => together.includes(status)

/** Whether the form asks for a second parent. */
export const hasSecondParent = ([first]: LeadParent[]) => isTogether(first?.basic_profile.marital_status)
