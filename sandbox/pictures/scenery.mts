import { teal, warm } from './colours.mts'
import { acorn, at, curve, dot, fill, line, oakLeaf, soft } from './shapes.mts'

/** What hangs from an oak's twig and from an alder's, at 0 0. */
export const hangingAcorn = (cup: string, nut: string) => line(cup, 4, 'M0-14V2') + acorn(nut, cup)
export const catkins = (stalk: string, blossom: string) =>
  line(stalk, 3, 'M-8-14V0M8-14V6') + line(blossom, 10, 'M-8 4V32M8 12V50')

/** A broad old oak, 100 high, standing on 0 0. */
export function oakTree(crown: string, light: string, trunk: string = warm.bark) {
  return (
    fill(
      crown,
      curve(
        '-14,-32 -34,-30 -48,-42 -44,-58 -38,-74 -22,-84 -8,-97 12,-96 24,-84 40,-76 44,-60 50,-44 36,-30 14,-33',
        true,
      ),
    ) +
    fill(light, 'M-30-62C-28-76-16-80-8-78C-2-90 16-88 18-76C8-80-2-76-6-66C-14-70-24-68-30-62Z') +
    fill(trunk, 'M-5 0C-3-10-4-20-5-30L-16-42L-12-44L-3-37L-1-52H3L4-38L14-47L17-44L6-30C5-20 5-10 9 0Z')
  )
}

/** A slender alder, 60 high, standing on 0 0. */
export function alderTree(crown: string, trunk: string) {
  return (
    fill(crown, 'M0-60C12-58 18-42 17-29C16-15 8-10 0-10S-16-15-17-29C-18-42-12-58 0-60Z') +
    line(trunk, 2.4, 'M0 0V-42M0-22L7-29M0-28L-6-34')
  )
}

/** A weather vane, 180 wide and 90 high, standing on 0 0: an arrow with an oak leaf for its tail. */
export const weatherVane = (colour: string) =>
  line(colour, 10, 'M0 0V-88M-50-68H30') +
  soft(colour, 6, 'M-72-68L-46-83V-53Z') +
  at(14, -68, oakLeaf(colour), { scale: 0.82, turn: 90 })

/** The school, 100 wide and 76 high, standing on 0 0. An oak leaf turns in the wind on its gable. */
export function schoolHouse() {
  const window = (colour: string, x: number, y: number) =>
    fill(colour, `M${x - 4} ${y}V${y - 7}A4 4 0 0 1 ${x + 4} ${y - 7}V${y}Z`)
  return (
    fill(warm.straw, 'M14-24H58V0H14Z') +
    soft(teal[700], 4, 'M14-23L20-35H54L61-23Z') +
    fill(warm.cream, 'M-27 0V-28L-4-46L19-28V0Z') +
    line(warm.coral, 6, 'M-31-25L-4-47L23-25') +
    at(-4, -50, weatherVane(teal[900]), { scale: 0.2 }) +
    dot(teal[400], -4, -31, 4) +
    fill(teal[700], 'M-10 0V-13A6 6 0 0 1 2-13V0Z') +
    window(teal[400], -18, -8) +
    window(teal[400], 10, -8) +
    [29, 40, 51].map(x => window(teal[700], x, -7)).join('')
  )
}

/** Skin and hair of the small figures. */
export const skins = { light: '#F3C9A5', tan: '#D39C72', brown: '#A9714C', deep: '#7C4E36' }
export const hairs = { red: '#A65B34', brown: '#5A3B2C', black: '#2A2422' }

type Person = { coat: string; hair: string; skin: string; arms?: string; legs?: string }

/** A child, 30 high, standing on 0 0. Arms and legs are lines, so that every child can do something else. */
export function child({ coat, hair, skin, arms = 'M-4-16L-8-9M4-16L8-9', legs = 'M-2.5-7V-1M2.5-7V-1' }: Person) {
  return (
    line(teal[900], 3, legs) +
    line(coat, 3.2, arms) +
    fill(coat, 'M-3-19H3Q5-19 5.5-16L7-7Q7-6 6-6H-6Q-7-6-7-7L-5.5-16Q-5-19-3-19Z') +
    dot(skin, 0, -24, 5.6) +
    fill(hair, 'M-6-23C-7-32 7-32 6-23C4-25 2-27-1-27C-3-27-5-25-6-23Z')
  )
}

/** A grown-up, 46 high, standing on 0 0. */
export function grownUp({ coat, hair, skin, arms = 'M-5-32L-9-20M5-32L9-20', legs = 'M-3-14V-1M3-14V-1' }: Person) {
  return (
    line(teal[900], 3.4, legs) +
    line(coat, 3.6, arms) +
    fill(coat, 'M-4-35H4Q7-35 7-31L8-14Q8-12 6-12H-6Q-8-12-8-14L-7-31Q-7-35-4-35Z') +
    dot(skin, 0, -40, 5.4) +
    fill(hair, 'M-6-38C-7-49 7-49 6-39C4-41 2-43-1-43C-3-43-5-41-6-38Z')
  )
}

/** A handcart with two small children in it, 34 wide, standing on 0 0. */
export function handcart() {
  const passenger = (x: number, skin: string, hair: string) =>
    at(x, 4, dot(skin, 0, -24, 5) + fill(hair, 'M-5.4-23C-6-31 6-31 5.4-23C3-25 2-26-1-26C-3-26-4-25-5.4-23Z'))
  return (
    passenger(-8, skins.light, hairs.red) +
    passenger(7, skins.deep, hairs.black) +
    soft(warm.coral, 3, 'M-16-15H16L14-6H-14Z') +
    dot(teal[900], -9, -4, 4.5) +
    dot(teal[900], 9, -4, 4.5) +
    dot(warm.cream, -9, -4, 1.5) +
    dot(warm.cream, 9, -4, 1.5)
  )
}

/** A child who sits on 0 0 and reads. */
export function reader({ coat, hair, skin }: Person) {
  return (
    line(teal[900], 3.2, 'M2-1.5H13') +
    fill(coat, 'M-6 0C-6-8-5-14 0-14S6-8 6 0Z') +
    soft(warm.coral, 1, 'M8-11L14-13V-6L8-4Z') +
    line(coat, 3, 'M2-10L8-7') +
    dot(skin, 1, -18, 5.4) +
    fill(hair, 'M-5-16C-7-26 7-27 7-18C4-20 3-21 0-21C-2-21-3-18-5-16Z')
  )
}
