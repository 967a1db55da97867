import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, isOff, openBrowser, openLine, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Opens the first event of that name, and of that state if one is given, which somebody finds in their calendar. */
async function openEvent(name: string, { who = 'parent', state = [] as string[] } = {}) {
  const page = await openBrowser(phone)
  await signIn(page, who)
  const filter = JSON.stringify({ event_type_id: null, period: 'yearly', start_date: today(), state })
  const sort = JSON.stringify({ created_at: 'asc' })
  const search = new URLSearchParams({ page: '1', per_page: '50', query: name, sort_by: sort, filter })
  const { events } = await askSchool(page, `/events?${search}`)
  await page.goto(`/my-calendar/event-details?eventId=${events[0].ref_id}`)
  await page.getByRole('heading', { name, level: 1 }).waitFor()
  return page
}

/** What somebody sees who comes back to the app. */
const comeBack = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('focus')))

async function payOnTheSheet(page: Page) {
  const sheet = page.getByRole('dialog')
  const opened = page.waitForEvent('popup')
  await sheet.getByRole('button', { name: 'Pay Now' }).click()
  await button(await opened, 'Pay').click()
  await button(page, 'Done').click()
  await page.getByText('Paid', { exact: true }).waitFor()
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const textbox = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const yes = /^yes, i/i

async function answerEverything(page: Page) {
  await textbox(page, 'Who brings the child?').fill('Hans')
  await textbox(page, 'Is there anything that we should know?').fill('Lena sings.\nLoudly.')
  await page.getByRole('radio', { name: 'Perhaps' }).click()
  for (const thing of ['Fruit', 'Cake', 'Bread', 'Fruit']) await page.getByRole('checkbox', { name: thing }).click()
  await page.getByRole('combobox', { name: 'Where do you join us?' }).press('Enter')
  await page.getByRole('option', { name: 'At the lake' }).click()
  await page.getByRole('combobox', { name: 'On which day do you bring the lantern?' }).press('Enter')
  await page.getByRole('dialog').getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await button(page, 'OKAY').click()
  await isOff(button(page, 'Participate'))
  await page.getByRole('combobox', { name: 'When do you have to leave?' }).press('Enter')
  await button(page, 'OKAY').click()
}

test('a parent answers all kinds of questions, once more after a refusal and a renamed choice, takes part, and declines', async () => {
  const page = await openEvent('Lantern Party')
  await answerEverything(page)
  await page.route('**/rsvp_answers', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await button(page, 'Participate').click()
  await page.getByRole('alert').first().waitFor()
  await textbox(page, 'Who brings the child?').fill('Grandmother')

  const ask = await openLine('admin')
  const event_id = new URL(page.url()).searchParams.get('eventId')
  const { questions } = await ask(`GET /rsvp_questions?event_id=${event_id}`)
  const soup = { ...questions[2], question_options: [{ content: 'Yes' }, { content: 'I’ll see' }] }
  const food = questions[3].question_options.filter(({ content }: { content: string }) => content !== 'Cake')
  const brought = { ...questions[3], question_options: [{ content: 'Pie' }, ...food] }
  await ask('PUT /rsvp_questions/update_questions', { event_id, questions: [soup, brought] })
  await button(page, 'Participate').click()
  await page.getByText('The school has changed its questions.').waitFor()
  await page.getByText('Please answer all questions: 2 are still open.').waitFor()
  await isOff(button(page, 'Participate'))
  await page.getByRole('radio', { name: 'I’ll see' }).click()
  // Nobody brings bread alone who has ticked bread and cake.
  await page.getByText('Please answer this one, too: ').waitFor()
  for (const thing of ['Pie', 'Bread']) await page.getByRole('checkbox', { name: thing }).click()

  const sent = page.waitForRequest('**/rsvp_answers')
  await button(page, 'Participate').click()
  const { answers } = (await sent).postDataJSON()
  assert.deepEqual(answers[0].content, 'Grandmother')
  assert.equal(answers[2].content, 'I’ll see')
  assert.deepEqual(answers[3].selected_options, [{ content: 'Pie' }, { content: 'Bread' }])
  assert.match(answers[5].content, /^\d{4}-\d\d-\d\d$/)
  assert.match(answers[6].content, /^\d\d:\d\d$/)

  await page.getByText('You have said that you are coming.').waitFor()
  await decline(page)

  const office = await openBrowser()
  await signIn(office, 'admin')
  await office.goto(`/calendar?eventId=${idOf(`${idOf('event 11')}, by reference`)}`)
  await button(office, 'View RSVP Responses').click()
  await office.getByText('Grandmother', { exact: true }).waitFor()
  await office.getByText('Not coming', { exact: true }).last().waitFor()
})

async function decline(page: Page) {
  await button(page, 'Reject Event').click()
  await page.getByText('Are you sure you want to cancel this event?').waitFor()
  await page.getByRole('button', { name: yes }).click()
  await page.waitForURL('**/my-calendar')
}

test('who can’t come says so without taking part first, and finds it said', async () => {
  const page = await openEvent('Book Week')
  await page.getByText('This list is empty').waitFor()
  await decline(page)
  await page.goBack()
  await page.getByText('Not coming', { exact: true }).waitFor()
  assert.equal(await button(page, 'Reject Event').count(), 0)
  await button(page, 'Participate').click()
  await page.getByText('Coming', { exact: true }).waitFor()
})

test('a paid event is booked by its payment, for the date and the price on its page', async () => {
  const page = await openEvent('Circus Workshop')
  await page.getByText('(Unpaid)').waitFor()
  const office = await openLine('admin')
  const id = new URL(page.url()).searchParams.get('eventId')
  const change = (event: object) => office(`PUT /events/${id}`, { event })
  await change({ start_time: '07:35', end_time: '08:35' })
  await button(page, 'Participate').click()
  await page.getByText('This event has changed meanwhile.').waitFor()
  await page.getByText('7:35am - 8:35am').waitFor()
  assert.equal(await page.getByRole('dialog').count(), 0)
  await button(page, 'Participate').click()
  await page.getByRole('heading', { name: 'CHF 25' }).waitFor()
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await button(page, 'Participate').click()
  const opened = page.waitForEvent('popup')
  await button(page, 'Pay Now').click()
  await button(await opened, 'Pay').click()
  await page.getByText('Payment Successful!').waitFor()
  await button(page, 'Done').click()
  await page.getByText('Payment successful. Thank you').waitFor()
  await page.getByText('Paid', { exact: true }).waitFor()

  await change({ payment_required: true, payment_amount: '40' })
  await comeBack(page)
  await page.waitForLoadState('networkidle')
  assert.equal(await page.getByText(/^(25|40)/).count(), 0, 'nobody has paid the new price')
  await button(page, 'Reject Event').click()
  await page.getByText('You have paid for it: please ask the school').waitFor()
})

test('whoever has asked for something that costs money agrees to another date, and pays for it there', async () => {
  const page = await openEvent('Be Our Guest', { who: 'parent2', state: ['rescheduled'] })
  await button(page, 'Approve').click()
  await button(page, 'Pay Now').click()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('heading', { name: 'CHF 40' }).waitFor()
  assert.equal(await sheet.getByText('invoice').count(), 0)
  await sheet.getByRole('button', { name: 'Cancel' }).click()

  // The approved request still asks for it another time.
  await page.reload()
  await page.getByText('(Unpaid)').waitFor()
  await button(page, 'Pay Now').click()
  await payOnTheSheet(page)
  assert.equal(await button(page, 'Pay Now').count(), 0)
})

test('who has said yes pays when the event gets a price afterwards, or declines for nothing', async () => {
  const [page, other] = [await openEvent('Book Week'), await openEvent('Book Week', { who: 'partner' })]
  for (const guest of [page, other]) {
    await button(guest, 'Participate').click()
    await guest.getByText('You have said that you are coming.').waitFor()
  }
  const office = await openLine('admin')
  const id = new URL(page.url()).searchParams.get('eventId')
  await office(`PUT /events/${id}`, { event: { payment_required: true, payment_amount: '20' } })

  await comeBack(page)
  await page.getByText('(Unpaid)').waitFor()
  assert.equal(await page.getByText('you will be redirected to make a payment').count(), 0)
  await button(page, 'Pay Now').click()
  await page.getByRole('heading', { name: 'CHF 20' }).waitFor()
  await payOnTheSheet(page)
  assert.equal(await button(page, 'Pay Now').count(), 0)

  await comeBack(other)
  await button(other, 'Pay Now').waitFor()
  await decline(other)
})

test('both parents follow what one of them has asked for, and each pays the own part once the school has agreed', async () => {
  const mother = await openEvent('Watch Me Work', { state: ['requested'] })
  const father = await openEvent('Watch Me Work', { who: 'partner' })
  const id = new URL(mother.url()).searchParams.get('eventId')
  const office = await openLine('admin')
  const change = (event: object) => office(`PUT /events/${id}`, { event })
  const buttons = father.getByRole('button', { name: /^(Approve|Delete|Reject|Participate|Edit|Pay)/ })

  await father.getByText('Requested', { exact: true }).waitFor()
  assert.equal(await buttons.count(), 0)
  const [propose_start_date, times] = [today(), { propose_start_time: '16:00', propose_end_time: '17:00' }]
  const proposal = { propose_start_date, propose_end_date: propose_start_date, ...times }
  await change({
    state: 'rescheduled',
    cancel_reason: 'The hall is taken.',
    payment_required: true,
    payment_amount: 15,
  })
  await change(proposal)
  await comeBack(father)
  for (const fact of ['Rescheduled', 'Proposed Date', 'The hall is taken.'])
    await father.getByText(fact, { exact: true }).waitFor()
  assert.equal(await buttons.count(), 0)

  // In the calendar it doesn't look like a fixed date, either.
  await father.goto('/my-calendar')
  await button(father, 'Monthly').click()
  const card = father.getByRole('link', { name: /^Watch Me Work/ })
  await card.getByText('Rescheduled').waitFor()

  await comeBack(mother)
  await button(mother, 'Approve').click()
  await button(mother, 'Pay Now').click()
  await payOnTheSheet(mother)

  await card.click()
  await father.getByText('(Unpaid)').waitFor()
  await button(father, 'Participate').click()
  await payOnTheSheet(father)
  await father.getByText('You have said that you are coming.').waitFor()
})

test('a parent agrees to another date, and takes a request back', async () => {
  const page = await openEvent('Progress Report', { state: ['rescheduled'] })
  for (const fact of ['Rescheduled', 'Previous Date', 'Proposed Date'])
    await page.getByText(fact, { exact: true }).waitFor()
  await page.getByText('4:30pm - 5:15pm').first().waitFor()
  const office = await openLine('admin')
  const address = `/events/${new URL(page.url()).searchParams.get('eventId')}`
  await office(`PUT ${address}`, { event: { propose_start_time: '17:20', propose_end_time: '18:05' } })
  await button(page, 'Approve').click()
  await page.getByText('This event has changed meanwhile.').waitFor()
  await page.getByText('5:20pm - 6:05pm').waitFor()
  assert.equal((await office(`GET ${address}`)).event.state, 'rescheduled')
  await button(page, 'Approve').click()
  await page.waitForURL('**/my-calendar')

  const other = await openEvent('Watch Me Work', { state: ['requested'] })
  const link = other.url()
  await button(other, 'Delete Event Request').click()
  await other.route('**/events/*', route => route.fulfill({ status: 500, json: {} }), { times: 1 })
  await other.getByRole('button', { name: yes }).click()
  await other.getByRole('alert').first().waitFor()
  await other.getByRole('button', { name: yes }).click()
  await other.waitForURL('**/my-calendar')
  // Neither the way back nor a link leads to a request that could still be changed.
  await other.goBack()
  assert.equal(await button(other, 'Edit Event Request').count(), 0)
  await other.goto(link)
  await other.getByText('This isn’t here any more').waitFor()
  await other.getByRole('link', { name: 'Go back' }).click()
  await other.getByRole('link', { name: 'Event Request' }).waitFor()
})

test('nobody takes part while the questions can’t be read, or in what is cancelled, and a holiday asks for nothing', async () => {
  const cancelled = await openEvent('Pottery')
  await cancelled.getByText('This event has been cancelled').waitFor()
  assert.equal(await cancelled.getByRole('button', { name: /participate|reject/i }).count(), 0)

  // Nor does whoever only collects a child.
  const pickup = await openEvent('Book Week', { who: 'pickup' })
  assert.equal(await pickup.getByRole('button', { name: /participate|reject/i }).count(), 0)

  const page = await openEvent('Day of the Founders')
  await page.getByText('Holidays').waitFor()
  assert.equal(await page.getByRole('button', { name: /participate|reject/i }).count(), 0)
})

test('an event shows without its questions, and nobody takes part before they are there', async () => {
  const page = await openEvent('Lantern Party')
  await page.route('**/rsvp_questions?*', route => route.fulfill({ status: 500, json: {} }))
  await page.reload()
  await page.getByRole('heading', { name: 'Lantern Party', level: 1 }).waitFor()
  await page.getByText('You can take part once the school’s questions could be read.').waitFor()
  assert.equal(await button(page, 'Participate').count(), 0)
  await page.unrouteAll()
  await button(page, 'Try Again').click()
  await textbox(page, 'Who brings the child?').waitFor()
})
