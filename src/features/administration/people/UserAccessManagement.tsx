import { PartToCome } from '@/features/administration/parts/PartToCome'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'

/** The way into the people of the school, by their roles. */
export default function UserAccessManagement() {
  return (
    <StaffPage title="LABEL_USER_ACCESS_MANAGEMENT" description="HINT_MANAGE_ROLES_PERMISSION">
      <PageSheet>
        <PartToCome name="Roles" />
      </PageSheet>
    </StaffPage>
  )
}
