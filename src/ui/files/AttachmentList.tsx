import plus from 'lucide/dist/esm/icons/plus.mjs'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { Attachments } from './Attachments'
import { useStoredFiles } from './useStoredFiles'
import { useUploadFiles } from './useUploadFiles'

/** The files of a form's record as its page shows them, with a button for more. */
export function AttachmentList({ name = 'attachments' }: { name?: string }) {
  const { files, keep, remove } = useStoredFiles(name)
  const { uploadFiles } = useUploadFiles()
  return (
    <View style={{ gap: 12 }}>
      <Attachments attachments={files} onRemove={remove} />
      <LuButton
        variant="outline"
        LeftIconName={plus}
        aria-label="Add attachments"
        onPress={() => uploadFiles(keep, { multiple: true })}
        // In line with the files, whose section begins with an icon.
        style={{ alignSelf: 'flex-start', marginLeft: 44 }}
      >
        BTN_ADD
      </LuButton>
    </View>
  )
}
