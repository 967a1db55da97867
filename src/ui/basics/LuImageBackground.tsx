import type { ReactNode } from 'react'
import { type DimensionValue, View, type ViewStyle } from 'react-native'
import { UIImage } from './UIImage'
import type { UIImageProps } from './UIImage.types'

type LuImageBackgroundProps = Pick<UIImageProps, 'source' | 'alt'> &
  Pick<ViewStyle, 'justifyContent' | 'borderTopLeftRadius' | 'borderTopRightRadius' | 'borderRadius' | 'opacity'> & {
    /** The box grows with what it holds. */
    height?: DimensionValue
    /** That of the picture. */
    width?: DimensionValue
    resizeMode?: UIImageProps['fit']
    /** Lies over the picture. */
    children?: ReactNode
  }

/** A box with a picture behind what it holds. */
export function LuImageBackground({
  height,
  width = '100%',
  source,
  alt,
  resizeMode = 'cover',
  justifyContent = 'center',
  children,
  ...picture
}: LuImageBackgroundProps) {
  return (
    <View style={{ minHeight: height, justifyContent }}>
      <View style={{ position: 'absolute', top: 0, bottom: 0, left: 0, width, overflow: 'hidden', ...picture }}>
        <UIImage source={source} alt={alt} fit={resizeMode} width="100%" height="100%" />
      </View>
      {children}
    </View>
  )
}
