/*
 * Stacks a folder's back, three tilted or upright photos and its cover, in that order, so that the
 * photos seem to stick out of it. One tenant shade colors the folder, and thin layers of black
 * make its darker tones.
 */
import { Circle, G, Path, Rect, Svg } from '@/ui/theme/drawing'
import { useTenantShades } from './useTenantShades'

const back =
  'M3 15A4 4 0 0 1 7 11H20.3A4 4 0 0 1 23.2 12.2L26 15H59A4 4 0 0 1 63 19V56A4 4 0 0 1 59 60H7A4 4 0 0 1 3 56Z'
const cover =
  'M3.6 35H25.4A4 4 0 0 0 28.2 33.8L30.8 31.2A4 4 0 0 1 33.6 30H62.4A3 3 0 0 1 65.4 33.3L62.9 58.4A4 4 0 0 1 58.9 62H7.1A4 4 0 0 1 3.1 58.4L.6 38.3A3 3 0 0 1 3.6 35Z'
const nearMountain = 'M2 32V19.2L7 12.2A1.2 1.2 0 0 1 9 12.2L22 31V32Z'
const farMountain = 'M8 26L15.5 15.4A1.2 1.2 0 0 1 17.5 15.4L22 21.6V32Z'

/**
 * A veil lays a second tint over the near mountain. The photo whose mountain has the color of its
 * face needs it, or the mountain would not stand out from that face.
 */
type PhotoProps = { place: string; face?: string; sun: Tint; far: Tint; near: Tint; veil?: Tint }
type Tint = { fill?: string; opacity?: number }

/** A landscape in a light frame. The cover hides its lower half. */
function Photo({ place, face, sun, far, near, veil }: PhotoProps) {
  // The far mountain comes before the near one, which overlaps it. Since each place moves first
  // and rotates second, a photo turns around its own upper left corner.
  return (
    <G transform={place}>
      <Rect width={24} height={34} rx={2} fill="#EBEBEB" />
      <Rect x={2} y={2} width={20} height={30} rx={1} fill={face} />
      <Circle cx={16.5} cy={7} r={2.2} {...sun} />
      <Path d={farMountain} {...far} />
      <Path d={nearMountain} {...near} />
      {veil && <Path d={nearMountain} {...veil} />}
    </G>
  )
}

/** A folder of the lounge, with the photos that lie in it. */
export function FolderSvg({ width = 66 }: { width?: number }) {
  const color = useTenantShades()[300]
  const shadow = { fill: 'black', opacity: 0.1 }
  // The height follows from the width, so a width of 33 gives 32. The opacity sits on the group
  // and not on the shapes, which keeps the photos from showing through the cover.
  return (
    <Svg width={width} height={(width * 64) / 66} viewBox="0 0 66 64" fill="none" aria-hidden>
      <G opacity={0.94}>
        <Path d={back} fill={color} />
        <Path d={back} {...shadow} />
        <Photo
          place="translate(21 1.5)"
          face={color}
          sun={shadow}
          far={{ fill: 'black', opacity: 0.2 }}
          near={{ fill: color }}
          veil={shadow}
        />
        <Photo
          place="translate(39.5 8) rotate(10)"
          face="white"
          sun={{ fill: '#DBDBDB' }}
          far={{ fill: '#EBEBEB' }}
          near={{ fill: '#DBDBDB' }}
        />
        <Photo
          place="translate(4.5 15) rotate(-10)"
          face="#455A64"
          sun={{ fill: '#37474F' }}
          far={{ fill: '#37474F' }}
          near={{ fill: '#263238' }}
        />
        <Path d={cover} fill={color} />
      </G>
    </Svg>
  )
}
