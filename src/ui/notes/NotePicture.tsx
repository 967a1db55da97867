import { View } from 'react-native'
import { G, Path, Svg } from '@/ui/theme/drawing'
import { useTheme } from '@/ui/theme/theme'

/** A sheet that someone is writing on, 36 to 41. */
export function NotePicture({ width = 36 }: { width?: number }) {
  const theme = useTheme()
  const line = {
    stroke: theme.color('primary.300'),
    strokeWidth: 2,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const
  return (
    <View aria-hidden>
      <Svg width={width} height={Math.round((width * 41) / 36)} viewBox="0 0 36 41" fill="none">
        <Path d="M4 5A3 3 0 0 1 7 2H20L29 11V34A3 3 0 0 1 26 37H7A3 3 0 0 1 4 34Z" fill="white" {...line} />
        <Path d="M20 2V8A3 3 0 0 0 23 11H29" fill={theme.color('primary.50')} {...line} />
        <Path d="M10 17H22M10 23H19M10 29H14" {...line} />
        <G transform="translate(18 34) rotate(45)">
          <Path d="M0 0L-2.5-5.5H2.5Z" fill={theme.color('secondary.100')} />
          <Path d="M-2.5-5.5V-18H2.5V-5.5Z" fill={theme.color('secondary.300')} />
          <Path d="M-2.5-18V-19.5A2.5 2.5 0 0 1 2.5-19.5V-18Z" fill={theme.color('primary.500')} />
          <Path d="M0 0L-.9-2H.9Z" fill={theme.color('gray.700')} />
        </G>
      </Svg>
    </View>
  )
}
