import { useField } from 'react-final-form'
import { GroupsMultiSelect } from '@/ui/forms/GroupsMultiSelect'
import { PhoneField } from '@/ui/forms/PhoneField'
import { DiscountField } from './DiscountField'
import { InvitationModal, type InvitationProps } from './InvitationModal'

const start = { profile_attributes: { phone: '+41', discount_type: 0 } }

export const AddTeacherModal = (dialog: InvitationProps) => (
  <InvitationModal
    {...dialog}
    heading="LABEL_ADD_TEACHER"
    roleName="teacher"
    emailLabel="LABEL_WORK_EMAIL_ADDRESS"
    initialValues={start}
    fields={<PhoneField name="profile_attributes.phone" />}
  >
    <GroupsField />
    <DiscountField />
  </InvitationModal>
)

function GroupsField() {
  const { value, onChange } = useField<string[]>('rooms').input
  const chosen = value || []
  return (
    <GroupsMultiSelect
      value={chosen}
      onSelectGroup={id => onChange([...chosen, id])}
      onRemoveGroup={id => onChange(chosen.filter(other => other !== id))}
    />
  )
}
