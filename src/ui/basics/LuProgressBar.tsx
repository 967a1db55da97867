import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type LuProgressBarProps = Omit<ViewProps, 'children'> & {
  /** What progresses, for those who can't see the bar. */
  'aria-label': string
  /** From 0 to 1. */
  progress?: number
  /** Runs without end, while nobody knows how long it takes. */
  indeterminate?: boolean
  color?: ColorToken
  style?: StyleProp<ViewStyle>
}

const useStyles = themed(theme => ({
  track: {
    width: '100%',
    height: 6,
    overflow: 'hidden',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('blueGray.100'),
    // Is nothing but grounds, which a device that chooses the colours would take away.
    ...({ forcedColorAdjust: 'none' } as object),
  },
  fill: { height: '100%', borderRadius: theme.radius.full },
}))

/** How much of something is done or left. */
export function LuProgressBar({
  progress = 0,
  indeterminate = false,
  color = 'primary.600',
  style,
  ...bar
}: LuProgressBarProps) {
  const theme = useTheme()
  const styles = useStyles()
  const fill = [styles.fill, { backgroundColor: theme.color(color) }]
  const percent = Math.round(100 * Math.min(Math.max(progress || 0, 0), 1))
  return (
    <View
      role="progressbar"
      {...bar}
      {...(!indeterminate && { 'aria-valuenow': percent, 'aria-valuemin': 0, 'aria-valuemax': 100 })}
      style={[styles.track, style]}
    >
      {indeterminate ? <Runner style={fill} /> : <View style={[fill, { width: `${percent}%` }]} />}
    </View>
  )
}

/** Runs through the bar again and again; where movement isn't wanted it fills the bar faintly instead. */
function Runner({ style }: { style: StyleProp<ViewStyle> }) {
  const isCalm = useReducedMotion()
  const [way] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isCalm) return
    const run = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration: 1400,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: false,
      }),
    )
    run.start()
    return () => run.stop()
  }, [isCalm, way])
  if (isCalm) return <View style={[style, { opacity: 0.4 }]} />
  const left = way.interpolate({ inputRange: [0, 1], outputRange: ['-40%', '100%'] })
  return <Animated.View style={[style, { width: '40%', left }]} />
}
