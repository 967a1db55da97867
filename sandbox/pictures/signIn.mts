import { teal, warm } from './colours.mts'
import {
  alderTree,
  catkins,
  child,
  grownUp,
  hairs,
  handcart,
  hangingAcorn,
  oakTree,
  reader,
  schoolHouse,
  skins,
} from './scenery.mts'
import { alderLeaf, at, curve, dot, fill, hill, line, oakLeaf, scatter, svg } from './shapes.mts'

const grass = line(teal[500], 1.6, 'M-4 0L-5.5-4M0 0V-6M4 0L5.5-4')

/**
 * The school among its hills. Phones see the 390 units in the middle. Screens wider than the drawing cut off its top,
 * so nothing stands higher than y = 50.
 */
const meadow = svg(
  1440,
  178,
  [
    dot(warm.straw, 746, 100, 34),
    hill(teal[50], '0,100 130,84 300,116 470,96 620,112 800,90 980,116 1180,82 1330,100 1440,92'),
    hill(teal[100], '0,140 120,134 290,108 460,132 620,116 780,132 900,128 1090,108 1260,136 1440,112'),
    at(250, 114, alderTree(teal[300], teal[600]), { scale: 0.7 }),
    at(280, 112, alderTree(teal[400], teal[700]), { scale: 0.95 }),
    at(1086, 112, alderTree(teal[400], teal[700]), { scale: 0.9 }),
    at(1118, 114, alderTree(teal[300], teal[600]), { scale: 0.65 }),
    hill(teal[300], '0,120 110,126 300,150 460,140 620,122 760,140 900,150 1100,142 1300,126 1440,136'),
    at(606, 126, schoolHouse()),
    hill(teal[400], '0,160 200,164 380,150 560,154 700,156 860,134 1010,146 1200,158 1440,150'),
    // The path from the school's door.
    fill(warm.cream, 'M597 125Q602 138 640 144T696 178H738Q716 152 662 142Q620 134 609 125Z'),
    scatter(grass, [
      [330, 168, 0, 1],
      [548, 168, 0, 1],
      [664, 171, 0, 1],
      [812, 160, 0, 1],
      [934, 158, 0, 1],
      [1060, 166, 0, 1],
    ]),

    at(852, 142, oakTree(teal[600], teal[500]), { scale: 0.9 }),
    at(880, 143, reader({ coat: warm.ochre, hair: hairs.brown, skin: skins.tan })),

    line(teal[700], 0.8, 'M773 138Q788 112 792 78'),
    at(792, 78, fill(warm.coral, 'M0 0L-11-13L0-24L11-13Z'), { turn: 14 }),
    at(764, 164, child({ coat: warm.coral, hair: hairs.black, skin: skins.brown, arms: 'M4-16L8-21M-4-16L-9-12' }), {
      scale: 1.15,
    }),
    at(736, 162, child({ coat: warm.ochre, hair: hairs.red, skin: skins.light, arms: 'M4-16L9-19M-4-16L-9-19' })),

    line(teal[900], 1.6, 'M414 146L432 140'),
    at(396, 158, handcart()),
    at(440, 159, grownUp({ coat: teal[700], hair: hairs.brown, skin: skins.light })),

    dot(warm.ochre, 1020, 110, 5),
    at(1016, 154, child({ coat: teal[700], hair: hairs.brown, skin: skins.tan, arms: 'M4-16L8-21M-4-16L-8-21' })),

    hill(teal[500], '0,142 110,148 230,164 380,180'),
    hill(teal[500], '1060,180 1210,166 1330,148 1440,140'),
  ],
  'xMidYMax slice',
)

/**
 * An oak branch reaches in from the left, an alder branch from the right. Phones see the half in the middle;
 * screens wider than the drawing cut off its lower part, so nothing hangs lower than y = 195.
 */
const canopy = svg(
  1440,
  272,
  [
    line(teal[200], 6, curve('-20,50 130,58 290,40 440,30 570,46')),
    scatter(oakLeaf(teal[100], '#fff'), [
      [40, 54, 40, 1],
      [60, 56, 142, 1.1],
      [160, 54, 44, 0.9],
      [180, 54, 134, 1],
      [290, 40, 40, 0.8],
      [320, 38, 138, 0.95],
      [430, 30, 50, 0.7],
      [450, 30, 140, 0.85],
      [560, 44, 60, 0.6],
      [568, 46, 112, 0.8],
    ]),
    scatter(hangingAcorn(teal[300], warm.straw), [
      [272, 54, 4, 1.1],
      [412, 42, -4, 0.95],
    ]),

    line(teal[200], 6, curve('1460,40 1310,56 1150,42 1000,28 880,42')),
    scatter(alderLeaf(teal[100], '#fff'), [
      [1400, 50, 320, 1.1],
      [1390, 50, 222, 1.2],
      [1280, 54, 316, 1],
      [1260, 54, 226, 1.1],
      [1150, 42, 320, 0.9],
      [1120, 40, 222, 1],
      [1010, 28, 310, 0.8],
      [990, 28, 218, 0.9],
      [890, 42, 300, 0.7],
      [882, 42, 250, 0.85],
    ]),
    scatter(catkins(teal[200], warm.straw), [
      [1176, 58, 4, 0.9],
      [1034, 44, -2, 0.75],
    ]),

    // Falling leaves, the lower the paler.
    at(330, 136, oakLeaf(teal[50], '#fff'), { turn: 130, scale: 0.6 }),
    at(164, 150, oakLeaf(teal[50], '#fff'), { turn: 74, scale: 0.5 }),
    at(252, 176, oakLeaf(teal.mist, '#fff'), { turn: 110, scale: 0.46 }),
    at(1098, 130, alderLeaf(teal[50], '#fff'), { turn: 240, scale: 0.6 }),
    at(1320, 150, alderLeaf(teal[50], '#fff'), { turn: 284, scale: 0.6 }),
    at(1196, 170, alderLeaf(teal.mist, '#fff'), { turn: 60, scale: 0.55 }),
  ],
  'xMidYMin slice',
)

export const signInPictures = { auth_wave: meadow, header_pattern: canopy }
