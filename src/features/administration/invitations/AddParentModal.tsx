import { PARENTAL_RELATIONSHIPS, SEX } from '@/core/enums/students'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { ChildrenField } from './ChildrenField'
import { InvitationModal, type InvitationProps } from './InvitationModal'
import { RelationField } from './RelationField'

export const AddParentModal = (dialog: InvitationProps) => (
  <InvitationModal
    {...dialog}
    heading="LABEL_ADD_PARENTS"
    roleName="parent"
    contentHeight={650}
    fields={[
      <RelationField key="relation" label="LABEL_RELATION" items={PARENTAL_RELATIONSHIPS} />,
      <LuField key="sex" name="sex" validate={CommonValidators.required}>
        {input => <LuDropdown {...input} label="LABEL_SEX" items={SEX} testID="selectSex" />}
      </LuField>,
    ]}
  >
    <ChildrenField label="HINT_ADD_CHILDREN_FOR_PARENT" />
  </InvitationModal>
)
