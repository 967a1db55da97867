import { screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderApp } from '../../../test/render'
import { lazyScreen } from './lazyScreen'

jest.mock('expo-router', () => ({ useIsFocused: () => true, useLocalSearchParams: () => ({}) }))

let isBroken = true
function Broken() {
  if (isBroken) throw new Error('A record is damaged')
  return <Text>The page</Text>
}

test('a page that fails leaves what stands around it, and can be drawn again', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const Page = lazyScreen(async () => ({ default: Broken }))
  await renderApp(
    <>
      <Text>The rail</Text>
      <Page />
    </>,
  )
  const retry = await screen.findByText('Go back')
  expect(screen.getByText('The rail')).toBeTruthy()
  isBroken = false
  await userEvent.press(retry)
  expect(await screen.findByText('The page')).toBeTruthy()
})
