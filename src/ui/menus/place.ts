type Side = 'top' | 'bottom' | 'left' | 'right'
/** On which side of its opener something stands, and with which edge it keeps in line; centred without a second word. */
export type Placement = Side | `${'top' | 'bottom'} ${'left' | 'right'}` | `${'left' | 'right'} ${'top' | 'bottom'}`

export type Box = { x: number; y: number; width: number; height: number }
type Size = { width: number; height: number }

const opposite = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const
/** What always stays free towards the window's edge. */
const margin = 8
/** With less room than this it rather covers its opener. */
const enough = 240
/** An arrow keeps off the rounded corners. */
const corner = 16

export type Spot = ReturnType<typeof place>

/** Finds room beside an opener: on the side asked for, else on the roomier one, and never beyond the window. */
export function place(anchor: Box, size: Size, window: Size, placement: Placement, gap = 8) {
  const room = {
    top: anchor.y - gap - margin,
    bottom: window.height - anchor.y - anchor.height - gap - margin,
    left: anchor.x - gap - margin,
    right: window.width - anchor.x - anchor.width - gap - margin,
  }
  // A phone has no room beside most things, but below or above them.
  const isCramped = /^(left|right)/.test(placement) && size.width > Math.max(room.left, room.right)
  const [asked, line] = (isCramped ? 'bottom' : placement).split(' ') as [Side, Side | undefined]
  const isVertical = asked === 'top' || asked === 'bottom'
  const need = isVertical ? size.height : size.width
  const side = need > room[asked] && room[opposite[asked]] > room[asked] ? opposite[asked] : asked
  const whole = window.height - 2 * margin
  const maxHeight = isVertical ? Math.max(room[side], Math.min(enough, whole)) : whole
  const height = Math.min(size.height, maxHeight)

  const along = (start: number, length: number, own: number) =>
    line === 'left' || line === 'top'
      ? start
      : line === 'right' || line === 'bottom'
        ? start + length - own
        : start + (length - own) / 2
  const within = (start: number, own: number, end: number) => Math.max(margin, Math.min(start, end - own - margin))

  const beside = (start: number, length: number, own: number) =>
    side === 'top' || side === 'left' ? start - gap - own : start + length + gap
  const [findX, findY] = isVertical ? [along, beside] : [beside, along]
  const x = within(findX(anchor.x, anchor.width, size.width), size.width, window.width)
  const y = within(findY(anchor.y, anchor.height, height), height, window.height)

  const towards = (start: number, length: number, own: number, ownLength: number) =>
    Math.max(own + corner, Math.min(start + length / 2, own + ownLength - corner))
  const edge = { top: y + height + 3, bottom: y - 3, left: x + size.width + 3, right: x - 3 }[side]
  return {
    x,
    y,
    side,
    maxHeight,
    /** The middle of an arrow that points at the opener. */
    tip: isVertical
      ? { x: towards(anchor.x, anchor.width, x, size.width), y: edge }
      : { x: edge, y: towards(anchor.y, anchor.height, y, height) },
  }
}
