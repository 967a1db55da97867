import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { translateRuns } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'

export type ForgotPasswordValues = { email: string }

type ForgotPasswordProps = Pick<ComponentProps<typeof EditorForm<ForgotPasswordValues>>, 'onSave' | 'onSaved'>

const empty: ForgotPasswordValues = { email: '' }
const validateEmail = CommonValidators.compose(CommonValidators.required, CommonValidators.email)

/** The form for the address to which the link goes. */
export function ForgotPassword(write: ForgotPasswordProps) {
  return (
    <>
      <EditorForm<ForgotPasswordValues>
        {...write}
        at="page"
        label="QUEST_FORGOT_PASSWORD"
        initialValues={empty}
        submitText="BTN_GET_RESET_LINK"
        testID="getRestLink"
      >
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
          {input => <LuInput {...input} testID="emailField" nativeID="emailField" label="LABEL_EMAIL" />}
        </LuField>
      </EditorForm>
      <BackToSignIn />
    </>
  )
}

/** A sentence of two pieces, of which the second is the link. */
function BackToSignIn() {
  const [words, link] = translateRuns('LABEL_GO_BACK_LOGIN')
  return (
    <View
      style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', marginTop: 8 }}
    >
      <UIText>{words?.words}</UIText>
      <AppLink href="/sign-in" testID="loginLink" style={{ paddingVertical: 12 }}>
        <UIText weight="semiBold" color="primary.700">
          {link?.words}
        </UIText>
      </AppLink>
    </View>
  )
}
