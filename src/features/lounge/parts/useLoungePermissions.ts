import { useLocalSearchParams } from 'expo-router'
import type { LoungeEntity } from '@/core/api/lounge'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { mayChange, mayView } from './loungeRights'

/** What the person who is here may do with a folder or file, by the lists that it carries. */
export function useLoungePermissions() {
  const { currentUser } = useUserAuthority()
  const { mode, providerId } = useLocalSearchParams<{ mode?: string; providerId?: string }>()
  const asker = {
    userId: currentUser?._id,
    roleId: currentUser?.role._id,
    isOnShareLink: mode === 'shares' && Boolean(providerId),
  }
  return {
    canViewEntity: (item: LoungeEntity) => mayView(item, asker),
    canCreateEntity: (folder: LoungeEntity) => mayChange('creators', folder, asker),
    canUpdateEntity: (item: LoungeEntity) => mayChange('updaters', item, asker),
    canDeleteEntity: (item: LoungeEntity) => mayChange('destroyers', item, asker),
  }
}
