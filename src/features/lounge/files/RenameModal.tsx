import { useUpdateAssetMutation, useUpdateFolderMutation } from '@/core/api/lounge'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import type { DialogProps } from '@/shell/frame/modalStack'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { DialogBox } from '@/ui/overlays/DialogBox'

/** Gives a file or folder of the lounge another name. */
export default function RenameModal({ modal }: DialogProps<'LoungeRenameModal'>) {
  const [updateAsset] = useUpdateAssetMutation()
  const [updateFolder] = useUpdateFolderMutation()
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const { name, parent_folder } = asset ?? folder!
  const close = () => modal.closeModal()

  function save({ name }: { name: string }) {
    if (folder)
      return updateFolder({ folderId: folder.ref_id, body: { folder: { name, parent_folder_id: parent_folder?._id } } })
    const { ref_id, creator } = asset!
    const body = { assets: { folder_id: parent_folder?._id, user_id: creator?._id, name } }
    return updateAsset({ assetId: ref_id, body })
  }
  return (
    <DialogBox headingText={`${translate('LABEL_RENAME')} "${name}"`} onPressCloseIcon={close}>
      <EditorForm<{ name: string }>
        at="panel"
        initialValues={{ name }}
        keptAs={`name of ${(asset ?? folder!).ref_id}`}
        onSave={save}
        onSaved={close}
        onCancel={close}
        submitText="BTN_DONE"
      >
        <LuField name="name" validate={CommonValidators.required}>
          {input => <LuInput {...input} label="LABEL_NAME" />}
        </LuField>
      </EditorForm>
    </DialogBox>
  )
}
