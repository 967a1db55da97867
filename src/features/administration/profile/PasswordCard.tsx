import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import { useChangePasswordMutation, useCurrentUserQuery } from '@/core/api/session'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { PasswordField } from '@/ui/forms/PasswordField'
import { FormCard } from './FormCard'

type Passwords = { current_password: string; new_password: string; password_confirmation: string }

const empty: Passwords = { current_password: '', new_password: '', password_confirmation: '' }

const { compose, minLength, minSpecialChars, required } = CommonValidators
const longEnough = compose(required, minLength(8))
const strong = compose(longEnough, minSpecialChars(1))

/** Changes one’s own password. Whether the new one was repeated rightly, the school says. */
export function PasswordCard() {
  const { data: user } = useCurrentUserQuery()
  const [changePassword] = useChangePasswordMutation()

  return (
    <FormCard<Passwords>
      title="LABEL_PASSWORD"
      hint="HINT_CHANGE_PASSWORD"
      at="page"
      initialValues={empty}
      onSave={passwords => changePassword({ userId: user!._id, user: passwords })}
      onSaved={(_, form) => form.restart()}
    >
      <PasswordField name="current_password" label="LABEL_CURRENT_PASSWORD" validate={longEnough} />
      <View style={{ flexDirection: 'row', gap: 8, marginBottom: 4 }}>
        <LuIcon name={info} size={16} color="primary.700" />
        <UIText text="HINT_PASSWORD_CONTAIN_CHARACTERS" size={12} color="black60" style={{ flex: 1 }} />
      </View>
      <PasswordField name="new_password" label="LABEL_NEW_PASSWORD" validate={strong} isNew />
      <PasswordField name="password_confirmation" label="LABEL_CONFIRM_NEW_PASSWORD" validate={longEnough} isNew />
    </FormCard>
  )
}
