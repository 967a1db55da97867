import close from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { type DimensionValue, View } from 'react-native'
import { BrokenImage } from '@/ui/basics/BrokenImage'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { Path, Svg } from '@/ui/theme/drawing'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { DropArea } from './DropArea'

export type DropzoneProps = {
  /** A picture that has been chosen already; it takes the place of the area. */
  imageUrl?: string
  onChangeFile?: () => void
  /** Adds a remove button to the picture. */
  onRemoveImage?: () => void
  onFilesDropped?: (files: File[]) => void
  maxWidth?: DimensionValue
}

const useStyles = themed(theme => ({
  area: {
    alignItems: 'center',
    height: 140,
    gap: theme.space(1),
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: theme.radius.md,
  },
  picture: {
    width: '100%',
    maxWidth: 552,
    aspectRatio: 552 / 164,
    overflow: 'hidden',
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('gray.100'),
  },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 32,
    height: 32,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
    ...theme.shadow(2),
  },
}))

/** Asks for a file: by a press, or in a browser by dropping one. */
export function Dropzone({ imageUrl, onChangeFile, onRemoveImage, onFilesDropped, maxWidth = 553 }: DropzoneProps) {
  const theme = useTheme()
  const styles = useStyles()
  const width = useResponsiveValue<DimensionValue>({ base: '100%', md: '75%', lg: '100%' })
  /** The address that couldn't be shown; another one starts afresh. */
  const [failed, setFailed] = useState<string>()

  const press = () => {
    setFailed(undefined)
    onChangeFile?.()
  }

  return (
    <View style={{ width, maxWidth }}>
      <DropArea onFilesDropped={onFilesDropped}>
        {isOver =>
          imageUrl ? (
            <View style={[styles.picture, isOver && { opacity: 0.6 }]}>
              <LuTouchableOpacity
                onPress={press}
                aria-label={imageUrl === failed ? undefined : 'Change the picture'}
                style={{ flex: 1 }}
              >
                {imageUrl === failed ? (
                  <BrokenImage />
                ) : (
                  <UIImage
                    key={imageUrl}
                    source={imageUrl}
                    fit="cover"
                    width="100%"
                    height="100%"
                    onError={() => setFailed(imageUrl)}
                  />
                )}
              </LuTouchableOpacity>
              {onRemoveImage && (
                <LuTouchableOpacity
                  testID="removeBannerImage"
                  aria-label="Remove the picture"
                  onPress={() => {
                    setFailed(undefined)
                    onRemoveImage()
                  }}
                  style={styles.remove}
                >
                  <LuIcon name={close} />
                </LuTouchableOpacity>
              )}
            </View>
          ) : (
            <LuTouchableOpacity
              onPress={press}
              style={[
                styles.area,
                {
                  borderColor: theme.color(isOver ? 'primary.500' : 'black60'),
                  backgroundColor: theme.color(isOver ? 'primary.50' : 'white'),
                },
              ]}
            >
              <UploadPicture />
              <UIText text="HINT_CHOOSE_FILE" testID="chooseFile" weight="semiBold" color="primary.700" />
              <UIText text="HINT_UPLOAD_FILE_UPTO" size={12} color="black60" />
            </LuTouchableOpacity>
          )
        }
      </DropArea>
    </View>
  )
}

function UploadPicture() {
  const theme = useTheme()
  const line = {
    stroke: theme.color('primary.500'),
    strokeWidth: 2.5,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" fill="none" role="img" aria-label="Dropzone file upload">
      <Path
        d="M14 37a9 9 0 0 1-1.5-17.9A12.5 12.5 0 0 1 36.6 21 8.1 8.1 0 0 1 35 37Z"
        fill={theme.color('primary.50')}
        {...line}
      />
      <Path d="M24 33V22m-5 4.6 5-5 5 5" {...line} />
    </Svg>
  )
}
