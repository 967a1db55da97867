import file from 'lucide/dist/esm/icons/file.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { Dropzone } from './Dropzone'
import { MediaUploadNativeApp } from './MediaUploadNativeApp'
import { useStoredFiles } from './useStoredFiles'
import { useUploadFiles } from './useUploadFiles'

type AttachmentFieldProps = {
  label?: string
  /** The list field of the surrounding form that keeps the records. */
  attachmentFieldName?: string
}

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 44,
    marginVertical: theme.space(1),
    paddingVertical: theme.space(2),
    paddingHorizontal: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('primary.50'),
  },
}))

/** Files that belong to the record of a form. They are stored as soon as they are chosen. */
export function AttachmentField({
  label = 'LABEL_ATTACHMENTS',
  attachmentFieldName = 'attachments',
}: AttachmentFieldProps) {
  const styles = useStyles()
  const { files, keep, remove } = useStoredFiles(attachmentFieldName)
  const maxWidth = useResponsiveValue<'100%' | '45%'>({ base: '100%', md: '45%' })
  const { uploadDroppedFiles } = useUploadFiles()
  const { MediaUpload, handleMediaUploadOption } = MediaUploadNativeApp({ onSuccess: keep })

  return (
    <View>
      <UIText text={label} weight="semiBold" style={{ marginBottom: 16 }} />
      <Dropzone
        onChangeFile={handleMediaUploadOption}
        onFilesDropped={files => uploadDroppedFiles(files, { onSuccess: keep })}
      />
      <View style={{ maxWidth, minWidth: 220, marginTop: 8 }}>
        {files.map(({ url, file_name }, index) => (
          <View key={url} style={styles.row}>
            <LuIcon name={file} color="primary.500" />
            <View style={{ flex: 1 }}>
              <UIText>{`Attachment ${index + 1}`}</UIText>
              {file_name && (
                <UIText size={12} color="black60" numberOfLines={1}>
                  {file_name}
                </UIText>
              )}
            </View>
            <LuTouchableOpacity aria-label={`Remove Attachment ${index + 1}`} onPress={() => remove(index)}>
              <LuIcon name={trash} color="danger.500" />
            </LuTouchableOpacity>
          </View>
        ))}
      </View>
      {MediaUpload}
    </View>
  )
}
