import { useLocalSearchParams } from 'expo-router'
import type { LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import type { LoungePlace } from './loungePlace'
import { withQuery } from './viewerAddress'

type Params = Record<string, string | undefined>

/** Where the ways through the lounge lead. All else that the address of the page says goes along. */
export function useLoungeAddresses() {
  const { isExternalUser } = useUserAuthority()
  const { folderId: _, ...others } = useLocalSearchParams<Params>()
  const home = isExternalUser ? '/my-lounge' : '/lounge'
  return {
    /** The lounge as it opens by itself. */
    home,
    /** `place` names what changes beside the folder, such as the room. */
    folderAddress: (folderId: string, place: LoungePlace & { query?: string } = {}) =>
      withQuery(`${home}/${encodeURIComponent(folderId)}`, { ...others, ...place }),
    /** Of the folder of a tab or room: the address to which the lounge completes itself when it opens there. */
    topAddress: (folderId: string, groupFid?: string) => withQuery(home, { ...others, folderId, groupFid }),
    tabAddress({ ref_id, category }: LoungeFolder) {
      // Of the rooms, the one that was open last opens again.
      const opens = category === FolderCategory.ROOMS ? {} : { folderId: ref_id, groupFid: undefined }
      return withQuery(home, { ...others, ...opens, rootFid: ref_id })
    },
  }
}
