import { QuickActionSvg } from '@/illustrations/QuickActionSvg'
import { ProfilePage } from '@/shell/pages/ProfilePage'
import { PasswordCard } from './PasswordCard'

/** The page on which families change their own password. */
export default function PasswordSettings() {
  return (
    <ProfilePage title="LABEL_CHANGE_PASSWORD" hint="HINT_QUICK_ACTIONS" picture={<QuickActionSvg />}>
      <PasswordCard />
    </ProfilePage>
  )
}
