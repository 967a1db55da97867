import { teal, warm } from './colours.mts'
import { at, dot, fill, line, svg } from './shapes.mts'

/** Every skin has a darker tone for its shadows, and the natural hair colours that go with it. */
const skins = [
  { skin: '#FBD9BF', shade: '#EFB898', hair: ['#E9C27A', '#C98A4B', '#B5552F', '#7A4E33', '#4A3228'] },
  { skin: '#F3C6A0', shade: '#E2A57C', hair: ['#D9A75B', '#8A5433', '#5A3B2C', '#2F2624'] },
  { skin: '#E0AC80', shade: '#C98D61', hair: ['#6B432E', '#3B2A25', '#2A2222'] },
  { skin: '#C68A5E', shade: '#AA7046', hair: ['#4A3228', '#2F2624', '#2A2222'] },
  { skin: '#9C6443', shade: '#804E32', hair: ['#33251F', '#241C1B'] },
  { skin: '#70452F', shade: '#573322', hair: ['#2A1F1C', '#1E1817'] },
]
const greyHair = ['#7F8785', '#B2B8B5']

const grounds = [teal[100], teal[200], teal[300], warm.straw, warm.blush]
const clothes = [teal[500], teal[700], teal[900], warm.coral, warm.ochre]
const ink = '#211713'

type Kind = 'child' | 'adult'
type Look = 'feminine' | 'masculine'

/**
 * Hair, or what covers it, for a head whose middle is 0 0, 18 to each side and 20 up and down.
 * `back` lies behind the head, `front` on it. A style without `look` or `only` suits everyone.
 */
type Hairstyle = {
  look?: Look
  only?: Kind
  back?: (hair: string, cloth: string) => string
  front?: (hair: string, cloth: string) => string
}

const parted = 'M-4-25C-6-14-14-9-19 1C-23-17-13-27 0-27S23-17 19 1C16-9 4-13-4-25Z'
const fringe = 'M-19 1C-23-18-12-27 0-27S23-18 19 1C18-3 17-6 15-8C6-5-6-5-15-8C-17-6-18-3-19 1Z'
const swept = 'M-19 1C-23-17-14-28 2-27C17-27 22-14 19 1C18-6 16-10 12-14C4-8-8-6-16-9C-18-6-18-3-19 1Z'
const drawnBack = 'M-19 0C-22-18-12-26 0-26S22-18 19 0C17-12 9-18 0-18S-17-12-19 0Z'
const cropped = 'M-18.5 0C-21-17-12-25 0-25S21-17 18.5 0C17-8 14-12 9-13Q0-15-9-13C-14-12-17-8-18.5 0Z'
const beard = 'M-17.5 0C-18 17-10 24 0 24S18 17 17.5 0C16 6 11 8 6 6Q0 4-6 6C-11 8-16 6-17.5 0Z'

const hairstyles: Hairstyle[] = [
  { look: 'masculine', front: hair => fill(hair, swept) },
  { look: 'masculine', front: hair => fill(hair, cropped) },
  {
    look: 'masculine',
    front: hair =>
      dot(hair, -17, -9, 5.5) +
      dot(hair, -13, -17, 7) +
      dot(hair, -3, -22, 8) +
      dot(hair, 8, -20, 8) +
      dot(hair, 16, -12, 6.5),
  },
  { look: 'masculine', only: 'child', front: hair => fill(hair, fringe) },
  { look: 'masculine', only: 'adult', front: hair => fill(hair, swept + beard) },
  { look: 'masculine', only: 'adult', front: hair => fill(hair, beard) },
  { only: 'child', front: hair => line(hair, 3.5, 'M-7-19Q-3-27 4-25M1-20Q6-25 10-21') },
  {
    only: 'child',
    back: (_, cloth) => dot(cloth, 0, -30, 5.5),
    front: (hair, cloth) =>
      fill(hair, fringe) +
      fill(cloth, 'M-20-10C-20-22-12-29 0-29S20-22 20-10Z') +
      line(warm.cream, 6, 'M-18-10Q0-14 18-10'),
  },
  { back: hair => dot(hair, 0, -7, 24.5), front: hair => fill(hair, cropped) },
  {
    look: 'feminine',
    back: hair => fill(hair, 'M-23 14C-27-16-16-27 0-27S27-16 23 14Q12 18 0 16T-23 14Z'),
    front: hair => fill(hair, fringe),
  },
  {
    look: 'feminine',
    back: hair => fill(hair, 'M-19 30C-30 28-23 12-23-4C-23-18-14-27 0-27S23-18 23-4C23 12 30 28 19 30Z'),
    front: hair => fill(hair, parted),
  },
  {
    look: 'feminine',
    back: hair =>
      fill(
        hair,
        'M-16 28C-28 30-28 20-24 14C-30 7-26 0-23-5C-22-20-12-27 0-27S22-20 23-5C26 0 30 7 24 14C28 20 28 30 16 28Z',
      ),
    front: hair => fill(hair, swept),
  },
  { look: 'feminine', back: hair => dot(hair, 0, -29, 8), front: hair => fill(hair, drawnBack) },
  {
    look: 'feminine',
    back: hair => fill(hair, 'M10-24C30-30 34-6 27 18C20 12 20-4 10-14Z'),
    front: hair => fill(hair, drawnBack),
  },
  {
    look: 'feminine',
    only: 'child',
    back: hair => dot(hair, -17, -21, 9) + dot(hair, 17, -21, 9),
    front: hair => fill(hair, parted),
  },
  {
    look: 'feminine',
    only: 'child',
    back: hair => fill(hair, 'M-18-4C-32-6-34 14-26 24C-20 20-18 8-18-4ZM18-4C32-6 34 14 26 24C20 20 18 8 18-4Z'),
    front: hair => fill(hair, parted),
  },
  {
    look: 'feminine',
    only: 'adult',
    back: (_, cloth) =>
      fill(cloth, 'M-20 0C-20 18-23 24-27 28C-33 35-26 40-16 41Q0 43 16 41C26 40 33 35 27 28C23 24 20 18 20 0Z'),
    front: (_, cloth) =>
      `<path fill="${cloth}" fill-rule="evenodd" d="M0-27C17-27 24-15 23 2C22 18 13 29 0 30C-13 29-22 18-23 2C-24-15-17-27 0-27ZM0-17C-12-17-16-9-16 1S-10 20 0 20S16 11 16 1S12-17 0-17Z"/>`,
  },
]

