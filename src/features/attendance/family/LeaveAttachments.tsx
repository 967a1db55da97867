import file from 'lucide/dist/esm/icons/file.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useField } from 'react-final-form'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { Dropzone } from '@/ui/files/Dropzone'
import { FileRowContainer } from '@/ui/files/FileRowContainer'
import { MediaUploadNativeApp } from '@/ui/files/MediaUploadNativeApp'
import { useUploadFiles } from '@/ui/files/useUploadFiles'
import { useKeptField } from '@/ui/overlays/useKeptField'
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
  useKeptField('attachment')
  const { value, onChange } = useField<Attachment[] | undefined>('attachment', { format: undefined }).input
  const styles = useStyles()
  const dropped = useUploadFiles()
  const picked = MediaUploadNativeApp({ onSuccess: onChange, multiple: true })

  if (!value?.length) {
    return (
      <>
        <Dropzone
          onChangeFile={picked.handleMediaUploadOption}
          onFilesDropped={files => dropped.uploadDroppedFiles(files, { onSuccess: onChange })}
        />
        {picked.MediaUpload}
      </>
    )
  }
  return (
    <View role="list" style={styles.files}>
      {value.map((attachment, i) => {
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
              onPress={() => onChange(value.filter(other => other !== attachment))}
              style={styles.remove}
            >
              <LuIcon name={x} color="primary.700" />
            </LuTouchableOpacity>
          </FileRowContainer>
        )
      })}
    </View>
  )
}
