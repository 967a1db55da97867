import { useForm, useFormState } from 'react-final-form'
import type { WriteOutcome } from '@/core/api/isRefused'
import type { LeadParent } from '@/core/api/leads'
import { PARENTAL_RELATIONSHIPS, SEX } from '@/core/enums/students'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { SendButton } from '@/ui/entries/SendButton'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormSection } from '@/ui/forms/FormSection'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { PhoneField } from '@/ui/forms/PhoneField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { stepButton } from '../parts/stepButton'
import { CancelStep } from './CancelStep'

export type ParentProfile = LeadParent['basic_profile']

type AddParentProps = {
  /** Names the form, which keeps what was typed. */
  keptAs: string
  parentProfile: ParentProfile
  /** A family can go on without this parent. */
  isOptional: boolean
  /** Those of the rest of the family. */
  preExistingEmails: string[]
  preExistingPhoneNumbers: string[]
  onSubmit: (profile: ParentProfile) => PromiseLike<WriteOutcome>
  onSubmitted: () => void
  onSkip: () => void
  onBack: () => void
  onCancel: () => void
}

const { required } = CommonValidators
const columns = { base: 1, sm: 2 }
const callingCode = '+41'

/** One parent of a family that enrols its children. */
export function AddParent({
  keptAs,
  parentProfile,
  isOptional,
  preExistingEmails,
  preExistingPhoneNumbers,
  onSubmit,
  onSubmitted,
  onSkip,
  onBack,
  onCancel,
}: AddParentProps) {
  return (
    <EditorForm<ParentProfile>
      initialValues={{ ...parentProfile, phone: parentProfile.phone || callingCode }}
      onSave={onSubmit}
      keptAs={keptAs}
      onSaved={onSubmitted}
      buttons={
        <>
          <CancelStep onPress={onCancel} />
          <LuButton variant="outline" testID="backBtn" onPress={onBack} style={stepButton}>
            BTN_GO_BACK
          </LuButton>
          <ContinueButton isOptional={isOptional} onSkip={onSkip} />
        </>
      }
    >
      <FormSection title="HINT_PROVIDE_NAME" heading={1}>
        <CardGrid columns={columns}>
          <LuField name="first_name" validate={required}>
            {input => <LuInput {...input} label="First name" testID="firstNameInput" />}
          </LuField>
          <LuField name="last_name" validate={required}>
            {input => <LuInput {...input} label="Last name" testID="lastNameInput" />}
          </LuField>
        </CardGrid>
      </FormSection>
      <FormSection title="HINT_RELATION_WITH_CHILD" heading={2}>
        <LuField name="relation" validate={required}>
          {input => (
            <LuDropdown {...input} label="LABEL_RELATION" testID="selectRelation" items={PARENTAL_RELATIONSHIPS} />
          )}
        </LuField>
      </FormSection>
      <FormSection title="LABEL_MORE_INFO_AND_WE_SET" heading={2}>
        <LuField name="sex" validate={required}>
          {input => <LuDropdown {...input} label="LABEL_SEX" testID="selectSex" items={SEX} />}
        </LuField>
        <UIInfoCard info="HINT_EMAIL_CONFIRMATION" />
        <NewEmailField
          name="email"
          others={preExistingEmails}
          isOwn={({ email }: Partial<ParentProfile>) => email === parentProfile.email}
        />
        <PhoneField name="phone" others={preExistingPhoneNumbers} isPlain />
        <LuField name="workplace">{input => <LuInput {...input} label="Workplace" testID="workplaceInput" />}</LuField>
      </FormSection>
    </EditorForm>
  )
}

/** Nothing typed is lost by going on. What was chosen from a list can't be taken back, and doesn't count. */
const isBlank = ({ first_name, last_name, email, phone, workplace }: ParentProfile) =>
  !first_name && !last_name && !email && !workplace && (!phone || phone === callingCode)

function ContinueButton({ isOptional, onSkip }: Pick<AddParentProps, 'isOptional' | 'onSkip'>) {
  const form = useForm()
  const { values, submitting } = useFormState<ParentProfile>({ subscription: { values: true, submitting: true } })
  function skip() {
    form.reset()
    onSkip()
  }
  return isOptional && isBlank(values) ? (
    <LuButton testID="skipBtn" onPress={skip} style={stepButton}>
      Skip
    </LuButton>
  ) : (
    <SendButton testID="continueBtn" isLoading={submitting} style={stepButton}>
      Continue
    </SendButton>
  )
}
