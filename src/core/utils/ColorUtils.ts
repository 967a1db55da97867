type Pair = readonly [background: string, text: string]

const green: Pair = ['#E3F5E5', '#458C47']
const warmAndBlue: Pair[] = [
  ['#F1E6DD', '#C8732D'],
  ['#DEE6F4', '#5383EC'],
  ['#F1E1DB', '#C85824'],
]
/** Green comes up one time in ten. */
const pairs = [green, ...warmAndBlue, ...warmAndBlue, ...warmAndBlue]

const seeded = new Map<string, string>()

/** Colours that stand for a room, a group, a stage, an event type or a person. */
export const ColorUtils = {
  /**
   * The colour of a text, the same on every device whatever its case and blanks: a light shade for grounds, a dark one
   * for letters and borders. Seed it with the text as it is stored, not with its translation.
   */
  seedColor(text: string | null | undefined, dark = false): string {
    const key = `${dark}:${text ?? ''}`
    const known = seeded.get(key)
    if (known) return known
    const seed = hash(`${(text ?? '').replace(/ /g, '').toLowerCase()}chjyw`)
    const saturation = Math.min(55 + (seed % 25), seed % 100)
    const lightness = Math.max(60 + (seed % 20), seed % 90) + (dark ? -40 : 15)
    const color = ColorUtils.hslToHex(seed % 360, saturation, Math.min(lightness, 95))
    seeded.set(key, color)
    return color
  },

  /** From degrees and percentages to "#rrggbb". */
  hslToHex(hue: number, saturation: number, lightness: number): string {
    const [h, s, l] = [hue / 360, saturation / 100, lightness / 100]
    const q = l < 0.5 ? l * (1 + s) : l + s - l * s
    const p = 2 * l - q
    const channels = [h + 1 / 3, h, h - 1 / 3].map(turn => channel(p, q, turn))
    return `#${channels.map(value => toHex(Math.round(value * 255))).join('')}`
  },

  getRandomColorCombo: (): Pair => pairs[Math.floor(Math.random() * pairs.length)]!,
}

/** Only the shifted part is held to 32 bits; the sum may grow beyond them. */
function hash(text: string): number {
  let sum = 0
  for (let i = 0; i < text.length; i++) sum = (sum << 5) - sum + text.charCodeAt(i)
  return Math.abs(sum)
}

function channel(p: number, q: number, turn: number): number {
  const t = turn < 0 ? turn + 1 : turn > 1 ? turn - 1 : turn
  if (t < 1 / 6) return p + (q - p) * 6 * t
  if (t < 1 / 2) return q
  if (t < 2 / 3) return p + (q - p) * (2 / 3 - t) * 6
  return p
}

const toHex = (value: number) => value.toString(16).padStart(2, '0')
