import { teal, warm } from './colours.mts'
import { alderTree, child, hairs, hangingAcorn, oakTree, schoolHouse, skins } from './scenery.mts'
import { acorn, alderLeaf, at, curve, dot, fill, hill, line, oakLeaf, scatter, soft, svg } from './shapes.mts'

/** Fallen leaves, tone on tone and everywhere alike: text in the school's colour stands on any part of it. */
const fallenLeaves = svg(
  1200,
  800,
  [
    fill(teal.mist, 'M0 0H1200V800H0Z'),
    scatter(at(0, 50, oakLeaf(teal[50], teal.mist)), [
      [90, 392, 40, 1.5],
      [570, 408, 130, 1.5],
      [1050, 396, 70, 1.5],
      [330, 130, 100, 1.5],
      [810, 140, 20, 1.5],
      [330, 664, 150, 1.5],
      [810, 676, 60, 1.5],
    ]),
    scatter(at(0, 40, alderLeaf(teal[50], teal.mist)), [
      [330, 404, 320, 1.5],
      [810, 396, 20, 1.5],
      [90, 136, 30, 1.5],
      [570, 126, 300, 1.5],
      [1050, 134, 330, 1.5],
      [90, 670, 300, 1.5],
      [570, 668, 340, 1.5],
      [1050, 662, 40, 1.5],
    ]),
  ],
  'xMidYMid slice',
)

/** The school on a windy day. */
const windyDay = svg(
  1200,
  240,
  [
    fill(teal[100], 'M0 0H1200V240H0Z'),
    dot(warm.cream, 470, 112, 50),
    hill(teal[200], '0,150 160,120 360,160 600,130 820,160 1020,126 1200,150'),
    at(226, 152, alderTree(teal[300], teal[500]), { scale: 0.9 }),
    at(262, 156, alderTree(teal[400], teal[600]), { scale: 1.2 }),
    hill(teal[300], '0,180 200,200 430,168 640,190 900,170 1200,200'),
    at(1010, 196, oakTree(teal[600], teal[500]), { scale: 1.4 }),
    at(670, 224, schoolHouse(), { scale: 2.1 }),
    hill(teal[400], '0,206 260,222 560,214 860,222 1200,196'),
    scatter(oakLeaf(warm.ochre), [
      [890, 70, 60, 0.26],
      [560, 52, 110, 0.24],
    ]),
    scatter(oakLeaf(warm.coral), [
      [850, 110, 100, 0.24],
      [400, 66, 50, 0.22],
    ]),
    scatter(oakLeaf(teal[500]), [
      [800, 50, 30, 0.22],
      [340, 120, 80, 0.22],
      [150, 60, 100, 0.22],
    ]),
  ],
  'xMidYMid slice',
)

const pennant = (colour: string) => soft(colour, 3, 'M-12 2H12L0 30Z')

/** A party in the meadow. */
const party = svg(
  600,
  240,
  [
    fill(teal[100], 'M0 0H600V240H0Z'),
    hill(teal[200], '0,140 130,120 300,150 460,124 600,146'),
    hill(teal[300], '0,186 160,170 330,182 600,166'),
    line(teal[700], 2, 'M80 64Q300 138 530 70'),
    at(150, 83, pennant(warm.coral), { turn: 14 }),
    at(200, 94, pennant(warm.cream), { turn: 10 }),
    at(250, 100, pennant(warm.ochre), { turn: 5 }),
    at(300, 102, pennant(teal[600])),
    at(350, 101, pennant(warm.coral), { turn: -4 }),
    at(400, 97, pennant(warm.cream), { turn: -8 }),
    at(450, 89, pennant(warm.ochre), { turn: -12 }),
    at(70, 190, oakTree(teal[600], teal[500]), { scale: 1.3 }),
    at(538, 184, oakTree(teal[600], teal[500]), { scale: 1.15, flip: true }),
    hill(teal[400], '0,210 200,196 420,204 600,192'),
    at(252, 223, child({ coat: warm.coral, hair: hairs.brown, skin: skins.light, arms: 'M-4-16L-9-21M4-16L10-14' }), {
      scale: 2.05,
    }),
    at(300, 227, child({ coat: warm.ochre, hair: hairs.black, skin: skins.deep, arms: 'M-4-16L-10-14M4-16L10-14' }), {
      scale: 2.05,
    }),
    at(348, 224, child({ coat: teal[700], hair: hairs.red, skin: skins.tan, arms: 'M-4-16L-10-14M4-16L10-21' }), {
      scale: 2.05,
    }),
  ],
  'xMidYMid slice',
)

/** The sun's way over a day, only just visible: a table stands on it. */
const dayArc = svg(
  800,
  400,
  [
    fill('#fff', 'M0 0H800V400H0Z'),
    `<path stroke="${teal[50]}" stroke-width="4" stroke-linecap="round" stroke-dasharray="0 16" d="M60 330Q400-210 740 330"/>`,
    dot(warm.cream, 560, 118, 44),
    hill(teal.mist, '0,300 180,270 400,320 620,276 800,310'),
    hill(teal[50], '0,360 220,372 480,346 800,366'),
  ],
  'xMidYMax slice',
)

/** The other way round: what is drawn for one side of a corner picture stands on the other. */
const mirrored = (...shapes: string[]) => at(200, 0, shapes.join(''), { flip: true })

/** An oak twig reaches in from the top left corner. */
const twig = svg(200, 200, [
  mirrored(
    line(teal[400], 5, curve('206,14 150,26 104,62')),
    scatter(oakLeaf(teal[200], '#fff'), [
      [176, 20, 330, 0.7],
      [150, 26, 262, 0.84],
      [170, 22, 190, 0.96],
    ]),
    at(106, 60, oakLeaf(teal[300], '#fff'), { turn: 236, scale: 0.86 }),
    at(126, 58, hangingAcorn(teal[700], warm.ochre), { scale: 0.9 }),
  ),
])

/** In the bottom right corner, an acorn has sprouted. */
const seedling = svg(200, 200, [
  mirrored(
    fill(teal[100], 'M0 84C64 84 124 126 142 200H0Z'),
    line(teal[600], 4, 'M72 104Q76 84 70 60'),
    at(71, 66, oakLeaf(teal[500], teal[200]), { turn: 58, scale: 0.52 }),
    at(70, 62, oakLeaf(teal[500], teal[200]), { turn: 304, scale: 0.6 }),
    at(72, 98, acorn(warm.ochre, teal[700]), { turn: 8, scale: 1.1 }),
    fill(teal[300], 'M0 148C60 136 130 152 172 200H0Z'),
  ),
])

export const banners = {
  header_bg: fallenLeaves,
  header_banner: windyDay,
  event_type_banner: party,
  schedule_bg: dayArc,
  top_corner_img: twig,
  bottom_corner: seedling,
}
