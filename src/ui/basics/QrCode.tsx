import { create } from 'qrcode'
import { useMemo } from 'react'
import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

/** Stays light where the device chooses the colours, and with it the margin. */
const paper = { forcedColorAdjust: 'none', backgroundColor: 'white', boxShadow: '0 0 0 16px white' } as object

/** A text as a code that cameras read. It needs a light margin around it. */
export function QrCode({ value, size, label }: { value: string; size: number; label: string }) {
  const { width, path } = useMemo(() => draw(value), [value])
  return (
    <View role="img" aria-label={label} style={paper}>
      <Svg width={size} height={size} viewBox={`0 0 ${width} ${width}`} aria-hidden>
        <Path d={path} fill="black" />
      </Svg>
    </View>
  )
}

function draw(value: string) {
  const { size, data } = create(value, { errorCorrectionLevel: 'M' }).modules
  const squares = Array.from(data, (isDark, i) => (isDark ? `M${i % size} ${Math.floor(i / size)}h1v1h-1z` : ''))
  return { width: size, path: squares.join('') }
}
