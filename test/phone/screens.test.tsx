import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { idOf } from '../../sandbox/seeds/ids.mts'
import { loungeId } from '../../sandbox/seeds/lounge.mts'
import { countAreas, openApp, press, see, signIn, visit } from './phone'

openApp()

const ida = `/my-child/${idOf('Ida Brunner of parent@oakvane.test')}`
const mara = `/my-profile/${idOf('parent@oakvane.test')}`

/** An event by its place among those of the sandbox. */
const eventId = (count: number) => idOf(`${idOf(`event ${count}`)}, by reference`)

visit('parent', {
  '/my-child': 'Lena Brunner',
  [ida]: 'Toddler, ',
  [`${ida}/general`]: 'AUTHORIZED PICKUPS',
  [`${ida}/general?mode=edit-profile`]: 'School Leaving Date',
  [`${ida}/general?mode=edit-picker`]: 'Elsbeth Brunner',
  [`${ida}/health`]: 'Nut allergy',
  [`${ida}/attendance`]: 'Attendance Record',
  [`${ida}/meals`]: 'Nuts, Gluten, Lactose',
  '/door-access': 'Please scan',
  '/my-bills': 'INV-108',
  [`/assets/${loungeId('Photos', 'Puddles.jpg')}`]: 'Puddles.jpg',
  '/my-calendar': 'Event Request',
  [`/my-calendar/event-details?eventId=${eventId(11)}`]: 'We walk to the lake with our lanterns.',
  [`/my-calendar/edit-event?eventId=${eventId(33)}`]: 'Watch Me Work',
  '/my-calendar/participate': 'Garden Day',
  '/my-calendar/participate/new': 'Event description',
  '/my-lounge': 'Forest days',
  [`/my-lounge/${loungeId('Rooms', 'Acorn', 'Baking bread')}`]: 'Reading corner.jpg',
  '/my-store': 'Join camps and avail extra care from this section.',
  '/my-store/my-camp': 'Help your little one join our camps.',
  '/my-store/my-extra-day': 'Pick A Date',
  '/my-store/my-extra-day/my-extra-day-requests': 'No extra day requests found.',
  '/my-store/my-voucher': 'Ten hours',
  '/my-store/my-voucher/my-extra-hour-requests': 'No extra hour requests found.',
  '/my-profile': 'parent@oakvane.test',
  [`${mara}/general`]: 'Kantonsspital Zürich',
  [`${mara}/general?mode=edit-profile`]: 'Marital status',
  [`${mara}/children`]: 'Fifth Child',
  [`${mara}/quick-actions/change-password`]: 'Current Password',
  [`${mara}/quick-actions/delete-account`]: 'You are about to delete your account',
})

const robots = new URLSearchParams({
  campId: idOf(`${idOf('camp Robot Workshop')}, by reference`),
  childId: idOf('Malin Vetsch of parent4@oakvane.test'),
})

visit('parent4', {
  [`/my-store/my-camp/register-camp?${robots}`]: 'We build small robots',
  [`/my-store/my-camp/register-camp/register-confirmation?${robots}`]: 'Late Registration Fee',
})

visit('pickup', {
  '/my-child': 'Lena Brunner',
  '/door-access': 'Please scan',
  '/my-profile': 'Elsbeth Brunner',
})

visit('guest', { '/': 'You are signed in as a guest of the school.' })

visit('nobody', {
  '/forgot-password': 'Get reset link',
  '/reset-password?token=old': 'The link has either expired',
  '/pin-login': 'Sign in with PIN',
  '/onboarding': 'Welcome to Oakvane!',
  '/onboarding/form/children': 'First Child',
  '/onboarding/pricing': 'This pricing is per month for all age group',
  '/book-tour': 'Eichenhof 3, 8800, Thalwil',
  '/lounge': 'Open day',
  [`/pay?amount=14500&scope=Bill&id=${idOf(`${idOf('bill 102')}, by reference`)}`]: 'CHF 145',
  '/payment-complete?status=fulfilled': 'Payment Successful!',
  '/pin-door-access?pin=0427': 'Please scan',
  '/nowhere': 'You must not be here!',
})

test('whoever signs out leaves nothing below the pages of the next person', async () => {
  await signIn('parent')
  await press('Mara, your account')
  await press('Log out')
  await see('Sign in to your account')
  expect(countAreas()).toBe(0)
  await signIn('parent2')
  await see('Jana Keller')
  expect(countAreas()).toBe(1)
})

test('a phone that can’t store anything signs people out and in all the same', async () => {
  const writes = [
    jest.spyOn(SecureStore, 'setItemAsync'),
    jest.spyOn(SecureStore, 'deleteItemAsync'),
    jest.spyOn(AsyncStorage, 'setItem'),
  ]
  for (const write of writes) write.mockRejectedValue(new Error('The storage is full.'))
  for (const name of ['Jonas', 'Mara']) {
    await press(`${name}, your account`)
    await press('Log out')
    await see('Sign in to your account')
    await signIn('parent')
  }
})
