import lockOpen from 'lucide/dist/esm/icons/lock-open.mjs'
import person from 'lucide/dist/esm/icons/user.mjs'
import { View } from 'react-native'
import type { User } from '@/core/api/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { PasswordCard } from '@/features/administration/profile/PasswordCard'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { CategoryPanels } from '@/ui/choices/CategoryPanels'
import { BasicDetails } from './BasicDetails'

/** What the school knows about a person and, for oneself, the password. */
export function ProfileGeneral({ user }: { user: User }) {
  const isOwn = useUserAuthority().userMatchesId(user._id)
  return (
    <CategoryPanels
      categories={[
        { key: 'basic_info', icon: person, title: 'LABEL_BASIC_INFORMATION', panel: <BasicDetails user={user} /> },
        ...ArrayUtils.returnIf(isOwn, {
          key: 'password_settings',
          icon: lockOpen,
          title: 'LABEL_PASSWORD',
          panel: (
            <View style={{ maxWidth: 560 }}>
              <PasswordCard />
            </View>
          ),
        }),
      ]}
    />
  )
}
