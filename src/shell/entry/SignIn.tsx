import type { ComponentProps } from 'react'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { PasswordField } from '@/ui/forms/PasswordField'
import { TermsLinks } from './TermsLinks'

export type SignInValues = { email: string; password: string; remember_me: boolean }

type SignInProps = Pick<ComponentProps<typeof EditorForm<SignInValues>>, 'onSave' | 'onSaved'>

const empty: SignInValues = { email: '', password: '', remember_me: false }
const validateEmail = CommonValidators.compose(CommonValidators.required, CommonValidators.email)

/** The form for one's e-mail address and password. */
export function SignIn(write: SignInProps) {
  const { data: manifest } = useManifestQuery()
  return (
    <EditorForm<SignInValues>
      {...write}
      at="page"
      label="LABEL_SIGN_IN_ACCOUNT"
      initialValues={empty}
      submitText="BTN_SIGN_IN"
      testID="signIn"
    >
      {({ form }) => (
        <>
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

          <AppLink
            href="/forgot-password"
            testID="forgotPasswordLink"
            onPress={() => form.reset()}
            style={{ alignSelf: 'flex-end', paddingVertical: 12 }}
          >
            <UIText text="QUEST_FORGOT_PASSWORD" weight="semiBold" />
          </AppLink>
        </>
      )}
    </EditorForm>
  )
}
