import { View } from 'react-native'
import type { User } from '@/core/api/users'
import { fullName } from '@/core/utils/fullName'
import { PartToCome } from '@/features/administration/parts/PartToCome'
import { PasswordCard } from '@/features/administration/profile/PasswordCard'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** What the school knows about a person and, for oneself, the password. */
export function ProfileGeneral({ user }: { user: User }) {
  const isOwn = useUserAuthority().userMatchesId(user._id)
  return (
    <View style={{ maxWidth: 592, gap: 12, padding: 16 }}>
      <PartToCome name={`Basic information of ${fullName(user.profile)}`} />
      {isOwn && <PasswordCard />}
    </View>
  )
}
