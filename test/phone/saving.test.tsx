import { waitFor } from '@testing-library/react-native'
import { File } from 'expo-file-system'
import { Dimensions } from 'react-native'
import { open, openApp, press, see, signIn } from './phone'

openApp()
beforeAll(async () => {
  const tablet = { width: 1024, height: 768, scale: 2, fontScale: 1 }
  Dimensions.set({ window: tablet, screen: tablet })
  await signIn('admin')
  await see('Attendance')
})

test.each([
  ['/attendance', ['More about attendance', 'Report'], /^\d{4}attendance-[\d-]{10}\.csv$/],
  ['/meals', ['Report'], /^\d{4}lunches\.csv$/],
  ['/attendance/qr', ['Download'], /^\d{4}door-code\.png$/],
])('the office saves on a tablet what %s offers', async (address, buttons, name) => {
  open(address)
  for (const button of buttons) await press(button)
  const saving = jest.mocked(File.downloadFileAsync)
  await waitFor(() => expect(saving.mock.lastCall?.[1].name ?? '').toMatch(name))
  await saving.mock.results.at(-1)!.value
  await see('File has been saved to your device.')
})
