import { useCurrentUserQuery, useDeleteCurrentUserMutation } from '@/core/api/session'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { QuickActionSvg } from '@/illustrations/QuickActionSvg'
import { ProfilePage } from '@/shell/pages/ProfilePage'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { PasswordField } from '@/ui/forms/PasswordField'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { FormCard } from './FormCard'

const { compose, minLength, required } = CommonValidators
const validatePassword = compose(required, minLength(8, 'Input must be at least 8 characters long'))

const empty = { password: '' }

/** Ends one's own account, for good: whoever asks for it proves once more who they are. */
export default function DeleteAccountForm() {
  const router = useExtendedRouter()
  const settings = useParentPathname()
  const { data: user } = useCurrentUserQuery()
  const [deleteCurrentUser] = useDeleteCurrentUserMutation()

  return (
    <ProfilePage title="Delete Account" hint="HINT_QUICK_ACTIONS" picture={<QuickActionSvg />}>
      <FormCard
        title="You are about to delete your account"
        titleColor="error.700"
        hint="Please enter your password to confirm deletion."
        initialValues={empty}
        colorScheme="error"
        submitText="BTN_DELETE"
        waitsForValid
        onSave={({ password }) => deleteCurrentUser({ userId: user!._id, password })}
        onCancel={() => (router.canGoBack() ? router.back() : router.replace(settings))}
      >
        <PasswordField name="password" validate={validatePassword} />
      </FormCard>
    </ProfilePage>
  )
}
