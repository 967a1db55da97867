import { ink, teal, warm } from './colours.mts'
import { lettering } from './lettering.mts'
import { acorn, acornCup, acornNut, at, dot, fill, svg } from './shapes.mts'

/** The oak of the school's mark, around the acorn that hangs in it from 0 0. */
const oak =
  'M-5 59A19 19 0 0 1-27 49A19 19 0 0 1-34 19A19 19 0 0 1-15-5A19 19 0 0 1 15-5' +
  'A19 19 0 0 1 34 19A19 19 0 0 1 27 49A19 19 0 0 1 5 59V73Q5 79 10 84H-10Q-5 79-5 73Z'

/**
 * The school's mark, 100 by 100: an oak that shelters an acorn.
 * The oak is the acorn's ground, so the mark stands on white as well as on the school's colour.
 */
export const mark = at(50, 14, fill(teal[900], oak) + acorn(warm.ochre, warm.cream))

/** The mark in one colour: the acorn is cut out of the oak. */
export const plainMark = (colour: string) =>
  at(50, 14, `<path fill="${colour}" fill-rule="evenodd" d="${oak}${acornCup}${acornNut}"/>`)

function wideLogo(picture: string, first: string, second: string) {
  return svg(376, 114, [
    at(0, 0, picture, { scale: 1.14 }),
    at(127, 51, fill(first, lettering.oakvane), { scale: 0.05 }),
    at(127, 101, fill(second, lettering.alderwyn), { scale: 0.05 }),
  ])
}

export const logos = {
  web_logo: wideLogo(mark, teal[900], teal[700]),
  black_logo: wideLogo(plainMark(ink), ink, ink),
  phone_logo: svg(100, 100, [mark]),
  ellipse_logo: svg(100, 100, [
    dot(teal[100], 50, 50, 50),
    fill(teal[300], 'M11 81Q50 70 89 81A50 50 0 0 1 11 81Z'),
    at(14, 9, mark, { scale: 0.72 }),
  ]),
  'noti-logo': svg(100, 100, [dot(teal[700], 50, 50, 50), at(14, 13, plainMark('#fff'), { scale: 0.72 })]),
}
