import { oneArea } from './oneArea'

const after = (...names: string[]) => {
  const state = { index: names.length - 1, routes: names.map(name => ({ name })) }
  const { getStateForAction } = oneArea({ getStateForAction: () => ({ state }) } as never)
  const { state: left } = getStateForAction!({} as never, {} as never, {} as never) as { state: typeof state }
  return [left.index, ...left.routes.map(({ name }) => name)]
}

test.each([
  ['signing out', ['(app)', 'assets/[assetId]', 'index'], [0, 'index']],
  ['a way back into the area', ['(app)', 'pay', '(app)'], [1, 'pay', '(app)']],
  ['a page above the area', ['(app)', 'assets/[assetId]'], [1, '(app)', 'assets/[assetId]']],
])('%s leaves one area at most', (_, before, left) => {
  expect(after(...before)).toEqual(left)
})
