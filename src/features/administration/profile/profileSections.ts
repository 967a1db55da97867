import type { User } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { BabyFaceSvg } from '@/illustrations/BabyFaceSvg'
import { GeneralSvg } from '@/illustrations/GeneralSvg'
import { QuickActionSvg } from '@/illustrations/QuickActionSvg'
import type { Section } from '@/shell/pages/SectionCards'

const staffAreas: Partial<Record<UserRole, string>> = {
  [UserRole.SUPER_ADMIN]: 'admins',
  [UserRole.ADMIN]: 'admins',
  [UserRole.TEACHER]: 'teacher',
}

/** The pages about a person. Only parents add children, whoever's profile they look at. */
export function listSections({ _id, role }: Pick<User, '_id' | 'role'>, isSeenByParent: boolean): Section[] {
  const home = `/${staffAreas[role.name] ?? 'my-profile'}/${_id}`
  return [
    { href: `${home}/general`, Picture: GeneralSvg, title: 'LABEL_GENERAL', hint: 'HINT_MANAGE_INFORMATION' },
    {
      href: `${home}/quick-actions`,
      Picture: QuickActionSvg,
      title: 'LABEL_QUICK_ACTIONS',
      hint: 'HINT_QUICK_ACTIONS',
    },
    ...ArrayUtils.returnIf(isSeenByParent, {
      href: `${home}/children`,
      Picture: BabyFaceSvg,
      title: 'LABEL_ADD_CHILDREN',
      hint: 'HINT_ADD_CHILDREN',
    }),
  ]
}
