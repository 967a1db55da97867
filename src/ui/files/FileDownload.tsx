import download from 'lucide/dist/esm/icons/arrow-down-to-line.mjs'
import fileIcon from 'lucide/dist/esm/icons/file.mjs'
import close from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { FileLink } from './FileLink'
import { FileRowContainer } from './FileRowContainer'

type FileDownloadProps = {
  title: string
  subTitle?: string
  /** The file's name in the storage; without it there is nothing to download. */
  blob?: string
  onRemove?: () => void
  bgColor?: ColorToken
  borderRadius?: number
  borderWidth?: number
  borderColor?: ColorToken
}

const useStyles = themed(theme => ({
  file: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, width: '75%', gap: 12 },
  text: { flexShrink: 1 },
  actions: { flexDirection: 'row', gap: 16 },
  action: {
    width: 32,
    height: 32,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
}))

/** A stored file in a list, with a button that downloads it. */
export function FileDownload({
  title,
  subTitle,
  blob,
  onRemove,
  bgColor = 'transparent',
  borderRadius = 8,
  borderWidth = 1,
  borderColor = 'black12',
}: FileDownloadProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <FileRowContainer
      style={{
        borderRadius,
        borderWidth,
        borderColor: theme.color(borderColor),
        backgroundColor: theme.color(bgColor),
      }}
    >
      <View style={styles.file}>
        <LuIcon name={fileIcon} size={20} color="primary.500" />
        <View style={styles.text}>
          <UIText size={12} numberOfLines={1} style={{ width: 150, maxWidth: '100%' }}>
            {title}
          </UIText>
          {!!subTitle && (
            <UIText size={12} color="black54">
              {subTitle}
            </UIText>
          )}
        </View>
      </View>
      <View style={styles.actions}>
        <FileLink blob={blob} testID="fileDownload" aria-label={`Download ${title}`} style={styles.action}>
          <LuIcon name={download} color="primary.500" />
        </FileLink>
        {onRemove && (
          <LuTouchableOpacity
            testID="fileDownload"
            aria-label={`Remove ${title}`}
            onPress={onRemove}
            style={styles.action}
          >
            <LuIcon name={close} color="primary.500" />
          </LuTouchableOpacity>
        )}
      </View>
    </FileRowContainer>
  )
}
