import { UserRole } from '@/core/enums/users'

export const familyHome = '/my-child'

/** The first page of each role. */
export const homes: Partial<Record<string, string>> = {
  [UserRole.PARENT]: familyHome,
  [UserRole.AUTHORIZED_PICKER]: familyHome,
  [UserRole.SECURITY]: '/pin-authentication-daily-attendance',
  [UserRole.SUPER_ADMIN]: '/leads?view=leads',
  [UserRole.ADMIN]: '/uam',
  [UserRole.TEACHER]: '/leads?view=tours',
}
