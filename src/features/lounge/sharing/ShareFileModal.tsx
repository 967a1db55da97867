import { translate } from '@/core/texts/translate'
import type { DialogProps } from '@/shell/frame/modalStack'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { ShareFilePermission } from './ShareFilePermission'

/** With whom a file or folder is shared, and the way to share it with others. */
export default function ShareFileModal({ modal }: DialogProps<'LoungeShareModal'>) {
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const { ref_id, name, shared_with } = asset ?? folder!
  const viewerIds = shared_with?.viewers ?? []
  const close = () => modal.closeModal()
  return (
    <LuDialog
      headingText={`${translate('LABEL_SHARE_FILE')} "${name}"`}
      primaryBtnText="BTN_DONE"
      onPressPrimary={close}
      onPressCloseIcon={close}
      fixWidth
    >
      <ShareFilePermission
        isShared={viewerIds.length > 0}
        assetId={ref_id}
        viewerIds={viewerIds}
        onPressIncludeSpecificPeople={() => modal.openModal('LoungeSharePeopleModal', { asset, folder })}
      />
    </LuDialog>
  )
}
