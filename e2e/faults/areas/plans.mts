import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { dialogs, press, type Screens, seen, type Writes, yes } from '../describe.mts'

const planOf = (child: string) => ({
  who: 'parent3',
  at: `/my-child/${idOf(`${child} Tschudi of parent3@oakvane.test`)}/attendance?tab=schedule&subTab=plan`,
})

async function chooseMornings(page: Page) {
  await seen(page.getByRole('radio', { name: /^4 Mornings/ })).click()
  await press(page, 'Tue')
}

async function openWish(page: Page) {
  await seen(page.getByRole('radio', { name: 'Requested Plan' })).click()
  await seen(page.getByRole('button', { name: 'Edit Requested Plan' })).waitFor()
}

/** Read again with the plan, as what it may be depends on the child's own. */
const next = 'POST /leads/check_minimum_hours'

const requests = { who: 'admin', at: '/attendance/schedule-requests' }

export const writes: Writes = {
  childPlanChangeRequest: {
    ...planOf('Corsin'),
    open: page => press(page, 'Adjust Enrollment'),
    enter: chooseMornings,
    request: 'PUT /change_requests/*/plan_change',
    next,
    send: 'Request',
  },
  updateChildPlanChangeRequest: {
    ...planOf('Flavia'),
    async open(page) {
      await openWish(page)
      await press(page, 'Edit Requested Plan')
    },
    enter: page => seen(page.getByRole('radio', { name: /^5 Mornings/ })).click(),
    request: 'PUT /change_requests/*',
    next,
    send: 'Request',
  },
  cancelChildPlanChangeRequest: {
    ...planOf('Flavia'),
    async open(page) {
      await openWish(page)
      await press(page, 'Cancel Change Request')
    },
    request: 'DELETE /change_requests/*',
    send: yes,
  },
  updateChildPlanChangeRequestState: {
    ...requests,
    async open(page) {
      await press(page, 'Approve the change for Flavia Tschudi')
      await dialogs(page).waitFor()
    },
    request: 'PUT /change_requests/*/state_update',
    send: 'Approve',
  },
}

export const screens: Screens = {
  'child, week of care': { ...planOf('Flavia'), at: planOf('Flavia').at.replace('=plan', '=schedule') },
  'child, care plan': planOf('Flavia'),
  'child, another care plan': { ...planOf('Corsin'), open: page => press(page, 'Adjust Enrollment') },
  'requests for care plans': requests,
}
