import { useRef } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { Circle, Line, Svg } from '@/ui/theme/drawing'
import { themed, useTheme } from '@/ui/theme/theme'

type ClockFaceProps = {
  /** The twelve words around the face, from the top. */
  labels: string[]
  /** Where the hand points, as a part of a whole turn. */
  turn: number
  /** A tap means the label that it is nearest to, a drag the very place. */
  onTurn: (turn: number, isDrag: boolean) => void
  onRelease: () => void
}

const size = 256
const center = size / 2
const reach = 100

const useStyles = themed(() => ({
  // Scrolls nothing while the hand is dragged.
  face: { width: size, height: size, alignSelf: 'center', cursor: 'pointer', touchAction: 'none' as never },
  label: { position: 'absolute', width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  untouchable: { position: 'absolute', inset: 0, pointerEvents: 'none' },
}))

const place = (turn: number) => ({
  x: center + reach * Math.sin(turn * 2 * Math.PI),
  y: center - reach * Math.cos(turn * 2 * Math.PI),
})

/** The face of a clock with one hand, for thumb and mouse; who listens or types uses the digits above it. */
export function ClockFace({ labels, turn, onTurn, onRelease }: ClockFaceProps) {
  const theme = useTheme()
  const styles = useStyles()
  const start = useRef<{ x: number; y: number }>(null)

  function follow({ nativeEvent: { locationX: x, locationY: y } }: GestureResponderEvent) {
    start.current ??= { x, y }
    // A thumb is never quite still.
    const isDrag = Math.hypot(x - start.current.x, y - start.current.y) > 8
    onTurn((Math.atan2(x - center, center - y) / (2 * Math.PI) + 1) % 1, isDrag)
  }

  const end = place(turn)
  return (
    <View
      aria-hidden
      style={styles.face}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => {
        start.current = null
        follow(event)
      }}
      onResponderMove={follow}
      onResponderRelease={onRelease}
    >
      <View style={styles.untouchable}>
        <Svg width={size} height={size}>
          <Circle cx={center} cy={center} r={center} fill={theme.color('gray.100')} />
          <Line x1={center} y1={center} x2={end.x} y2={end.y} stroke={theme.color('primary.700')} strokeWidth={2} />
          <Circle cx={center} cy={center} r={4} fill={theme.color('primary.700')} />
          <Circle cx={end.x} cy={end.y} r={20} fill={theme.color('primary.700')} />
        </Svg>
        {labels.map((label, i) => {
          const { x, y } = place(i / 12)
          return (
            <View key={label} style={[styles.label, { left: x - 20, top: y - 20 }]}>
              <UIText color={turn === i / 12 ? 'white' : 'black87'}>{label}</UIText>
            </View>
          )
        })}
      </View>
    </View>
  )
}
