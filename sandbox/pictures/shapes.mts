const round = (value: number) => Math.round(value * 10) / 10

/**
 * A whole picture. `fit` says which part stays in view when the box has another shape than the drawing
 * (an SVG "preserveAspectRatio").
 */
export function svg(width: number, height: number, shapes: string[], fit = 'xMidYMid meet') {
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} preserveAspectRatio="${fit}" fill="none">${shapes.join('')}</svg>`
}

/** Puts a shape, drawn around its own 0 0, at a place of the picture. */
export function at(x: number, y: number, shape: string, { scale = 1, turn = 0, flip = false } = {}) {
  const steps = [`translate(${round(x)} ${round(y)})`]
  if (turn) steps.push(`rotate(${turn})`)
  if (flip) steps.push(`scale(${-scale} ${scale})`)
  else if (scale !== 1) steps.push(`scale(${scale})`)
  return `<g transform="${steps.join(' ')}">${shape}</g>`
}

/** Where a repeated shape stands, which way its top points (in degrees) and how large it is. */
export type Place = [x: number, y: number, turn: number, scale: number]

export const scatter = (shape: string, places: Place[]) =>
  places.map(([x, y, turn, scale]) => at(x, y, shape, { turn, scale })).join('')

export const fill = (colour: string, path: string) => `<path fill="${colour}" d="${path}"/>`

export const line = (colour: string, width: number, path: string) =>
  `<path stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`

/** A filled shape with rounded corners. */
export const soft = (colour: string, corner: number, path: string) =>
  `<path fill="${colour}" stroke="${colour}" stroke-width="${corner}" stroke-linejoin="round" d="${path}"/>`

export const dot = (colour: string, x: number, y: number, radius: number) =>
  `<circle fill="${colour}" cx="${x}" cy="${y}" r="${radius}"/>`

/** A soft curve through all the points ("x,y x,y …"), as a hand would draw it. */
export function curve(points: string, closed = false) {
  const spots = points.split(' ').map(spot => spot.split(',').map(Number) as [x: number, y: number])
  const last = spots.length - 1
  const spot = (i: number) => spots[closed ? (i + spots.length) % spots.length : Math.min(Math.max(i, 0), last)]!
  let path = `M${spot(0).join(' ')}`
  for (let i = 0; i < (closed ? spots.length : last); i++) {
    const [before, from, to, after] = [spot(i - 1), spot(i), spot(i + 1), spot(i + 2)]
    const leaving = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6]
    const arriving = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6]
    path += `C${[...leaving, ...arriving, ...to].map(round).join(' ')}`
  }
  return closed ? `${path}Z` : path
}

/** Land below a skyline that runs from the left to the right, down past the lower edge of any picture. */
export const hill = (colour: string, skyline: string) => fill(colour, `${curve(skyline)}V900H${skyline.split(',')[0]}Z`)

/** An oak leaf, 100 high, its stalk at 0 0 and its tip upwards. */
export function oakLeaf(colour: string, vein?: string) {
  const blade = fill(
    colour,
    'M0 0C0-10 2-15 7-19C18-18 30-40 15-38C30-38 42-66 18-60C34-62 34-88 13-80C20-86 12-100 0-100' +
      'C-12-100-20-86-13-80C-34-88-34-62-18-60C-42-66-30-38-15-38C-30-40-18-18-7-19C-2-15 0-10 0 0Z',
  )
  return vein ? blade + line(vein, 2.5, 'M0-10V-84M0-25L11-34M0-25L-11-34M0-45L16-57M0-45L-16-57') : blade
}

/** An alder leaf, 80 high: round, with the notch at its tip. */
export function alderLeaf(colour: string, vein?: string) {
  const blade = fill(colour, 'M0 0C18-6 35-26 35-48C35-66 18-82 0-76C-18-82-35-66-35-48C-35-26-18-6 0 0Z')
  return vein ? blade + line(vein, 2.5, 'M0-10V-64M0-20L16-35M0-20L-16-35M0-38L18-54M0-38L-18-54') : blade
}

/** The outlines of an acorn, 44 wide and 56 high, which hangs from 0 0. */
export const acornCup =
  'M-22 24C-22 14-14 8-2.5 7V2.5Q-2.5 0 0 0T2.5 2.5V7C14 8 22 14 22 24Q22 29 17 29H-17Q-22 29-22 24Z'
export const acornNut = 'M-18 32.5H18C19 44 11 52 3 56Q0 57.5-3 56C-11 52-19 44-18 32.5Z'

export const acorn = (nut: string, cup: string) => fill(cup, acornCup) + fill(nut, acornNut)
