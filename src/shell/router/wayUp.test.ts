import { findWayUp } from './wayUp'

jest.mock('expo-router', () => ({}))

test.each([
  ['/my-child', '', undefined],
  ['/my-child/5', 'childId=5', '/my-child'],
  ['/my-child/5/health', 'childId=5&parentId=7', '/my-child/5?parentId=7'],
  ['/my-profile/7', 'userId=7', undefined],
  ['/my-profile/7/general', 'userId=7&mode=edit', '/my-profile/7?mode=edit'],
  ['/my-lounge/9', 'folderId=9', undefined],
  ['/my-lounge/9', 'folderId=9&from=/my-child', '/my-child'],
  ['/lounge', 'from=onboarding', '/onboarding'],
  ['/my-child', 'from=//evil.example', undefined],
  ['/onboarding/form', 'existing_user=true&from=/my-child', undefined],
  ['/onboarding/form', 'existing_user=false', '/onboarding?existing_user=false'],
])('from %s?%s the arrow leads to %s', (path, query, way) => {
  const segments = ['[childId]', '[userId]', '[folderId]']
  expect(findWayUp(path, segments, Object.fromEntries(new URLSearchParams(query)))).toBe(way)
})
