import { place } from './place'

const phone = { width: 390, height: 844 }
const menu = { width: 190, height: 300 }

test.each([
  ['below, in line with its left edge', { x: 20, y: 100, width: 80, height: 40 }, 'bottom left', [20, 148]],
  ['centred above', { x: 150, y: 500, width: 90, height: 40 }, 'top', [100, 192]],
  ['above when there is no room below', { x: 20, y: 700, width: 80, height: 40 }, 'bottom left', [20, 392]],
  ['within the window at its right edge', { x: 340, y: 100, width: 40, height: 40 }, 'bottom left', [192, 148]],
  ['below what leaves no room on either side', { x: 100, y: 400, width: 190, height: 40 }, 'right', [100, 448]],
  ['on the other side when the left one is too narrow', { x: 20, y: 400, width: 40, height: 40 }, 'left', [68, 270]],
] as const)('a menu opens %s', (_, opener, placement, [x, y]) => {
  expect(place(opener, menu, phone, placement)).toMatchObject({ x, y })
})

test('what is too high for every side scrolls, and covers its opener rather than shrink to nothing', () => {
  const long = { width: 190, height: 2000 }
  expect(place({ x: 0, y: 600, width: 80, height: 40 }, long, phone, 'bottom')).toMatchObject({ maxHeight: 584, y: 8 })
  const besideKeyboard = { width: 390, height: 300 }
  expect(place({ x: 0, y: 130, width: 80, height: 40 }, long, besideKeyboard, 'bottom')).toMatchObject({
    maxHeight: 240,
    y: 52,
  })
})
