import { DiscountField } from './DiscountField'
import { InvitationModal, type InvitationProps } from './InvitationModal'

const start = { profile_attributes: { discount_type: 0 } }

export const AddAdminModal = (dialog: InvitationProps) => (
  <InvitationModal {...dialog} heading="LABEL_ADD_ADMIN" roleName="admin" initialValues={start}>
    <DiscountField />
  </InvitationModal>
)
