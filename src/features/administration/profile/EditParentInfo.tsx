import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { latestOf, type Reading } from '@/core/api/latestOf'
import type { User, UserProfile } from '@/core/api/users'
import { PARENTAL_RELATIONSHIPS, SEX } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { addressFields, maritalStates, withDefaults } from '@/features/administration/parts/profileFields'
import { UIText } from '@/ui/basics/UIText'
import { EditorForm } from '@/ui/forms/EditorForm'
import { type FormFieldItem, FormUtils } from '@/ui/forms/FormUtils'
import { CardGrid } from '@/ui/layout/CardGrid'

/** What is saved is the whole profile, with what the form has no field for. */
type EditParentInfoProps = Pick<
  ComponentProps<typeof EditorForm<UserProfile>>,
  'onSave' | 'onSaved' | 'onCancel' | 'keptAs'
> & { parentProfile: UserProfile; refetch: () => Reading<User> }

const { compose, phone, required } = FormValidators
const columns = { base: 1, md: 2 }

/** What pickup persons are to a child isn't among the choices of parents, but has to show all the same. */
const listRelationships = (current?: string) =>
  !current || PARENTAL_RELATIONSHIPS.some(({ value }) => value === current)
    ? PARENTAL_RELATIONSHIPS
    : [...PARENTAL_RELATIONSHIPS, { name: current, value: current }]

const listFields = ({ relation }: UserProfile): FormFieldItem[] => [
  { formName: 'first_name', label: 'LABEL_FIRST_NAME', validate: required },
  { formName: 'last_name', label: 'LABEL_LAST_NAME', validate: required },
  {
    formName: 'relation',
    label: 'LABEL_RELATIONSHIP',
    type: 'select',
    items: listRelationships(relation),
    validate: required,
  },
  { formName: 'sex', label: 'LABEL_SEX', type: 'select', items: SEX, validate: required },
  { formName: 'personal_email', label: 'LABEL_PERSONAL_EMAIL', type: 'emailAddress' },
  { formName: 'phone', label: 'LABEL_MOBILE_NUMBER', type: 'tel', validate: compose(required, phone) },
  { formName: 'workplace', label: 'LABEL_WORK_PLACE' },
  {
    formName: 'marital_status',
    label: 'LABEL_MARITAL_STATUS',
    type: 'select',
    items: maritalStates,
    validate: required,
  },
]

/** The form of what a parent or a pickup person tells about themselves. */
export function EditParentInfo({ parentProfile, refetch, ...form }: EditParentInfoProps) {
  return (
    <EditorForm<UserProfile>
      {...form}
      initialValues={withDefaults(parentProfile)}
      latest={() => latestOf(refetch(), ({ profile }) => withDefaults(profile))}
      refetch={refetch}
    >
      <CardGrid columns={columns}>{listFields(parentProfile).map(FormUtils.renderField)}</CardGrid>
      <View role="group" aria-label={translate('LABEL_ADDRESS')} style={{ gap: 16 }}>
        <UIText text="LABEL_ADDRESS" weight="semiBold" />
        <CardGrid columns={columns}>{addressFields.map(FormUtils.renderField)}</CardGrid>
      </View>
    </EditorForm>
  )
}
