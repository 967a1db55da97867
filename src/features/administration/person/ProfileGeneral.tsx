import lockOpen from 'lucide/dist/esm/icons/lock-open.mjs'
import person from 'lucide/dist/esm/icons/user.mjs'
import { View } from 'react-native'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import type { ShownUser } from '@/features/administration/parts/useShownUser'
import { PasswordCard } from '@/features/administration/profile/PasswordCard'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { CategoryPanels } from '@/ui/choices/CategoryPanels'
import { BasicDetails } from './BasicDetails'

/** What the school knows about a person and, for oneself, the password. */
export function ProfileGeneral({ user, refetch }: ShownUser) {
  const isOwn = useUserAuthority().userMatchesId(user._id)
  return (
    <CategoryPanels
      categories={[
        {
          key: 'basic_info',
          icon: person,
          title: 'LABEL_BASIC_INFORMATION',
          panel: <BasicDetails user={user} refetch={refetch} />,
        },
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
