import eye from 'lucide/dist/esm/icons/eye.mjs'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { sharedWith, useUpdateAssetMutation, useUpdateFolderMutation } from '@/core/api/lounge'
import { isSame, mergeChanges } from '@/core/utils/mergeChanges'
import { audienceOf, isNarrowedByChoice } from '@/features/lounge/parts/audience'
import { SeenBy } from '@/features/lounge/parts/SeenBy'
import type { DialogProps } from '@/shell/frame/modalStack'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useEntriesOnOverlay } from '@/ui/entries/entries'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { showResultToast } from '@/ui/overlays/toasts'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { GroupPermissionAccordian } from './GroupPermissionAccordian'
import { TeacherPermissionAccordian } from './TeacherPermissionAccordian'
import { useFreshItem, viewersOf } from './useFreshItem'

/** Chooses the people who see a file or folder. Of a folder that is still to come, the choice goes back to its form. */
export default function IncludeSpecificPeopleModal({ modal }: DialogProps<'LoungeSharePeopleModal'>) {
  const [updateAsset] = useUpdateAssetMutation()
  const [updateFolder] = useUpdateFolderMutation()
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const item = asset ?? folder
  const place = item ?? modal.getParam('parentFolder')
  const { item: fresh, read, readViewers } = useFreshItem({ asset, folder })
  /** Who may see it when the dialog opens. */
  const start = fresh ? viewersOf(fresh) : item ? undefined : []
  const [ticked, setTicked] = useState<string[]>()
  const viewerIds = ticked ?? start ?? []
  useEntriesOnOverlay(() => ticked !== undefined && !isSame(ticked.toSorted(), start?.toSorted()))
  const close = () => modal.closeModal()
  const isHere = useRef(true)
  useEffect(
    () => () => {
      isHere.current = false
    },
    [],
  )

  const { ask, confirmation } = useConfirmation()

  /**
   * Whom others have let in or taken off meanwhile is so here, too: only what was ticked here changes. Nothing when they
   * can’t be read: nobody gets in again for want of an answer.
   */
  async function takeInChanges() {
    if (!item) return viewerIds
    const latest = await readViewers()
    const merged = latest && mergeChanges(start, viewerIds, latest)
    setTicked(merged ?? viewerIds)
    return merged
  }

  async function save(viewerIds: string[]): Promise<WriteOutcome> {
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
  async function finish() {
    if (!start) return
    const chosen = await takeInChanges()
    if (!chosen) return void showResultToast('error', 'This hasn’t reached the school. Please try again.')
    if (chosen.length > 0 || !place || !isNarrowedByChoice(place)) return save(chosen)
    ask({
      icon: eye,
      description: `Nobody is ticked. Show ${item ? `"${item.name}"` : 'the new folder'} to ${audienceOf(place, 0)}?`,
      consequence: 'To keep it among the staff, tick a colleague.',
      write: () => save(chosen),
    })
  }
  return (
    <LuDialog
      headingText="LABEL_INCLUDE_SPECIFIC_PEOPLE"
      secondaryBtnText="BTN_CANCEL"
      onPressSecondary={close}
      primaryBtnText="BTN_DONE"
      onPressPrimary={finish}
      isPrimaryButtonLoading={!start && !read.isError}
      onPressCloseIcon={close}
      note={
        place &&
        start && (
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
      {start ? (
        <View style={{ gap: 16 }}>
          <GroupPermissionAccordian
            entityGroupId={item?.group?._id}
            viewableParentIds={viewerIds}
            onViewableParentIdsChange={setTicked}
          />
          <TeacherPermissionAccordian viewableTeacherIds={viewerIds} onViewableTeacherIdsChange={setTicked} />
        </View>
      ) : (
        <MissingAnswers reads={[read]} />
      )}
      {confirmation}
    </LuDialog>
  )
}
