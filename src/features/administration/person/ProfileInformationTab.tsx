import idCard from 'lucide/dist/esm/icons/id-card.mjs'
import school from 'lucide/dist/esm/icons/school.mjs'
import settings from 'lucide/dist/esm/icons/settings.mjs'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import type { ShownUser } from '@/features/administration/parts/useShownUser'
import { useKeptState } from '@/shell/router/kept'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { lazyPart } from '@/ui/basics/lazyPart'
import { LuTabs } from '@/ui/layout/LuTabs'
import { ProfileGeneral } from './ProfileGeneral'

const UserPermissionsView = lazyPart(() =>
  import('@/features/administration/permissions/UserPermissionsView').then(module => module.UserPermissionsView),
)
const ProfileAssignedClassroom = lazyPart(() =>
  import('./ProfileAssignedClassroom').then(module => module.ProfileAssignedClassroom),
)

/** Who a person is and, as far as that concerns the viewer, what they may do and whom they teach. */
export function ProfileInformationTab({ user, refetch }: ShownUser) {
  const { isAdminTypeUser } = useUserAuthority()
  const { _id, role } = user
  const [open, setOpen] = useKeptState('tab', 'general')
  const tabs = [
    { key: 'general', title: 'BTN_GENERAL', iconName: idCard, component: ProfileGeneral, props: { user, refetch } },
    ...ArrayUtils.returnIf(isAdminTypeUser, {
      key: 'quickActions',
      title: 'BTN_QUICK_ACTIONS',
      iconName: settings,
      component: UserPermissionsView,
      props: { userId: _id },
    }),
    ...ArrayUtils.returnIf(role.name === UserRole.TEACHER, {
      key: 'assignedClassroom',
      title: 'BTN_ASSIGNED_CLASSROOM',
      iconName: school,
      component: ProfileAssignedClassroom,
      props: { teacherId: _id },
    }),
  ]
  return <LuTabs tabs={tabs} activeTabKey={open} onChangeTabIndex={i => setOpen(tabs[i]!.key)} />
}
