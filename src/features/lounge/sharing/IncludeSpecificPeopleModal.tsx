import eye from 'lucide/dist/esm/icons/eye.mjs'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { sharedWith, useUpdateAssetMutation, useUpdateFolderMutation } from '@/core/api/lounge'
import { audienceOf, isNarrowedByChoice } from '@/features/lounge/parts/audience'
import { SeenBy } from '@/features/lounge/parts/SeenBy'
import type { DialogProps } from '@/shell/frame/modalStack'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { GroupPermissionAccordian } from './GroupPermissionAccordian'
import { TeacherPermissionAccordian } from './TeacherPermissionAccordian'

/** Chooses the people who see a file or folder. Of a folder that is still to come, the choice goes back to its form. */
export default function IncludeSpecificPeopleModal({ modal }: DialogProps<'LoungeSharePeopleModal'>) {
  const [updateAsset] = useUpdateAssetMutation()
  const [updateFolder] = useUpdateFolderMutation()
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const item = asset ?? folder
  const place = item ?? modal.getParam('parentFolder')
  const [viewerIds, setViewerIds] = useState(item?.shared_with?.viewers ?? [])
  const close = () => modal.closeModal()
  const isHere = useRef(true)
  useEffect(
    () => () => {
      isHere.current = false
    },
    [],
  )

  const { ask, confirmation } = useConfirmation()

  async function save(): Promise<WriteOutcome> {
    if (!item) {
      modal.closeModal('LoungeSharePeopleModal', () => modal.getParam('onCloseWithData')?.(viewerIds))
      return {}
    }
    const shared_with = sharedWith(viewerIds)
    const outcome = asset
      ? await updateAsset({ assetId: item.ref_id, body: { assets: { shared_with } } })
      : await updateFolder({ folderId: item.ref_id, body: { folder: { shared_with } } })
    // Whoever has closed it meanwhile may be at another dialog by now.
    if (isDone(outcome) && isHere.current) modal.closeAllModals()
    return outcome
  }

  /** Nobody should show photos to all families for want of a tick. */
  function finish() {
    if (viewerIds.length > 0 || !place || !isNarrowedByChoice(place)) return save()
    ask({
      icon: eye,
      description: `Nobody is ticked. Show ${item ? `"${item.name}"` : 'the new folder'} to ${audienceOf(place, 0)}?`,
      consequence: 'To keep it among the staff, tick a colleague.',
      write: save,
    })
  }
  return (
    <LuDialog
      headingText="LABEL_INCLUDE_SPECIFIC_PEOPLE"
      secondaryBtnText="BTN_CANCEL"
      onPressSecondary={close}
      primaryBtnText="BTN_DONE"
      onPressPrimary={finish}
      onPressCloseIcon={close}
      note={
        place && (
          <SeenBy
            place={place}
            chosen={viewerIds.length}
            about={viewerIds.length === 0 ? 'Nobody is ticked.' : undefined}
          />
        )
      }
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
      {confirmation}
    </LuDialog>
  )
}
