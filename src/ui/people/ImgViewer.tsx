import close from 'lucide/dist/esm/icons/x.mjs'
import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIImage } from '@/ui/basics/UIImage'
import { Overlay } from '@/ui/overlays/Overlay'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type ImgViewerProps = {
  /** A profile without a picture has nothing to enlarge; every other place then shows the tenant's banner. */
  type: 'profile' | 'cover'
  url?: string
  alt?: string
  /** What is pressed. Buttons don't belong in here but beside it. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  profile: {
    width: 300,
    height: 300,
    overflow: 'hidden',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
  cover: { overflow: 'hidden', borderRadius: 12 },
  close: {
    position: 'absolute',
    right: 16,
    width: 40,
    height: 40,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
}))

/** Shows a profile or cover picture enlarged when it is pressed. */
export function ImgViewer({ type, url, alt = 'picture', children }: ImgViewerProps) {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const [isOpen, setOpen] = useState(false)
  const { data: manifest } = useManifestQuery()
  const coverSize = useResponsiveValue<ViewStyle>({
    base: { width: '90%', height: '40%' },
    sm: { width: 600, height: 400, maxWidth: '94%', maxHeight: '94%' },
  })
  const isProfile = type === 'profile'
  if (isProfile && !url) return children

  return (
    <>
      <LuTouchableOpacity onPress={() => setOpen(true)} aria-label={`Enlarge ${alt}`} aria-haspopup="dialog">
        {children}
      </LuTouchableOpacity>
      <Overlay isOpen={isOpen} onClose={() => setOpen(false)} label={alt}>
        <View style={isProfile ? styles.profile : [styles.cover, coverSize]}>
          <UIImage source={url || urlByName(manifest?.icons, 'header_banner')} alt={alt} width="100%" height="100%" />
        </View>
        <LuTouchableOpacity
          aria-label="Close"
          onPress={() => setOpen(false)}
          style={[styles.close, { top: insets.top + 16 }]}
        >
          <LuIcon name={close} size={20} />
        </LuTouchableOpacity>
      </Overlay>
    </>
  )
}
