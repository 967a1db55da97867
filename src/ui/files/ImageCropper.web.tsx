import { type CSSProperties, type KeyboardEvent, type PointerEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { encodeJpeg, type PictureArea } from '@/core/services/canvas'
import { BrokenImage } from '@/ui/basics/BrokenImage'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import { largestFrame, moveFrame, resizeFrame, type Size } from './cropFrame'
import type { ImageCropperProps } from './ImageCropper.types'

/** Frames a part of a picture. */
export function ImageCropper({ src, aspectRatio, onChange, style }: ImageCropperProps) {
  const theme = useTheme()
  const picture = useRef<HTMLImageElement>(null)
  const [size, setSize] = useState<Size>()
  const [frame, setFrame] = useState<PictureArea>()
  const [hasFailed, setFailed] = useState(false)

  function change(next: PictureArea) {
    setFrame(next)
    onChange(() => encodeJpeg(picture.current!, next, 0.9))
  }

  if (hasFailed) {
    return (
      <View role="alert" style={style}>
        <BrokenImage />
      </View>
    )
  }
  return (
    <View style={[{ gap: 8 }, style]}>
      <div style={{ ...styles.room, backgroundColor: theme.color('gray.100') }}>
        <div
          data-picture
          style={{
            ...styles.picture,
            // As large as the room allows.
            ...(size && { width: `min(100cqw, ${size.width / size.height} * 100cqh)` }),
          }}
        >
          <img
            ref={picture}
            src={src}
            alt="To be cropped"
            draggable={false}
            onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
              setSize({ width, height })
              change(largestFrame({ width, height }, aspectRatio))
            }}
            onError={() => setFailed(true)}
            style={{ display: 'block', width: '100%' }}
          />
          {size && frame && <Frame picture={size} frame={frame} onChange={change} />}
        </div>
      </div>
      <UIText size={12} color="black60" align="center">
        Drag the frame, or press the arrow keys, + and −
      </UIText>
    </View>
  )
}

type Corner = { x: 0 | 1; y: 0 | 1 }
const corners: Corner[] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: 1, y: 1 },
]

type FrameProps = { picture: Size; frame: PictureArea; onChange: (frame: PictureArea) => void }

/** Lies over the picture; it is moved and resized by pointer or by keyboard. */
function Frame({ picture, frame, onChange }: FrameProps) {
  /** What the pointer does, from when it goes down until it is lifted. */
  const drag = useRef<(x: number, y: number) => PictureArea>(undefined)
  const { x, y, width, height } = frame

  /** Where the pointer is, in pixels of the picture. */
  function locate(event: PointerEvent<HTMLElement>) {
    const box = event.currentTarget.closest('[data-picture]')!.getBoundingClientRect()
    const scale = picture.width / box.width
    return [(event.clientX - box.left) * scale, (event.clientY - box.top) * scale] as const
  }

  function take(event: PointerEvent<HTMLElement>) {
    const [startX, startY] = locate(event)
    event.currentTarget.setPointerCapture(event.pointerId)
    drag.current = (toX, toY) => moveFrame(frame, x + toX - startX, y + toY - startY, picture)
  }

  function takeCorner(event: PointerEvent<HTMLElement>, corner: Corner) {
    // Or it would take the frame as a whole.
    event.stopPropagation()
    event.currentTarget.setPointerCapture(event.pointerId)
    const opposite = { x: 1 - corner.x, y: 1 - corner.y }
    drag.current = toX => resizeFrame(frame, corner.x ? toX - x : x + width - toX, picture, opposite)
  }

  function press(event: KeyboardEvent) {
    const step = width / 20
    const next = {
      ArrowLeft: moveFrame(frame, x - step, y, picture),
      ArrowRight: moveFrame(frame, x + step, y, picture),
      ArrowUp: moveFrame(frame, x, y - step, picture),
      ArrowDown: moveFrame(frame, x, y + step, picture),
      '+': resizeFrame(frame, width * 1.1, picture),
      '-': resizeFrame(frame, width / 1.1, picture),
    }[event.key]
    if (!next) return
    event.preventDefault()
    onChange(next)
  }

  const place = {
    left: `${(x / picture.width) * 100}%`,
    top: `${(y / picture.height) * 100}%`,
    width: `${(width / picture.width) * 100}%`,
    height: `${(height / picture.height) * 100}%`,
  }
  return (
    <>
      <div style={styles.veil}>
        <div style={{ ...styles.kept, ...place }} />
      </div>
      <div
        role="application"
        aria-label="Frame of the picture. Arrow keys move it, plus and minus resize it."
        // biome-ignore lint/a11y/noNoninteractiveTabindex: it answers to keys
        tabIndex={0}
        onKeyDown={press}
        onPointerDown={take}
        onPointerMove={event => drag.current && onChange(drag.current(...locate(event)))}
        onLostPointerCapture={() => {
          drag.current = undefined
        }}
        style={{ ...styles.frame, ...place }}
      >
        {corners.map(corner => (
          <div
            key={`${corner.x} ${corner.y}`}
            onPointerDown={event => takeCorner(event, corner)}
            style={{
              ...styles.corner,
              left: `${corner.x * 100}%`,
              top: `${corner.y * 100}%`,
              cursor: corner.x === corner.y ? 'nwse-resize' : 'nesw-resize',
            }}
          >
            <div style={styles.dot} />
          </div>
        ))}
      </div>
    </>
  )
}

const styles = {
  room: {
    flex: 1,
    minHeight: 0,
    containerType: 'size',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { position: 'relative', userSelect: 'none' },
  veil: { position: 'absolute', inset: 0, overflow: 'hidden' },
  // Its shadow dims what will be cut off.
  kept: { position: 'absolute', boxShadow: '0 0 0 9999px rgba(8, 20, 19, 0.56)' },
  frame: {
    position: 'absolute',
    boxSizing: 'border-box',
    border: '2px solid white',
    cursor: 'move',
    touchAction: 'none',
  },
  corner: {
    position: 'absolute',
    width: 44,
    height: 44,
    margin: -22,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    touchAction: 'none',
  },
  dot: {
    width: 14,
    height: 14,
    borderRadius: 7,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(8, 20, 19, 0.4)',
  },
} satisfies Record<string, CSSProperties>
