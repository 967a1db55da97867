import { useForm } from 'react-final-form'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { PasswordField } from '@/ui/forms/PasswordField'
import { EditorForm } from '@/ui/overlays/EditorForm'
import type { FormOwner } from '@/ui/overlays/formSession'
import { TermsLinks } from './TermsLinks'

export type SignInValues = { email: string; password: string; remember_me: boolean }

const empty: SignInValues = { email: '', password: '', remember_me: false }
const validateEmail = CommonValidators.compose(CommonValidators.required, CommonValidators.email)

/** The form for one's e-mail address and password. */
export function SignIn(form: FormOwner<SignInValues>) {
  const { data: manifest } = useManifestQuery()
  return (
    <EditorForm<SignInValues>
      {...form}
      label="LABEL_SIGN_IN_ACCOUNT"
      initialValues={empty}
      submitText="BTN_SIGN_IN"
      submitButton={{ testID: 'signIn' }}
      style={{ gap: 8 }}
    >
      <UIText
        text="LABEL_SIGN_IN_ACCOUNT"
        heading={1}
        size={18}
        weight="semiBold"
        align="center"
        style={{ marginBottom: 8 }}
      />
      <LuField name="email" validate={validateEmail}>
        {input => <LuInput {...input} testID="email" nativeID="email" label="LABEL_EMAIL" type="emailAddress" />}
      </LuField>
      <PasswordField name="password" validate={CommonValidators.required} />
      <UIText size={12} color="black60">
        {translate('HINT_REVIEWED_AGREED', { manifestAppName: manifest?.app_name ?? '' })} <TermsLinks />
      </UIText>
      <ForgotPasswordLink />
    </EditorForm>
  )
}

/** Leaves nothing typed behind on the page, which lives on. */
function ForgotPasswordLink() {
  const form = useForm()
  return (
    <AppLink
      href="/forgot-password"
      testID="forgotPasswordLink"
      onPress={() => form.reset()}
      style={{ alignSelf: 'flex-end', paddingVertical: 12 }}
    >
      <UIText text="QUEST_FORGOT_PASSWORD" weight="semiBold" />
    </AppLink>
  )
}
