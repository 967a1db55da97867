import users from 'lucide/dist/esm/icons/users.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { Circle, Path, Svg } from '@/ui/theme/drawing'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { type Share, slicePath } from './overviewRules'

const shades: ColorToken[] = ['primary.500', 'primary.400', 'primary.300', 'primary.200', 'primary.100', 'primary.50']
/** The colour of a slice; the legend beside the ring repeats it. */
export const shadeOf = (i: number) => shades[Math.min(i, shades.length - 1)]!

const useStyles = themed(() => ({
  icon: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
}))

/** All children of the school as a ring, with a slice for each part. The legend tells what it shows. */
export function ChildrenRing({ shares, size }: { shares: Share[]; size: number }) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View aria-hidden>
      <Svg width={size} height={size} viewBox="0 0 100 100">
        {shares.map((share, i) => (
          <Path key={share.name} d={slicePath(share)} fill={theme.color(shadeOf(i))} />
        ))}
        <Circle cx={50} cy={50} r={42} fill={theme.color('white')} />
      </Svg>
      <View style={styles.icon}>
        <LuIcon name={users} size={32} color="primary.50" />
      </View>
    </View>
  )
}
