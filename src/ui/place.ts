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

/** Finds room beside an opener: on the side asked for, else on the roomier one, and never beyond the window. */
export function place(anchor: Box, size: Size, window: Size, placement: Placement, gap = 8) {
  const [asked, edge] = placement.split(' ') as [Side, Side | undefined]
  const room = {
    top: anchor.y - gap - margin,
    bottom: window.height - anchor.y - anchor.height - gap - margin,
    left: anchor.x - gap - margin,
    right: window.width - anchor.x - anchor.width - gap - margin,
  }
  const isVertical = asked === 'top' || asked === 'bottom'
  const need = isVertical ? size.height : size.width
  const side = need > room[asked] && room[opposite[asked]] > room[asked] ? opposite[asked] : asked
  const whole = window.height - 2 * margin
  const maxHeight = isVertical ? Math.max(room[side], Math.min(enough, whole)) : whole
  const height = Math.min(size.height, maxHeight)

  const along = (start: number, length: number, own: number) =>
    edge === 'left' || edge === 'top'
      ? start
      : edge === 'right' || edge === 'bottom'
        ? start + length - own
        : start + (length - own) / 2
  const within = (start: number, own: number, end: number) => Math.max(margin, Math.min(start, end - own - margin))

  const beside = (start: number, length: number, own: number) =>
    side === 'top' || side === 'left' ? start - gap - own : start + length + gap
  const [findX, findY] = isVertical ? [along, beside] : [beside, along]
  return {
    x: within(findX(anchor.x, anchor.width, size.width), size.width, window.width),
    y: within(findY(anchor.y, anchor.height, height), height, window.height),
    side,
    maxHeight,
  }
}
