import { findInStack } from './stack'

jest.mock('expo-router', () => ({}))

const screen = (key: string) => ({ key })
const stack = (key: string, ...routes: object[]) => ({ key, type: 'stack', index: routes.length - 1, routes })

// The groups and one group, the page about the website above them, and on top a child among the tabs.
const state = stack(
  'root',
  { key: 'staff', state: stack('staff', screen('groups'), screen('group')) },
  screen('website'),
  { key: 'tabs', state: { key: 'tabs', type: 'tab', index: 1, routes: [screen('bills'), screen('child')] } },
)
const known = new Map([
  ['groups', '/groups'],
  ['group', '/groups/5?tab=staff&year=2'],
  ['website', '/get-web'],
  ['bills', '/my-bills'],
  ['child', '/my-child'],
])

test.each([
  ['/get-web', [{ target: 'root', count: 1 }]],
  [
    '/groups',
    [
      { target: 'staff', count: 1 },
      { target: 'root', count: 2 },
    ],
  ],
  ['/groups/5?year=2&tab=staff', [{ target: 'root', count: 2 }]],
  ['/my-child', []],
  ['/groups/5', undefined],
  // Another tab lies beside this one, not below it.
  ['/my-bills', undefined],
])('%s is reached by %j', (address, steps) => {
  expect(findInStack(state, address, known)).toEqual(steps)
})
