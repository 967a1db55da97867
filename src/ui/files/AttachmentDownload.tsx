import fileDown from 'lucide/dist/esm/icons/file-down.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { FileLink } from './FileLink'

const useStyles = themed(theme => ({
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 8 },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('lightTurquoiseBlue'),
  },
}))

/** Files as a plain list of links that download them. */
export function AttachmentDownload({ attachment = [] }: { attachment?: Attachment[] }) {
  const styles = useStyles()
  return (
    <View style={{ gap: 12 }}>
      {attachment.map(({ url, blob, file_name }, index) => (
        <FileLink key={url} blob={blob} style={styles.link}>
          <View style={styles.badge}>
            <LuIcon name={fileDown} size={14} color="black54" />
          </View>
          <UIText numberOfLines={1} style={{ flexShrink: 1, maxWidth: '90%' }}>
            {file_name || `Attachment ${index + 1}`}
          </UIText>
        </FileLink>
      ))}
    </View>
  )
}
