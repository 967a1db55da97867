import { PartToCome } from '@/features/administration/parts/PartToCome'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'

/** The form of a group: of a new one without `groupId` in the address. */
export default function GroupFormScreen() {
  return (
    <StaffPage title="LABEL_ADDING_GROUP">
      <PageSheet>
        <PartToCome name="Group form" />
      </PageSheet>
    </StaffPage>
  )
}
