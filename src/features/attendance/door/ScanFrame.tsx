import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import { Loader } from '@/ui/basics/Loader'
import { tell } from '@/ui/basics/tell'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type ScanFrameProps = {
  camera: 'waiting' | 'ready' | 'denied'
  /** What the camera sees. */
  children?: ReactNode
}

const windowSize = 153

const useStyles = themed(theme => ({
  screen: { flexGrow: 1, alignItems: 'center', gap: theme.space(6), paddingBottom: theme.space(4) },
  picture: {
    width: '100%',
    maxWidth: 592,
    flexGrow: 1,
    flexBasis: 200,
    maxHeight: 350,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: theme.color('black04'),
  },
  // What lies around the window is dimmed by its shadow.
  window: { width: windowSize, height: windowSize, boxShadow: `0 0 0 2000px ${theme.color('black54')}` },
  corner: { position: 'absolute', width: 30, height: 30, borderColor: theme.color('white') },
  line: { position: 'absolute', left: 8, right: 8, height: 2, backgroundColor: theme.color('primary.300') },
  words: { gap: theme.space(2), maxWidth: 480, paddingHorizontal: theme.space(4) },
}))

const asked = { text: 'HINT_SCAN_TO_ENTER', size: 18, weight: 'semiBold', color: 'primary.700' } as const
const denied = { text: 'ERROR_NO_CAMERA_ACCESS', style: { marginTop: 50 } } as const

/** The camera's picture with a window to aim with, and what to do. The frame stands before the camera has started. */
export function ScanFrame({ camera, children }: ScanFrameProps) {
  const styles = useStyles()
  const isDenied = camera === 'denied'
  useEffect(() => {
    if (isDenied) tell('ERROR_NO_CAMERA_ACCESS')
  }, [isDenied])
  return (
    <View style={styles.screen}>
      {!isDenied && (
        <View style={styles.picture}>
          {children}
          {camera === 'ready' ? <ScanWindow /> : <Loader />}
        </View>
      )}
      <View style={styles.words}>
        {/* One heading for both, as it may have the focus by then. */}
        <UIText {...(isDenied ? denied : asked)} heading={1} align="center" />
        {!isDenied && <UIText text="HINT_SCAN_QR_CODE" color="black60" align="center" />}
      </View>
    </View>
  )
}

function ScanWindow() {
  const styles = useStyles()
  return (
    <View aria-hidden style={styles.window}>
      {(['Top', 'Bottom'] as const).flatMap(y =>
        (['Left', 'Right'] as const).map(x => (
          <View
            key={y + x}
            style={[
              styles.corner,
              { [y.toLowerCase()]: -3, [x.toLowerCase()]: -3, [`border${y}Width`]: 3, [`border${x}Width`]: 3 },
            ]}
          />
        )),
      )}
      <ScanLine />
    </View>
  )
}

/** Wanders through the window while the camera looks for a code. */
function ScanLine() {
  const styles = useStyles()
  const isCalm = useReducedMotion()
  const [way] = useState(() => new Animated.Value(0.5))
  useEffect(() => {
    if (isCalm) return way.setValue(0.5)
    const move = (toValue: number) =>
      Animated.timing(way, { toValue, duration: 1400, easing: Easing.inOut(Easing.ease), useNativeDriver: false })
    const run = Animated.loop(Animated.sequence([move(0.95), move(0.05)]))
    run.start()
    return () => run.stop()
  }, [isCalm, way])
  const top = way.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] })
  return <Animated.View style={[styles.line, { top }]} />
}
