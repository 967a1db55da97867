import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { hide } from 'expo-splash-screen'
import { LuStorageService } from '@/core/services/LuStorageService'
import { renderApp } from '../../../test/render'
import SignInScreen from './SignInScreen'

const mockPush = jest.fn()
jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }))
jest.mock('@/shell/router/useExtendedRouter', () => ({ useExtendedRouter: () => ({ push: mockPush }) }))
jest.mock('@/shell/router/AppLink', () => ({ AppLink: jest.requireActual('react-native').Pressable }))
// The captcha's page, which posts its token as soon as it is there.
jest.mock('react-native-webview', () => {
  const { useEffect } = jest.requireActual('react')
  return {
    __esModule: true,
    default: ({ onMessage }: { onMessage: (message: object) => void }) =>
      useEffect(() => onMessage({ nativeEvent: { data: 'person' } }), [onMessage]),
  }
})

test('on a phone a parent signs in, and the session goes into the secure store', async () => {
  const { sent } = await renderApp(<SignInScreen />, {
    'POST /users/sign_in': { json: { uid: 'me' }, headers: { Authorization: 'Bearer 1' } },
    'GET /manifest': { json: { name: 'oakvane', app_name: 'Oakvane', icons: [], links: [] } },
  })
  // The page is there in place of the start picture.
  expect(hide).toHaveBeenCalled()
  await fireEvent.changeText(screen.getByLabelText('Email'), 'mara@oakvane.test')
  await fireEvent.changeText(screen.getByLabelText('Password'), 'secret')
  await fireEvent.press(screen.getByText('Sign In'))
  await waitFor(() => {
    expect(screen.getByLabelText('Email').props.value).toBe('')
    expect(screen.getByRole('button', { name: 'Sign In', busy: false })).toBeTruthy()
  })
  expect(await LuStorageService.getItem('token')).toBe('Bearer 1')
  expect(sent.find(({ method }) => method === 'POST')?.body).toEqual({
    user: { email: 'mara@oakvane.test', password: 'secret', remember_me: false },
    recaptcha_token: 'person',
  })
})