const collar = fill('#fff', 'M38 70L48 81L41 86L33 72ZM58 70L48 81L55 86L63 72Z')
const stripes = line(warm.cream, 2.5, 'M30 87H66M27 93H69')
const dungarees = (cloth: string) => line(cloth, 5, 'M35 84V96M61 84V96') + fill(cloth, 'M35 91H61V96H35Z')

/** Children have a larger, rounder head with the eyes further down, and narrow shoulders. */
const figures = {
  child: {
    head: 'M-18.5-3C-18-17-10-22 0-22S18-17 18.5-3C21 11 11 19 0 19S-21 11-18.5-3Z',
    body: 'M19 96C19 87 28 82 38 81H58C68 82 77 87 77 96Z',
    eyes: { y: 3, apart: 8, size: 2.2 },
    place: { x: 48, y: 54, scale: 1.28 },
    details: [() => '', () => stripes, dungarees],
  },
  adult: {
    head: 'M-17-4C-17-18-9-21 0-21S17-18 17-4C17 10 9 21 0 21S-17 10-17-4Z',
    body: 'M8 96C8 80 20 73 36 70H60C76 73 88 80 88 96Z',
    eyes: { y: -1, apart: 7, size: 1.8 },
    place: { x: 48, y: 42, scale: 1.08 },
    details: [() => '', () => '', () => collar],
  },
}

/** Choices that look random but follow from the seed alone. */
function chooser(seed: string) {
  let state = 2166136261
  for (const letter of seed) state = Math.imul(state ^ letter.codePointAt(0)!, 16777619)
  return <Choice,>(choices: readonly Choice[]) => {
    state = (state + 0x9e3779b9) | 0
    let mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad)
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97)
    return choices[((mixed ^ (mixed >>> 15)) >>> 0) % choices.length]!
  }
}

/** Open eyes, or now and then eyes that laugh. */
function eyePair({ y, apart, size }: { y: number; apart: number; size: number }, laughing: boolean) {
  if (!laughing) return dot(ink, -apart, y, size) + dot(ink, apart, y, size)
  const arc = (x: number) => `M${x - 2.5} ${y + 1}Q${x} ${y - 3} ${x + 2.5} ${y + 1}`
  return line(ink, 2, arc(-apart) + arc(apart))
}

function glasses({ y, apart }: { y: number; apart: number }) {
  const rim = (x: number) => `<circle stroke="${ink}" stroke-width="1.5" cx="${x}" cy="${y}" r="5.5"/>`
  return rim(-apart) + rim(apart) + line(ink, 1.5, `M${5.5 - apart} ${y}H${apart - 5.5}`)
}

/**
 * A friendly face for someone of the school. The same seed always gives the same portrait.
 * `look` leaves out the hairstyles that would surprise beside a name.
 */
export function portrait(seed: string, kind: Kind, look?: Look): string {
  const pick = chooser(seed)
  const oneIn = (count: number) => pick(Array.from({ length: count }, (_, i) => i === 0))
  const { head, body, eyes, place, details } = figures[kind]

  const { skin, shade, hair } = pick(skins)
  const { back, front } = pick(
    hairstyles.filter(style => (!style.only || style.only === kind) && (!style.look || !look || style.look === look)),
  )
  const hairColour = pick(kind === 'adult' && oneIn(5) ? greyHair : hair)
  const coat = pick(clothes)
  const secondCloth = pick(clothes.filter(colour => colour !== coat))

  const face = [
    back?.(hairColour, secondCloth) ?? '',
    fill(shade, 'M-6 10V26Q0 32 6 26V10Z'),
    dot(skin, -18, eyes.y + 1, 4),
    dot(skin, 18, eyes.y + 1, 4),
    fill(skin, head),
    kind === 'child' ? `<g opacity=".3">${dot(warm.coral, -12, 9, 3.2)}${dot(warm.coral, 12, 9, 3.2)}</g>` : '',
    front?.(hairColour, secondCloth) ?? '',
    eyePair(eyes, oneIn(6)),
    line(shade, 2, `M-1 ${eyes.y + 4.5}H1`),
    fill('#fff', `M-5 ${eyes.y + 9}H5Q4 ${eyes.y + 14} 0 ${eyes.y + 14}T-5 ${eyes.y + 9}Z`),
    oneIn(8) ? glasses(eyes) : '',
  ]
  return svg(96, 96, [
    fill(pick(grounds), 'M0 0H96V96H0Z'),
    fill(coat, body),
    pick(details)(secondCloth),
    at(place.x, place.y, face.join(''), { scale: place.scale }),
  ])
}
