import { inAppPath } from './inAppPath'

test.each([
  ['/calendar?title=Zo%C3%AB', true],
  ['/store?offer=20%', false],
  ['/my-child/%zz', false],
  ['//elsewhere.example', false],
  ['/\\elsewhere.example', false],
  ['/%09/elsewhere.example', false],
  ['/\t\\elsewhere.example', false],
  ['/%2Felsewhere.example', false],
  ['https://elsewhere.example', false],
  [undefined, false],
])('%s leads to a page of the app: %s', (address, isInApp) => {
  expect(inAppPath(address)).toBe(isInApp ? address : undefined)
})
