import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, useTheme } from '@/ui/theme/theme'
import { initial } from './initial'

const sizes = { xs: 24, sm: 32, md: 48, lg: 64, xl: 96, '2xl': 128 }
/** A step, or pixels. */
export type AvatarSize = keyof typeof sizes | number

export const avatarWidth = (size: AvatarSize) => (typeof size === 'number' ? size : sizes[size])
/** The text size of a letter that fills a circle of that width well. */
export const letterSize = (width: number) =>
  width < 32 ? 10 : width < 48 ? 12 : width < 64 ? 16 : width < 96 ? 24 : 32

export type LuAvatarProps = {
  /** The photo's address. */
  source?: string | null
  /** Whose photo it is; without one the first letter shows. */
  name?: string
  size?: AvatarSize
  /** Shown without a photo, in place of the letter. */
  children?: ReactNode
  'aria-label'?: string
  /** Where the name stands beside it, the photo says nothing new. */
  'aria-hidden'?: boolean
  bgColor?: ColorToken
  borderWidth?: number
  borderColor?: ColorToken
  style?: ViewStyle
}

/** A person's photo in a circle. */
export function LuAvatar({
  source,
  name,
  size = 'md',
  children = name && initial(name),
  'aria-label': label = name,
  'aria-hidden': isHidden = !label,
  bgColor = 'primary.100',
  borderWidth,
  borderColor = 'white',
  style,
}: LuAvatarProps) {
  const theme = useTheme()
  const [failed, setFailed] = useState<string>()
  const width = avatarWidth(size)
  return (
    <View
      role="img"
      aria-label={label}
      aria-hidden={isHidden}
      style={[
        {
          width,
          height: width,
          flexShrink: 0,
          alignItems: 'center',
          justifyContent: 'center',
          overflow: 'hidden',
          borderRadius: theme.radius.full,
          backgroundColor: theme.color(bgColor),
          borderWidth,
          borderColor: theme.color(borderColor),
        },
        style,
      ]}
    >
      {source && source !== failed ? (
        <UIImage source={source} fit="cover" width="100%" height="100%" onError={() => setFailed(source)} />
      ) : typeof children === 'string' ? (
        <UIText aria-hidden size={letterSize(width)} weight="semiBold" color="primary.800">
          {children}
        </UIText>
      ) : (
        children
      )}
    </View>
  )
}
