import { liftOver } from './clearOfNotices'

const box = (top: number, bottom: number, left = 0, right = 390) => ({ top, bottom, left, right })

test.each([
  ['buttons above them leave notices where they are', [box(700, 780)], 0],
  ['so do buttons below the window', [box(830, 878)], 0],
  ['and those beside them', [box(780, 828, 0, 120)], 0],
  ['buttons in their place lift them', [box(800, 848)], 36],
  ['as do those into which they would be lifted', [box(740, 776), box(800, 848)], 96],
])('%s', (_, buttons, lift) => expect(liftOver(box(780, 828, 124, 374), buttons)).toBe(lift))
