import { PartToCome } from '@/features/administration/parts/PartToCome'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'

/** The groups of the school, for the staff. */
export default function GroupsScreen() {
  return (
    <StaffPage title="LABEL_GROUPS" description="HINT_MANAGE_GROUPS">
      <PageSheet>
        <PartToCome name="Group list" />
      </PageSheet>
    </StaffPage>
  )
}
