import { largestFrame, moveFrame, resizeFrame } from './cropFrame'

const banner = { minimum: 3.3, maximum: 3.4 }

test.each([
  ['a photo loses what is above and below', { width: 3300, height: 2000 }, { x: 0, y: 500, width: 3300, height: 1000 }],
  ['a panorama loses its ends', { width: 5000, height: 1000 }, { x: 800, y: 0, width: 3400, height: 1000 }],
  ['a banner stays whole', { width: 3350, height: 1000 }, { x: 0, y: 0, width: 3350, height: 1000 }],
])('%s', (_, picture, frame) => {
  expect(largestFrame(picture, banner)).toEqual(frame)
})

test('a frame keeps its shape and never leaves the picture', () => {
  const picture = { width: 3300, height: 2000 }
  const frame = { x: 1000, y: 800, width: 330, height: 100 }
  expect(moveFrame(frame, -50, 1950, picture)).toEqual({ ...frame, x: 0, y: 1900 })
  expect(resizeFrame(frame, 660, picture)).toEqual({ x: 835, y: 750, width: 660, height: 200 })
  expect(resizeFrame(frame, 660, picture, { x: 0, y: 0 })).toEqual({ x: 1000, y: 800, width: 660, height: 200 })
  expect(resizeFrame(frame, 9999, picture)).toEqual({ x: 0, y: 350, width: 3300, height: 1000 })
})
