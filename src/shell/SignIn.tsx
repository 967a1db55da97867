import type { FormApi } from 'final-form'
import eye from 'lucide/dist/esm/icons/eye.mjs'
import eyeSlash from 'lucide/dist/esm/icons/eye-off.mjs'
import { Field, Form } from 'react-final-form'
import { Text, View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuButton } from '@/ui/LuButton'
import { LuIcon } from '@/ui/LuIcon'
import { LuInput } from '@/ui/LuInput'
import { LuValidationField } from '@/ui/LuValidationField'
import { UIText } from '@/ui/UIText'
import { AppLink } from './AppLink'
import { OutLink } from './OutLink'

export type SignInValues = { email: string; password: string; remember_me: boolean }

type SignInProps = {
  onSubmit: (values: SignInValues, form: FormApi<SignInValues>) => Promise<void>
  isLoading: boolean
}

const empty: SignInValues = { email: '', password: '', remember_me: false }
const validateEmail = FormValidators.compose(FormValidators.required, FormValidators.email)

/** The form for one's e-mail address and password. */
export function SignIn({ onSubmit, isLoading }: SignInProps) {
  return (
    <Form<SignInValues> onSubmit={onSubmit} initialValues={empty}>
      {({ handleSubmit, form }) => (
        <View role="form" aria-label={translate('LABEL_SIGN_IN_ACCOUNT')} style={{ gap: 8 }}>
          <UIText heading={1} size={18} weight="semiBold" align="center" style={{ marginBottom: 8 }}>
            {translate('LABEL_SIGN_IN_ACCOUNT')}
          </UIText>

          <Field<string> name="email" validate={validateEmail}>
            {({ input, meta }) => (
              <LuValidationField fieldMeta={meta}>
                <LuInput
                  {...input}
                  testID="email"
                  nativeID="email"
                  label={translate('LABEL_EMAIL')}
                  type="emailAddress"
                  handleSubmit={handleSubmit}
                />
              </LuValidationField>
            )}
          </Field>

          <Field<string> name="password" validate={FormValidators.required}>
            {({ input, meta }) => (
              <LuValidationField fieldMeta={meta}>
                <LuInput
                  {...input}
                  testID="password"
                  nativeID="password"
                  label={translate('LABEL_PASSWORD')}
                  type="password"
                  isPassword
                  customShowPasswordComponent={<LuIcon name={eyeSlash} size={20} color="black60" />}
                  customHidePasswordComponent={<LuIcon name={eye} size={20} color="black60" />}
                  handleSubmit={handleSubmit}
                />
              </LuValidationField>
            )}
          </Field>

          <Consent />

          <AppLink
            href="/forgot-password"
            testID="forgotPasswordLink"
            onPress={() => form.reset()}
            style={{ alignSelf: 'flex-end', paddingVertical: 12 }}
          >
            <UIText weight="semiBold">{translate('QUEST_FORGOT_PASSWORD')}</UIText>
          </AppLink>

          <LuButton testID="signIn" onPress={() => handleSubmit()} isLoading={isLoading}>
            {translate('BTN_SIGN_IN')}
          </LuButton>
        </View>
      )}
    </Form>
  )
}

function Consent() {
  const { data: manifest } = useManifestQuery()
  const manifestAppName = manifest?.app_name ?? ''
  return (
    <UIText size={12} color="black60">
      {translate('HINT_REVIEWED_AGREED', { manifestAppName })}{' '}
      <OutLink href={urlByName(manifest?.links, 'terms_and_conditions')}>
        {translate('LABEL_TERMS_AND_CONDITIONS')}
      </OutLink>
      <Text> and </Text>
      <OutLink href={urlByName(manifest?.links, 'privacy_policy')}>{translate('LABEL_PRIVACY_POLICY')}</OutLink>
    </UIText>
  )
}
