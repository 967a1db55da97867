import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { pickDay, press, type Screens, seen, type Writes, yes } from '../describe.mts'

const lunchesOf = (child: string) => ({
  who: 'parent3',
  at: `/my-child/${idOf(`${child} of parent3@oakvane.test`)}/meals`,
})
/** Flavia has lunches for some weeks, Ladina has none yet. */
const [fed, unfed] = [lunchesOf('Flavia Tschudi'), lunchesOf('Ladina Tschudi')]
const office = { who: 'admin', at: '/meals' }
const reason = { Reason: 'At the sea' }

const tick = (page: Page, name: RegExp) => seen(page.getByRole('radio', { name })).click()

/** Chooses the week in which the keyboard begins, or one further on. */
async function pickWeek(page: Page, weeksOn = 0) {
  await page.getByRole('gridcell').first().waitFor()
  for (let i = 0; i < weeksOn; i++) await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
}

async function adjust(page: Page, name: RegExp) {
  await press(page, 'Adjust Meal')
  await tick(page, name)
}

async function cancelDays(page: Page) {
  await adjust(page, /^For Specific Days/)
  await press(page, 'Cancel Meal')
}

async function actFor(page: Page, action: string) {
  await press(page, /^Actions for Flavia/)
  await page.getByRole('menuitem', { name: action }).click()
}

export const writes: Writes = {
  'mealSubscriptionRequest: until further notice': {
    ...unfed,
    async open(page) {
      await press(page, 'Subscribe')
      await tick(page, /^Long-term/)
    },
    request: 'POST /meal_subscription_request',
    send: 'Subscribe',
  },
  'mealSubscriptionRequest: some weeks': {
    ...unfed,
    async open(page) {
      await press(page, 'Subscribe')
      await tick(page, /^For Specific Weeks/)
      await press(page, 'Subscribe')
      await pickWeek(page)
    },
    request: 'POST /meal_subscription_request',
    send: 'OKAY',
  },
  'mealSubscriptionRequest: more weeks': {
    ...fed,
    open: page => press(page, 'Manage Meal'),
    async enter(page) {
      await press(page, 'Pick a date')
      await pickWeek(page, 3)
      await press(page, 'OKAY')
    },
    request: 'POST /meal_subscription_request',
    send: 'Update',
  },
  dailySubsCancellation: {
    ...fed,
    open: cancelDays,
    enter: page => pickDay(page, 'Date', 3),
    fill: reason,
    request: 'POST /daily_subscription_cancellation',
    send: 'Done',
  },
  reactivateDailySubscription: {
    ...fed,
    open: page => press(page, 'Edit'),
    enter: page => press(page, /^Order lunch again/),
    request: 'PUT /daily_subscription_cancellation/reactivate_daily_subscription',
    send: 'Done',
  },
  'mealSubsCancellation: by a parent': {
    ...fed,
    open: page => adjust(page, /^Stop Ordering/),
    request: 'PUT /meal_subscription_request/*/cancel_all_subscriptions',
    send: 'Cancel Meal',
  },
  'mealSubsCancellation: by the office': {
    ...office,
    async open(page) {
      await seen(page.getByRole('searchbox')).fill('Flavia')
      await actFor(page, 'Unsubscribe')
    },
    request: 'PUT /meal_subscription_request/*/cancel_all_subscriptions',
    send: yes,
  },
}

export const screens: Screens = {
  'child, lunches': fed,
  'child, days without lunch': {
    ...fed,
    open: cancelDays,
  },
  lunches: office,
  'log of lunches': { ...office, open: page => press(page, 'Overview') },
  'children with lunches': { ...office, open: page => press(page, /- Not Registered/) },
}
