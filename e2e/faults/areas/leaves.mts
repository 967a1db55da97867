import type { Page } from 'playwright-core'
import { addDays, today } from '../../../sandbox/days.mts'
import { filterOf } from '../../school.mts'
import { attach, childPage, dialogs, pickDay, press, type Screens, seen, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const leavesOf = (child: string) => ({ who: 'parent', at: `${childPage(child)}/attendance?tab=leaveManagement` })
const lena = childPage('Lena').split('/').at(-1)!
const note = { 'Note (Optional)': 'At the sea' }

async function begin(page: Page) {
  await press(page, 'Report a leave')
  await press(page, 'Sick Leave')
}

async function chooseDays(page: Page) {
  await pickDay(page, 'Start date', 2)
  await pickDay(page, 'Last Date', 3)
}

/** Reports a leave, unless that was done before, and finds it in the list. */
async function report(page: Page) {
  const reported = page.getByRole('button', { name: /^Edit Sick Leave/ })
  await seen(reported.or(page.getByText('This list is empty'))).waitFor()
  if ((await reported.count()) > 0) return
  await begin(page)
  await chooseDays(page)
  await press(page, 'Confirm')
  await dialogs(page).waitFor({ state: 'detached' })
}

export const writes: Writes = {
  createLeave: {
    ...leavesOf('Lena'),
    open: begin,
    enter: chooseDays,
    fill: note,
    request: 'POST /leaves',
    send: 'Confirm',
  },
  editLeave: {
    ...leavesOf('Lena'),
    async open(page) {
      await report(page)
      await press(page, /^Edit Sick Leave/)
    },
    fill: note,
    meanwhile: changing(
      `/leaves/${lena}/child_leaves?${filterOf({ period: 'daily', start_date: addDays(today(), 2) })}`,
      ({ leaves }) => {
        leaves[0].type = 'holiday'
      },
      ({ leaves: [leave] }) => [`PUT /leaves/${leave.ref_id}`, { leave: { ...leave, child_id: lena } }],
    ),
    request: 'PUT /leaves/*',
    send: 'Confirm',
  },
  deleteLeave: {
    ...leavesOf('Lena'),
    async open(page) {
      await report(page)
      await press(page, /^Delete Sick Leave/)
    },
    request: 'DELETE /leaves/*',
    send: yes,
  },
  'uploadFile: for a leave': {
    ...leavesOf('Lena'),
    open: begin,
    fill: note,
    request: 'POST /attachment/upload',
    send: attach,
    isRepeatable: true,
  },
  leaveCheckMeal: {
    ...leavesOf('Lena'),
    open: begin,
    enter: page => pickDay(page, 'Start date', 2),
    fill: note,
    request: 'PUT /leaves/*/check_meal_subscription',
    send: page => pickDay(page, 'Last Date', 3),
    isUnasked: true,
  },
}

export const screens: Screens = {
  'child, attendance': { who: 'parent', at: `${childPage('Ida')}/attendance` },
  'child, leaves': leavesOf('Ida'),
  'reported leaves': { who: 'teacher', at: '/attendance/leaves' },
}
