import { leave, open, openApp, press, see, signIn } from './phone'

openApp()
beforeAll(async () => {
  await signIn('parent4')
  await see('Malin')
})

test('whoever has booked an extra day is asked to pay', async () => {
  open('/my-store/my-extra-day')
  await press('Pick A Date')
  // On Wednesdays Malin stays at home otherwise.
  const day = new Date()
  do day.setDate(day.getDate() + 1)
  while (day.getDay() !== 3)
  if (day.getMonth() !== new Date().getMonth()) await press('Next month')
  await press(
    day
      .toLocaleDateString('en-GB', { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' })
      .replace(',', ''),
  )
  await see('160 CHF')
  await press('Register')
  await see('CHF 160')
  await leave()
})

test('a file of the lounge shows its link', async () => {
  open('/my-lounge')
  await press('Actions for Forest days')
  await press('Get Link')
  await see('Copy')
})
