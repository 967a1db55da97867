import { screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { AccessibilityInfo, DeviceEventEmitter, Platform } from 'react-native'
import { idOf } from '../../sandbox/seeds/ids.mts'
import { loungeId } from '../../sandbox/seeds/lounge.mts'
import { leave, leaveAtOnce, open, openApp, press, see, signIn, type } from './phone'

const mara = idOf('parent@oakvane.test')
const isIPhone = Platform.OS === 'ios'

openApp()

test('who listens hears what is missing and how it went', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  const heard = () => announce.mock.calls.map(([text]) => text)
  await press('Sign In')
  await see('This field is required')
  await type('Email', 'parent@oakvane.test')
  await type('Password', 'wrong')
  await press('Sign In')
  // Both fields lacked the same. Android reads by itself what appears under them.
  const all = [...(isIPhone ? ['This field is required'] : []), 'The email or the password is wrong.']
  await waitFor(() => expect(heard()).toEqual(all))
})

/** Each part of what is drawn that has made room for the keyboard. */
const rooms = () =>
  screen.container.queryAll(({ props }) => {
    const { paddingBottom, height } = Object.assign({}, ...[props.style].flat(9))
    return paddingBottom === 336 || height === 508
  })

async function moveKeyboard(to: 'Show' | 'Hide') {
  // A phone has told everything its place by now.
  const event = { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 844 } }, persist() {} }
  for (const { props } of screen.container.queryAll(({ props }) => props.onLayout)) props.onLayout(event)
  const endCoordinates = { screenX: 0, screenY: 508, width: 390, height: 336 }
  const name = `keyboard${isIPhone ? 'Will' : 'Did'}${to}`
  DeviceEventEmitter.emit(name, { duration: 0, easing: 'keyboard', endCoordinates })
  await waitFor(() => expect(rooms()).toHaveLength(to === 'Show' ? 1 : 0))
}

test('the keyboard takes its part of each page, and only once', async () => {
  await moveKeyboard('Show')
  await moveKeyboard('Hide')
  await signIn('parent')
  await see('Lena Brunner')
  for (const [address, text] of [
    [`/my-profile/${mara}/quick-actions/change-password`, 'Confirm new password'],
    ['/my-calendar/participate/new', 'Event description'],
    ['/book-tour', 'Submit'],
  ] as const) {
    open(address)
    await see(text)
    await moveKeyboard('Show')
    await moveKeyboard('Hide')
  }
})

test('menus and calendars say nothing that phones don’t understand', async () => {
  open(`/my-child/${idOf('Ida Brunner of parent@oakvane.test')}?parentId=${mara}`)
  await press('Switch Child')
  await press('Moritz Brunner')
  open('/my-store/my-extra-day')
  await press('Pick A Date')
  await press(`Year: ${new Date().getFullYear()}`)
  await see(`${new Date().getFullYear() + 1}`)
  await leave()
  await leave()
})

test('a dialog can be left in the moment in which it comes, and opens again', async () => {
  open(`/my-lounge/${loungeId('Photos')}`)
  for (let i = 0; i < 2; i++) {
    await press('Chat')
    await leaveAtOnce()
    await press('Actions for Forest days')
    await press('Get Link')
    await leaveAtOnce()
  }
  await press('Chat')
  await see('Acorn')
  await leave()
})

test.each([
  ['Arztzeugnis vom 3.pdf', 'Arztzeugnis vom 3.pdf'],
  ['50 % off.pdf', '50 % off.pdf'],
  ['Seizure.mov', 'File size is larger than 5MB'],
])('with %s the school answers “%s”', async (name, answer) => {
  open(`/my-child/${idOf('Moritz Brunner of parent@oakvane.test')}/health`)
  await press('Add health concern')
  const papers = { canceled: false, assets: [{ uri: 'content://papers/1', name, lastModified: 0 }] } as const
  jest.mocked(getDocumentAsync).mockResolvedValueOnce(papers as never)
  await press('Choose file upload file upto 5 mb')
  await press('Browse')
  await see(answer)
  await leave()
  if (answer === name) await press('Discard Changes')
})
