import { View, type ViewStyle } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { UIImage } from '@/ui/basics/UIImage'

/** The tenant's pictures in two corners of the card around it. They cover what stands before it in the card. */
export function VectorBg() {
  const icons = useManifestQuery().data?.icons
  return (
    <>
      <Corner url={urlByName(icons, 'top_corner_img')} at="top" style={{ top: 0, left: 0 }} />
      <Corner url={urlByName(icons, 'bottom_corner')} at="bottom" style={{ bottom: 0, right: 0 }} />
    </>
  )
}

/** Lets presses through to what it covers. */
function Corner({ url, at, style }: { url?: string; at: 'top' | 'bottom'; style: ViewStyle }) {
  return (
    <View aria-hidden style={[{ position: 'absolute', pointerEvents: 'none' }, style]}>
      <UIImage source={url} width={52} height={59} position={at} />
    </View>
  )
}
