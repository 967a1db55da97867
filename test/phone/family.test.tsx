import { idOf } from '../../sandbox/seeds/ids.mts'
import { open, openApp, press, scan, see, signIn } from './phone'

openApp()
beforeAll(() => signIn('parent'))

const ida = `/my-child/${idOf('Ida Brunner of parent@oakvane.test')}`

// A screen by its address, and a text that only the school’s data can bring there.
test.each([
  ['/my-child', 'Lena Brunner'],
  [`${ida}/general`, 'AUTHORIZED PICKUPS'],
  [`${ida}/health`, 'Nut allergy'],
  [`${ida}/attendance`, 'Attendance Record'],
  [`${ida}/meals`, 'Health Concern'],
  ['/my-bills', 'INV-108'],
  ['/my-calendar', 'Event Request'],
  ['/my-calendar/participate', 'Garden Day'],
  ['/my-lounge', 'Forest days'],
  ['/my-store/my-voucher', 'PURCHASE'],
  ['/my-store/my-camp', 'Help your little one join our camps.'],
  ['/my-store/my-extra-day', 'Pick A Date'],
  ['/my-profile', 'parent@oakvane.test'],
])('%s shows what the school has', async (address, text) => {
  open(address)
  await see(text)
})

test('a photo goes to the school', async () => {
  open(ida)
  await press('Change photo of Ida Brunner')
  await press('Photos and Videos')
  await see('Student profile has been updated successfully')
})

test('a child is signed in at the door', async () => {
  await press('Sign In/Out')
  await scan()
  await press('Sign In Ida Brunner')
  await see('Child signed in successfully')
})

test('whoever signs out is asked to sign in', async () => {
  await press('Mara, your account')
  await press('Log out')
  await see('Sign in to your account')
})
