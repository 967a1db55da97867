import paperclip from 'lucide/dist/esm/icons/paperclip.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import { translate } from '@/core/texts/translate'
import { FileDownload } from './FileDownload'
import { LuEmptyStateView } from './LuEmptyStateView'
import { LuIcon } from './LuIcon'
import { themed } from './theme'
import { UIText } from './UIText'

type AttachmentsProps = {
  attachments: Attachment[]
  /** Takes the position of the file; without it the files can't be removed. */
  onRemove?: (index: number) => void
}

const useStyles = themed(theme => ({
  section: { flexDirection: 'row', gap: 12 },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('whiteSmoke'),
  },
  files: { flexShrink: 1, width: '90%', gap: 12 },
}))

/** The files that belong to a record, as a section of its page. */
export function Attachments({ attachments, onRemove }: AttachmentsProps) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <View style={styles.badge}>
        <LuIcon name={paperclip} color="black54" />
      </View>
      <View style={styles.files}>
        <UIText size={16} weight="semiBold" color="black60" heading={3} style={{ lineHeight: 32 }}>
          {translate('LABEL_ATTACHMENTS')}
        </UIText>
        <LuEmptyStateView isEmpty={!attachments.length} message="No attachments" noFlex>
          {attachments.map(({ blob, file_name = blob }, index) => (
            <FileDownload
              key={blob}
              title={file_name}
              blob={blob}
              bgColor="whiteSmoke"
              borderWidth={0}
              onRemove={onRemove && (() => onRemove(index))}
            />
          ))}
        </LuEmptyStateView>
      </View>
    </View>
  )
}
