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
    folderAddress: (folderId: string, place: LoungePlace = {}) =>
      withQuery(`${home}/${encodeURIComponent(folderId)}`, { ...others, ...place }),
    /** Of the rooms, the one that was open last opens again. */
    tabAddress({ ref_id, category }: LoungeFolder) {
      const opens = category === FolderCategory.ROOMS ? {} : { folderId: ref_id, groupFid: undefined }
      return withQuery(home, { ...others, ...opens, rootFid: ref_id })
    },
  }
}
