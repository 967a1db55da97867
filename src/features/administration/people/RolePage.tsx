import idCard from 'lucide/dist/esm/icons/id-card.mjs'
import settings from 'lucide/dist/esm/icons/settings.mjs'
import type { ComponentType } from 'react'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useKeptState } from '@/shell/router/kept'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { lazyPart } from '@/ui/basics/lazyPart'
import { LuTabs } from '@/ui/layout/LuTabs'
import { SlideIn } from '@/ui/layout/SlideIn'
import { AdminListing } from './AdminListing'
import { AuthorizedPickersListing } from './AuthorizedPickersListing'
import { ParentListing } from './ParentListing'
import { TeacherListing } from './TeacherListing'

const RolePermissionsView = lazyPart(() =>
  import('@/features/administration/permissions/RolePermissionsView').then(module => module.RolePermissionsView),
)

type Page = { title: string; description: string; Listing: ComponentType }

const pages = {
  [UserRole.ADMIN]: { title: 'LABEL_ADMINISTRATORS', description: 'HINT_MANAGE_ADMIN_INFO', Listing: AdminListing },
  [UserRole.PARENT]: { title: 'LABEL_PARENTS', description: 'HINT_PARENT_INFO', Listing: ParentListing },
  [UserRole.AUTHORIZED_PICKER]: {
    title: 'LABEL_AUTHORIZED_PICKUPS',
    description: 'HINT_AUTHORIZED_PICKUPS_INFO',
    Listing: AuthorizedPickersListing,
  },
  [UserRole.TEACHER]: { title: 'LABEL_TEACHERS', description: 'HINT_MANAGE_TEACHER_INFO', Listing: TeacherListing },
} satisfies Partial<Record<UserRole, Page>>

const keys = ['first', 'second']

/** Everybody of one role, and for administrators what that role may do. */
export default function RolePage({ roleName }: { roleName: keyof typeof pages }) {
  const { title, description, Listing } = pages[roleName]
  const { isAdminTypeUser } = useUserAuthority()
  const [open, setOpen] = useKeptState('tab', keys[0])
  return (
    <SlideIn>
      <StaffPage title={title} description={description}>
        <PageSheet>
          <LuTabs
            activeTabKey={open}
            onChangeTabIndex={i => setOpen(keys[i])}
            tabs={[
              { key: 'first', title: 'BTN_USER_LISTING', iconName: idCard, component: Listing },
              ...ArrayUtils.returnIf(isAdminTypeUser, {
                key: 'second',
                title: 'BTN_QUICK_ACTIONS',
                iconName: settings,
                component: RolePermissionsView,
                props: { roleName },
              }),
            ]}
          />
        </PageSheet>
      </StaffPage>
    </SlideIn>
  )
}
