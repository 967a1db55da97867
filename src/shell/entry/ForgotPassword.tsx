import type { FormApi } from 'final-form'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import { translate, translateRuns } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { AppLink } from '@/shell/router/AppLink'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'

export type ForgotPasswordValues = { email: string }

type ForgotPasswordProps = {
  onSubmit: (values: ForgotPasswordValues, form: FormApi<ForgotPasswordValues>) => Promise<void>
}

const empty: ForgotPasswordValues = { email: '' }
const validateEmail = CommonValidators.compose(CommonValidators.required, CommonValidators.email)

/** The form for the address to which the link goes. */
export function ForgotPassword({ onSubmit }: ForgotPasswordProps) {
  return (
    <Form<ForgotPasswordValues> onSubmit={onSubmit} initialValues={empty}>
      {({ handleSubmit, submitting }) => (
        <View role="form" aria-label={translate('QUEST_FORGOT_PASSWORD')} style={{ gap: 8 }}>
          <UIText
            text="QUEST_FORGOT_PASSWORD"
            heading={1}
            size={18}
            weight="semiBold"
            align="center"
            style={{ textTransform: 'uppercase' }}
          />
          <UIText text="HINT_RESET_LINK_EMAIL" color="black60" align="center" style={{ marginBottom: 12 }} />

          <LuField name="email" validate={validateEmail}>
            {input => (
              <LuInput
                {...input}
                testID="emailField"
                nativeID="emailField"
                label="LABEL_EMAIL"
                handleSubmit={handleSubmit}
              />
            )}
          </LuField>

          <LuButton testID="getRestLink" onPress={() => handleSubmit()} isLoading={submitting}>
            BTN_GET_RESET_LINK
          </LuButton>

          <BackToSignIn />
        </View>
      )}
    </Form>
  )
}

/** A sentence of two pieces, of which the second is the link. */
function BackToSignIn() {
  const [words, link] = translateRuns('LABEL_GO_BACK_LOGIN')
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' }}>
      <UIText>{words?.words}</UIText>
      <AppLink href="/sign-in" testID="loginLink" style={{ paddingVertical: 12 }}>
        <UIText weight="semiBold" color="primary.700">
          {link?.words}
        </UIText>
      </AppLink>
    </View>
  )
}
