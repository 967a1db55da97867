import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import { useAllGuestUsersQuery } from '@/core/api/users'
import { SEX } from '@/core/enums/students'
import { written } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { fullName } from '@/core/utils/fullName'
import { StudentSearchView } from '@/features/billing-store/parts/StudentSearchView'
import { RetryButton } from '@/ui/basics/RetryButton'
import { LuPillToggle } from '@/ui/choices/LuPillToggle'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { AddressInputFields } from '@/ui/forms/AddressInputFields'
import { FormSection } from '@/ui/forms/FormSection'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { newParent, type RegisterType, type RegistrationValues } from './registration'

const { compose, phone, required } = FormValidators

const parentTypes: { label: string; value: RegistrationValues['parentType'] }[] = [
  { label: 'LABEL_GUEST_PARENT', value: 'guestUser' },
  { label: 'LABEL_NEW_PARENT', value: 'newParent' },
]

type GuestProps = {
  /** Whether the school knows a guest's parent already, as these values say it. */
  isKnown: (values: RegistrationValues) => boolean
}

/** Who is registered; fields of the form around it. */
export const StudentInformation = ({ registerType, ...guest }: GuestProps & { registerType: RegisterType }) =>
  registerType === 'existingChildren' ? (
    <FormSection title="LABEL_SEARCH_STUDENTS">
      <LuField name="child_id" validate={required}>
        {({ value, onChange }) => <StudentSearchView value={value} onChange={id => onChange(id)} />}
      </LuField>
    </FormSection>
  ) : (
    <Guest {...guest} />
  )

/** A child that isn't of the school, and its parent. */
function Guest({ isKnown }: GuestProps) {
  const form = useForm<RegistrationValues>()
  const { parentType } = useFormState<RegistrationValues>({ subscription: { values: true } }).values
  const isNew = parentType === 'newParent'

  function choose(type: RegistrationValues['parentType']) {
    if (type === parentType) return
    form.batch(() => {
      form.change('parentType', type)
      form.change('guest_user', type === 'newParent' ? newParent : undefined)
      form.change('user_id', undefined)
    })
  }

  return (
    <>
      <FormSection title="LABEL_CHILD_INFO">
        <CardGrid columns={{ base: 1, md: 2 }}>
          <LuField name="name" validate={required}>
            {input => <LuInput {...input} label="LABEL_NAME" testID="newChildNameField" />}
          </LuField>
          <LuField name="date_of_birth" validate={required}>
            {input => <LuDatePicker {...input} allowPast label="LABEL_DATE_OF_BIRTH" testID="dobField" />}
          </LuField>
        </CardGrid>
      </FormSection>
      <FormSection title="LABEL_PARENT_INFORMATION">
        <View style={{ flexDirection: 'row' }}>
          <LuPillToggle options={parentTypes} value={parentType} onChange={choose} width={280} />
        </View>
        <UIInfoCard info={isNew ? 'HINT_NEW_PARENT_INFORMATION' : 'HINT_GUEST_PARENT_INFORMATION'} />
        {isNew ? <GuestParentInfoForm isKnown={isKnown} /> : <GuestParentSelect />}
      </FormSection>
    </>
  )
}

/** The parents of earlier guests. */
function GuestParentSelect() {
  // One may have been added a moment ago.
  const { data: parents, isError, refetch } = useAllGuestUsersQuery(undefined, { refetchOnMountOrArgChange: true })
  if (isError && !parents) return <RetryButton onPress={refetch} />
  return (
    <LuField name="user_id" validate={required}>
      {input => (
        <LuDropdown
          {...input}
          label="LABEL_GUEST_PARENT"
          disabled={!parents}
          items={(parents ?? []).map(({ _id, profile }) => ({ value: _id, name: written(fullName(profile)) }))}
        />
      )}
    </LuField>
  )
}

const profile = 'guest_user.guest_user_profile'
const address = `${profile}.addresses`

/** The parent of a guest whom the school doesn't know yet. */
function GuestParentInfoForm({ isKnown }: GuestProps) {
  return (
    <>
      <CardGrid columns={{ base: 1, md: 2 }}>
        <LuField name={`${profile}.first_name`} validate={required}>
          {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameField" />}
        </LuField>
        <LuField name={`${profile}.last_name`} validate={required}>
          {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="parentLastNameField" />}
        </LuField>
        <LuField name={`${profile}.sex`} validate={required}>
          {input => <LuDropdown {...input} label="LABEL_SEX" testID="selectSex" items={SEX} />}
        </LuField>
        <LuField name={`${profile}.phone`} validate={compose(required, phone)}>
          {input => <LuInput {...input} type="tel" label="LABEL_PHONE_NUMBER" testID="phoneNoInput" />}
        </LuField>
      </CardGrid>
      <NewEmailField name="guest_user.email" isOwn={values => isKnown(values as RegistrationValues)} />
      <FormSection title="LABEL_PARENT_ADDRESS">
        <AddressInputFields
          addressFieldNames={{
            street: `${address}.street`,
            street_no: `${address}.street_no`,
            zip_code: `${address}.zip_code`,
            city: `${address}.city`,
            country: `${address}.country`,
          }}
        />
      </FormSection>
    </>
  )
}
