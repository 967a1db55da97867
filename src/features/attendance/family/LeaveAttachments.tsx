import file from 'lucide/dist/esm/icons/file.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { Dropzone } from '@/ui/files/Dropzone'
import { FileRowContainer } from '@/ui/files/FileRowContainer'
import { MediaUploadNativeApp } from '@/ui/files/MediaUploadNativeApp'
import { useStoredFiles } from '@/ui/files/useStoredFiles'
import { useUploadFiles } from '@/ui/files/useUploadFiles'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  files: { gap: theme.space(2) },
  file: { gap: theme.space(3), borderWidth: 1, borderRadius: theme.radius.md, borderColor: theme.color('black12') },
  remove: {
    width: 32,
    height: 32,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
}))

/** The files of a leave, such as a doctor's note; several are chosen at once. */
export function LeaveAttachments() {
  const { files, keep, remove } = useStoredFiles('attachment')
  const styles = useStyles()
  const dropped = useUploadFiles()
  const picked = MediaUploadNativeApp({ onSuccess: keep, multiple: true })

  return (
    <>
      {files.length === 0 ? (
        <Dropzone
          onChangeFile={picked.handleMediaUploadOption}
          onFilesDropped={files => dropped.uploadDroppedFiles(files, { onSuccess: keep })}
        />
      ) : (
        <View role="list" style={styles.files}>
          {files.map((attachment, i) => {
            const name = attachment.file_name || `Attachment ${i + 1}`
            return (
              <FileRowContainer key={attachment.url} role="listitem" style={styles.file}>
                <LuIcon name={file} size={20} color="primary.500" />
                <UIText numberOfLines={1} style={{ flex: 1 }}>
                  {name}
                </UIText>
                <LuTouchableOpacity
                  testID="removeAttachment"
                  aria-label={`Remove ${name}`}
                  onPress={() => remove(i)}
                  style={styles.remove}
                >
                  <LuIcon name={x} color="primary.700" />
                </LuTouchableOpacity>
              </FileRowContainer>
            )
          })}
        </View>
      )}
      {picked.MediaUpload}
    </>
  )
}
