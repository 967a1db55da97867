import { PICKUP_RELATIONSHIPS } from '@/core/enums/students'
import { UIText } from '@/ui/basics/UIText'
import { ChildrenField } from './ChildrenField'
import { InvitationModal, type InvitationProps } from './InvitationModal'
import { RelationField } from './RelationField'

export const AddAuthorizedPickersModal = (dialog: InvitationProps) => (
  <InvitationModal
    {...dialog}
    heading="LABEL_ADD_AUTHORIZED_PICKUPS"
    roleName="authorized_pickup"
    contentHeight={650}
    fields={<RelationField label="LABEL_CHILD_RELATION" items={PICKUP_RELATIONSHIPS} />}
  >
    <UIText text="HINT_AUTHORIZED_PICKUPS_RELATION" weight="semiBold" />
    <ChildrenField label="LABEL_SEARCH" />
  </InvitationModal>
)
