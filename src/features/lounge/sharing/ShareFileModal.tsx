import { translate } from '@/core/texts/translate'
import type { DialogProps } from '@/shell/frame/modalStack'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { ShareFilePermission } from './ShareFilePermission'
import { useFreshItem, viewersOf } from './useFreshItem'

/** With whom a file or folder is shared, and the way to share it with others. */
export default function ShareFileModal({ modal }: DialogProps<'LoungeShareModal'>) {
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const { ref_id, name } = asset ?? folder!
  const { item, read } = useFreshItem({ asset, folder })
  const viewerIds = item && viewersOf(item)
  const close = () => modal.closeModal()
  return (
    <LuDialog
      headingText={`${translate('LABEL_SHARE_FILE')} "${name}"`}
      primaryBtnText="BTN_DONE"
      onPressPrimary={close}
      onPressCloseIcon={close}
      fixWidth
    >
      {viewerIds ? (
        <ShareFilePermission
          isShared={viewerIds.length > 0}
          assetId={ref_id}
          viewerIds={viewerIds}
          onPressIncludeSpecificPeople={() => modal.openModal('LoungeSharePeopleModal', { asset, folder })}
        />
      ) : (
        <MissingAnswers reads={[read]} />
      )}
    </LuDialog>
  )
}
