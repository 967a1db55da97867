import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'

type RelationFieldProps = { label: string; items: { name: string; value: string }[] }

/** What somebody is to the children. */
export const RelationField = ({ label, items }: RelationFieldProps) => (
  <LuField name="profile_attributes.relation" validate={CommonValidators.required}>
    {input => <LuDropdown {...input} label={label} items={items} testID="selectRelation" />}
  </LuField>
)
