import camera from 'lucide/dist/esm/icons/camera.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import type { LeadPickup } from '@/core/api/leads'
import { PICKUP_RELATIONSHIPS } from '@/core/enums/students'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { SendButton } from '@/ui/entries/SendButton'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { useUploadFiles } from '@/ui/files/useUploadFiles'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormSection } from '@/ui/forms/FormSection'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { PhoneField } from '@/ui/forms/PhoneField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { stepButton } from '../parts/stepButton'
import { CancelStep } from './CancelStep'

type PickerProfile = LeadPickup['basic_profile']

type AuthorizedPickerProps = {
  /** Names the form, which keeps what was typed. */
  keptAs: string
  pickerProfile: PickerProfile
  /** Those of the rest of the family. */
  preExistingEmails: string[]
  preExistingPhoneNumbers: string[]
  onSubmit: (profile: PickerProfile) => void
  onCancel: () => void
}

const { required } = CommonValidators

/** A person who may collect the children, with a photo by which the school knows whom it sees at the door. */
export function AuthorizedPicker({
  keptAs,
  pickerProfile,
  preExistingEmails,
  preExistingPhoneNumbers,
  onSubmit,
  onCancel,
}: AuthorizedPickerProps) {
  return (
    <EditorForm<PickerProfile>
      initialValues={{ ...pickerProfile, phone: pickerProfile.phone || '+41' }}
      onSave={() => ({ data: null })}
      keptAs={keptAs}
      onSaved={onSubmit}
      buttons={
        <>
          <CancelStep onPress={onCancel} />
          <SendButton testID="continueBtn" style={stepButton}>
            BTN_CONTINUE
          </SendButton>
        </>
      }
    >
      <UIText align="center">Please upload a photo of the person for identification purposes</UIText>
      <LuField<Attachment | undefined> name="avatar">
        {({ value, onChange }) => <PhotoField value={value} onChange={onChange} />}
      </LuField>
      <FormSection title="HINT_PROVIDE_BASIC_INFO" heading={1}>
        <CardGrid columns={{ base: 1, sm: 2 }}>
          <LuField name="first_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name="last_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
        </CardGrid>
        <PhoneField name="phone" others={preExistingPhoneNumbers} />
        <NewEmailField
          name="email"
          others={preExistingEmails}
          isOwn={({ email }: Partial<PickerProfile>) => email === pickerProfile.email}
        />
      </FormSection>
      <FormSection title="LABEL_RELATION_CHILD" heading={2}>
        <LuField name="relation" validate={required}>
          {input => (
            <LuDropdown {...input} label="LABEL_RELATION" testID="selectRelation" items={PICKUP_RELATIONSHIPS} />
          )}
        </LuField>
      </FormSection>
    </EditorForm>
  )
}

type PhotoFieldProps = { value?: Attachment; onChange: (photo: Attachment | undefined) => void }

function PhotoField({ value, onChange }: PhotoFieldProps) {
  const { uploadPhotosAndVideos } = useUploadFiles()

  // Older browsers don't tell when somebody has closed their file dialog: nobody waits for it.
  function choose() {
    // A photo that the school refused leaves the one that was there.
    void uploadPhotosAndVideos(([photo]) => photo && onChange(photo), { mediaTypes: ['images'] })
  }

  return (
    <View style={{ alignItems: 'center', gap: 4 }}>
      <LuTouchableOpacity aria-label={value ? 'Change the photo' : 'Upload a photo'} onPress={choose}>
        <LuAvatar aria-hidden size="2xl" source={value?.url}>
          <LuIcon name={camera} size={32} color="primary.700" />
        </LuAvatar>
      </LuTouchableOpacity>
      {value && (
        <LuTouchableOpacity onPress={() => onChange(undefined)} style={{ minHeight: 44 }}>
          <UIText color="error.700">Remove avatar</UIText>
        </LuTouchableOpacity>
      )}
    </View>
  )
}
