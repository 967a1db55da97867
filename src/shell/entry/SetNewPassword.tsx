import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { AuthProfileSvg } from '@/illustrations/AuthProfileSvg'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuField } from '@/ui/fields/LuField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { PasswordField } from '@/ui/forms/PasswordField'
import { TermsLinks } from './TermsLinks'

export type NewPasswordValues = { password: string; confirmPassword: string; tocAccepted: boolean }

type SetNewPasswordProps = Pick<ComponentProps<typeof EditorForm<NewPasswordValues>>, 'onSave' | 'onSaved'> & {
  /** Whose password it is. */
  userName?: string
}

const empty: NewPasswordValues = { password: '', confirmPassword: '', tocAccepted: false }
const { compose, required, minLength, minSpecialChars, confirmPassword } = CommonValidators
const validatePassword = compose(minLength(8), minSpecialChars(1))
const validateConfirmation = compose(required, confirmPassword)

/** The form in which a person chooses a password and accepts the terms. */
export function SetNewPassword({ userName, ...write }: SetNewPasswordProps) {
  return (
    <EditorForm<NewPasswordValues>
      {...write}
      at="page"
      label="LABEL_NEW_PASSWORD"
      initialValues={empty}
      submitText="BTN_NEXT"
      testID="nextBtn"
    >
      <View style={{ alignItems: 'center', gap: 8, marginBottom: 8 }}>
        <AuthProfileSvg />
        {userName && (
          <UIText heading={1} size={18} weight="semiBold" align="center">
            {userName}
          </UIText>
        )}
        <UIText text="HINT_PASSWORD" size={12} color="black60" align="center" />
      </View>

      <PasswordField isNew name="password" validate={validatePassword} />
      <PasswordField isNew name="confirmPassword" label="LABEL_CONFIRM_PASSWORD" validate={validateConfirmation} />

      <Terms />
    </EditorForm>
  )
}

/** The links stand below the box, as nobody could reach them within it by keyboard. */
function Terms() {
  const { data: manifest } = useManifestQuery()
  return (
    <LuField<boolean> name="tocAccepted" validate={required}>
      {({ value, onChange }) => (
        <>
          <LuCheckbox testID="readTerms" isChecked={value} onChange={onChange}>
            <UIText size={12} style={{ flexShrink: 1 }}>
              {translate('HINT_READ_AGREED', { manifestAppName: manifest?.app_name ?? '' })}
            </UIText>
          </LuCheckbox>
          <UIText size={12} style={{ marginTop: 4, marginLeft: 28 }}>
            <TermsLinks />
          </UIText>
        </>
      )}
    </LuField>
  )
}
