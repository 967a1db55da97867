import { addDays, listDays, today, weekdayOf } from '../../sandbox/days.mts'
import { idOf } from '../../sandbox/seeds/ids.mts'
import { leave, miss, open, openApp, pay, pick, pickDay, press, scan, see, signIn, type } from './phone'

openApp()

const childOf = (parent: string, name: string) => `/my-child/${idOf(`${name} of ${parent}@oakvane.test`)}`
const [ida, lena, moritz] = ['Ida', 'Lena', 'Moritz'].map(name => childOf('parent', `${name} Brunner`))
const eventPage = (count: number) =>
  `/my-calendar/event-details?eventId=${idOf(`${idOf(`event ${count}`)}, by reference`)}`

/** As calendars name a day: "Thursday 24 December 2026". */
const nameOf = (day: string) =>
  new Date(day)
    .toLocaleDateString('en-GB', { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric', timeZone: 'UTC' })
    .replace(',', '')

const dateOf = (day: string) => day.split('-').reverse().join('.')

/** Chooses a day in the calendar that is open. It shows the month of tomorrow, or that of the day that is changed. */
async function pressDay(day: string, opensOn = addDays(today(), 1)) {
  if (day.slice(0, 7) > opensOn.slice(0, 7)) await press('Next month')
  await press(nameOf(day))
}

describe('a parent', () => {
  beforeAll(async () => {
    await signIn('parent')
    await see('Lena Brunner')
  })

  test('changes a child’s photo', async () => {
    open(ida!)
    await press('Change photo of Ida Brunner')
    await press('Photos and Videos')
    await see('Student profile has been updated successfully')
  })

  test('signs a child in at the door', async () => {
    open('/door-access')
    await scan()
    await press('Sign In Ida Brunner')
    await see('Child signed in successfully')
  })

  test('reports a leave', async () => {
    open(`${lena}/attendance?tab=leaveManagement`)
    await press('Report a leave')
    await press('Sick Leave')
    await pickDay('Start date')
    await pickDay('Last Date')
    await press('Confirm')
    await see('Leave has been created successfully')
  })

  test('describes a health concern', async () => {
    open(`${moritz}/health`)
    await press('Add health concern')
    await press('Nuts')
    await type('Name of health issue', 'Seizures')
    await type('Actions to be performed', 'Stay calm')
    await press('Add')
    await see('Student profile has been updated successfully')
  })

  test('names a pickup person', async () => {
    open(`${lena}/general?mode=edit-picker`)
    await press('Add New Pickup')
    await pick('Relationship', 'Family Friend')
    await type('First Name', 'Rosa')
    await type('Last Name', 'Meier')
    await type('Phone Number', '79 123 45 67')
    await type('Email', 'rosa@example.test')
    await press('Add')
    await see('Rosa Meier')
  })

  test('corrects the own profile', async () => {
    open(`/my-profile/${idOf('parent@oakvane.test')}/general?mode=edit-profile`)
    await type('City', 'Bern')
    await press('Save')
    await see('Bern')
  })

  test('asks for an event', async () => {
    const kind = { eventTypeId: idOf('event type Birthday Visit'), eventTypeTitle: 'Birthday Visit' }
    open(`/my-calendar/participate/new?${new URLSearchParams(kind)}`)
    await pickDay('Start Date')
    await pick('Start Time', 'OKAY')
    await pick('End Time', 'OKAY')
    await pick('Select your child', 'Lena Brunner')
    await type('Event description', 'Two cakes, one of them without nuts')
    await press('Add')
    await see('Event has been created successfully')
  })

  test('takes part in an event', async () => {
    open(eventPage(10))
    await press('Participate')
    await see('You have said that you are coming.')
  })

  test('pays a bill', async () => {
    open('/my-bills')
    await press(/^PAY NOW/i)
    await pay()
    await see('Payment successful.')
  })
})

describe('another parent', () => {
  beforeAll(async () => {
    await signIn('parent4')
    await see('Malin')
  })

  /** Malin stays at home otherwise. */
  const [first, second] = listDays(addDays(today(), 1), addDays(today(), 9)).filter(day =>
    /Wednesday|Friday/.test(weekdayOf(day)),
  )

  test('books a day of care and is asked to pay, moves it, and cancels it', async () => {
    open('/my-store/my-extra-day')
    await press('Pick A Date')
    await pressDay(first!)
    await see('160 CHF')
    await press('Register')
    await see('CHF 160')
    await leave()
    open('/my-store/my-extra-day/my-extra-day-requests')
    const actionsOn = (day: string) => `Actions for Malin Vetsch, ${dateOf(day)}`
    await press(actionsOn(first!))
    await press('Edit Request')
    await see('1 Day(s)')
    await pressDay(second!, first)
    await see(dateOf(second!))
    await press('Update')
    await see('Extra day request has been updated successfully.')
    await press(actionsOn(second!))
    await press('Cancel Request')
    await press(/^yes/i)
    await miss(dateOf(second!))
  })

  test('goes back to the page when a day that was picked is dropped', async () => {
    open('/my-store/my-extra-day')
    await press('Pick A Date')
    await pressDay(first!)
    await see('160 CHF')
    await leave()
    await press(/^discard/i)
    await press('Pick A Date')
    await see('0 CHF')
    await leave()
  })

  test('shares a folder of the lounge', async () => {
    open('/my-lounge')
    await press('Actions for Forest days')
    await press('Get Link')
    await press(/^Copy http/)
    await press('Done')
  })

  test('buys hours', async () => {
    open('/my-store/my-voucher')
    await press('PURCHASE')
    await press('Proceed Payment')
    await pay()
    await see('Payment successful.')
    await see('Ten hours')
  })
})

test('whoever had dialogs open when the session ended can sign in', async () => {
  await signIn('parent4')
  open('/my-store/my-voucher')
  await press('PURCHASE')
  await press('Proceed Payment')
  await see('Pay Now')
  await signIn('parent3')
})

describe('a third parent', () => {
  beforeAll(() => signIn('parent3'))

  test('orders lunches, takes one off, and stops them', async () => {
    open(`${childOf('parent3', 'Ladina Tschudi')}/meals`)
    await press('Subscribe')
    await press(/^For Specific Weeks/)
    await press('Subscribe')
    await press(/^\w+day \d/)
    await press('OKAY')
    await see('Meal subscription request has been submitted successfully.')
    await press('Adjust Meal')
    await press(/^For Specific Days/)
    await press('Cancel Meal')
    await pickDay('Date')
    await press('Done')
    await see('Daily subscription has been cancelled successfully.')
    await press('Adjust Meal')
    await press(/^Stop Ordering/)
    await press('Cancel Meal')
    await press('Got It')
    await see('Subscribe')
  })
})
