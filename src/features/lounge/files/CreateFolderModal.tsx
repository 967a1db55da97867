import { View } from 'react-native'
import { sharedWith, useCreateFolderMutation } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { SeenBy } from '@/features/lounge/parts/SeenBy'
import { ShareFilePermission } from '@/features/lounge/sharing/ShareFilePermission'
import type { DialogProps } from '@/shell/frame/modalStack'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { DialogBox } from '@/ui/overlays/DialogBox'

type Values = { name: string; viewerIds: string[] }

/** Adds a folder to the one on show, for everybody who sees that, or for people who are chosen here. */
export default function CreateFolderModal({ modal }: DialogProps<'LoungeCreateFolderModal'>) {
  const [createFolder] = useCreateFolderMutation()
  const parentFolder = modal.getParam('parentFolder')!
  const { ref_id, category, group, shared_with } = parentFolder
  const isForChosen =
    modal.getParam('canShareCurrentFolder') && [FolderCategory.INFO, FolderCategory.PHOTOS].some(c => c === category)
  const close = () => modal.closeModal()

  const save = ({ name, viewerIds }: Values) =>
    createFolder({
      folder: {
        name,
        parent_folder_id: ref_id,
        group_id: group?._id ?? null,
        category,
        public: category === FolderCategory.FAQ,
        shared_with: sharedWith(viewerIds.length > 0 ? viewerIds : null),
      },
    })
  return (
    <DialogBox headingText="LABEL_CREATE_FOLDER" onPressCloseIcon={close} fixWidth>
      <EditorForm<Values>
        at="panel"
        initialValues={{ name: '', viewerIds: [] }}
        keptAs={`folder in ${ref_id}`}
        onSave={save}
        onSaved={close}
        onCancel={close}
        submitText="BTN_DONE"
      >
        <LuField name="name" validate={CommonValidators.required}>
          {input => <LuInput {...input} label="LABEL_FOLDER_NAME" testID="folderName" />}
        </LuField>
        {isForChosen ? (
          <>
            <UIText text="HINT_SHARE_FOLDER" />
            <LuField<string[]> name="viewerIds">
              {({ value, onChange }) => (
                <View style={{ gap: 12 }}>
                  <View style={{ gap: 4 }}>
                    <SeenBy place={parentFolder} chosen={value.length} />
                    {value.length > 0 && <UIText text="Another choice takes the place of this one." color="black60" />}
                  </View>
                  <ShareFilePermission
                    isShared
                    viewerIds={value}
                    onPressIncludeSpecificPeople={() =>
                      modal.openModal('LoungeSharePeopleModal', { parentFolder, onCloseWithData: onChange })
                    }
                  />
                </View>
              )}
            </LuField>
          </>
        ) : (
          <SeenBy place={parentFolder} chosen={shared_with?.viewers?.length ?? 0} />
        )}
      </EditorForm>
    </DialogBox>
  )
}
