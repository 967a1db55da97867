import users from 'lucide/dist/esm/icons/users.mjs'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { VisibleTo } from './VisibleTo'

type ShareFilePermissionProps = {
  isShared: boolean
  /** That of the file or folder, by its `ref_id`; none as long as it is still to come. */
  assetId?: string
  viewerIds: string[]
  onPressIncludeSpecificPeople: () => void
}

/** With whom something is shared, and the way to choose others. */
export const ShareFilePermission = ({
  isShared,
  assetId,
  viewerIds,
  onPressIncludeSpecificPeople,
}: ShareFilePermissionProps) => (
  <View style={{ gap: 16 }}>
    <LuButton variant="outline" LeftIconName={users} onPress={onPressIncludeSpecificPeople}>
      LABEL_INCLUDE_SPECIFIC_PEOPLE
    </LuButton>
    {isShared && viewerIds.length > 0 && (
      <VisibleTo itemId={assetId} viewerIds={viewerIds} heading="Shared with the following users:" />
    )}
  </View>
)
