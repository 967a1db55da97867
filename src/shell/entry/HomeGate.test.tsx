import { screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { renderApp } from '../../../test/render'
import { HomeGate } from './HomeGate'

jest.mock('@/shell/router/useExtendedRouter', () => ({ useExtendedRouter: () => ({}) }))
jest.mock('expo-router', () => ({ usePathname: () => '/my-child' }))

test.each([
  ['android', 'There are new changes in the app. Kindly update your app to continue using.'],
  ['ios', 'Before you begin, we need you to complete your profile.'],
] as const)('after a new version for Android a parent without an address reads on %s: %s', async (os, text) => {
  jest.replaceProperty(Platform, 'OS', os)
  await renderApp(<HomeGate />, {
    'GET /authenticated': { json: { authenticated: true } },
    'GET /users/current': { json: { user: { _id: 'me', role: { name: 'parent' }, profile: {} } } },
    'GET /versions/app_versions': { json: { versions: { android_latest_major: 59 } } },
  })
  expect(await screen.findByText(text)).toBeVisible()
})
