import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { isDone } from '@/core/api/isRefused'
import { sharedWith, useUpdateAssetMutation, useUpdateFolderMutation } from '@/core/api/lounge'
import type { DialogProps } from '@/shell/frame/modalStack'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { GroupPermissionAccordian } from './GroupPermissionAccordian'
import { TeacherPermissionAccordian } from './TeacherPermissionAccordian'

/** Chooses the people who see a file or folder. Of a folder that is still to come, the choice goes back to its form. */
export default function IncludeSpecificPeopleModal({ modal }: DialogProps<'LoungeSharePeopleModal'>) {
  const [updateAsset] = useUpdateAssetMutation()
  const [updateFolder] = useUpdateFolderMutation()
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const item = asset ?? folder
  const [viewerIds, setViewerIds] = useState(item?.shared_with?.viewers ?? [])
  const close = () => modal.closeModal()
  const isHere = useRef(true)
  useEffect(
    () => () => {
      isHere.current = false
    },
    [],
  )

  async function save() {
    if (!item) return modal.closeModal('LoungeSharePeopleModal', () => modal.getParam('onCloseWithData')?.(viewerIds))
    const shared_with = sharedWith(viewerIds)
    const outcome = asset
      ? await updateAsset({ assetId: item.ref_id, body: { assets: { shared_with } } })
      : await updateFolder({ folderId: item.ref_id, body: { folder: { shared_with } } })
    // Whoever has closed it meanwhile may be at another dialog by now.
    if (isDone(outcome) && isHere.current) modal.closeAllModals()
  }
  return (
    <LuDialog
      headingText="LABEL_INCLUDE_SPECIFIC_PEOPLE"
      secondaryBtnText="BTN_CANCEL"
      onPressSecondary={close}
      primaryBtnText="BTN_DONE"
      onPressPrimary={save}
      onPressCloseIcon={close}
      fixHeight
      fixWidth
    >
      <View style={{ gap: 16 }}>
        <GroupPermissionAccordian
          entityGroupId={item?.group?._id}
          viewableParentIds={viewerIds}
          onViewableParentIdsChange={setViewerIds}
        />
        <TeacherPermissionAccordian viewableTeacherIds={viewerIds} onViewableTeacherIdsChange={setViewerIds} />
      </View>
    </LuDialog>
  )
}
