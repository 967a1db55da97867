/*
 * Takes families through the booking of a visit to the school, and through moving it by the link
 * they hold, while others act at the same time. The form is found by its labels and filled with a
 * fixed contact; the other side, an office or a stranger, acts through direct requests to the
 * server between two steps on the page. Afterwards the tests ask the server what was really
 * stored, since a message on the page alone wouldn't show a double booking or an overwritten hour.
 * The last test confirms an email address by the link sent to it.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import type { Tour, TourSlot } from '../src/core/api/tours.ts'
import { field, press } from './faults/describe.mts'
import { askAsNobody, desk, isOff, mailsTo, newToken, openBrowser, openLine, openSchool, phone } from './school.mts'

openSchool()

/**
 * The keys are the labels of the fields, by which fill and readTexts find them. The phone number
 * is kept apart, so that a form can be left without it.
 */
const contact = { 'First Name': 'Rosa', 'Last Name': 'Lang', 'Your Email': 'rosa@example.test' }
const number = { 'Phone Number': '79 123 45 67' }
async function fill(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text)
}
async function readTexts(page: Page) {
  // Serves for its keys and their order; the loop replaces each value with what stands in the
  // field.
  const texts = { ...contact, ...number }
  for (const name of Object.keys(texts) as (keyof typeof texts)[]) texts[name] = await field(page, name).inputValue()
  return texts
}

const ages = (page: Page, child: number) => page.getByRole('radiogroup', { name: `Child ${child}` })
const hours = (page: Page) => page.getByRole('radiogroup', { name: 'Time' }).getByRole('radio')
/**
 * Days without a free hour are disabled cells, so an index into this counts just the days that can
 * be chosen.
 */
const freeDays = (page: Page) => page.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]')
const success = (page: Page) => page.getByRole('alertdialog', { name: 'Tour booking successful' })

/** Goes on to the next month, and to a day in its second half: the visits of the coming two weeks end before. */
async function chooseDay(page: Page) {
  await press(page, 'Next month')
  // Index 12 is the thirteenth free day of the month, with closed days not counted.
  await freeDays(page).nth(12).click()
  await hours(page).first().waitFor()
}

test('a family books one visit, though its hour goes to others and an answer gets lost', async () => {
  const page = await openBrowser(phone)
  await page.goto('/book-tour')
  await fill(page, { ...contact, ...number })
  await press(page, 'Add another child')
  await ages(page, 1).getByRole('radio', { name: /Nido/ }).click()
  await press(page, 'Submit')
  await page.getByText('This field is required').first().waitFor()
  // Two answers are missing: the age of the second child and the hour.
  assert.equal(await page.getByText('This field is required').count(), 2)
  await ages(page, 2).getByRole('radio', { name: 'Toddler (18 months to 3 years)' }).click()
  await chooseDay(page)
  await hours(page).first().click()

  // Somebody else is faster.
  const [month, year] = (await page.getByRole('grid').getAttribute('aria-label'))!.split(' ') as [string, string]
  const day = Number(await page.getByRole('gridcell', { selected: true }).innerText())
  const { slots } = await askAsNobody(`GET /slots?${new URLSearchParams({ month, year })}`)
  // The day is what follows the eighth character: "2026-03-17" gives 17. The first slot found for
  // it is the one just ticked in the form, as the loss of 09:00 AM shows below.
  const slot: TourSlot = slots.find(({ date }: TourSlot) => Number(date.slice(8)) === day)
  const other = { slot_id: slot._id, email: 'max@example.test', stages: [], suppliant: { first_name: 'Max' } }
  await askAsNobody('POST /tours', { tour: other, recaptcha_token: await newToken('bookTour') })
  await press(page, 'Submit')
  await page.getByText(/no longer free/).waitFor()
  await page.getByRole('radio', { name: '09:00 AM' }).waitFor({ state: 'detached' })
  // The next hour is offered but not ticked: the form mustn't pick a substitute by itself, and the
  // press that follows is turned down for want of an hour.
  assert.equal(await page.getByRole('radio', { name: '10:00 AM', checked: false }).count(), 1)
  await press(page, 'Submit')
  await page.getByText('This field is required').waitFor()
  await hours(page).first().click()
  await page.getByText('10:00 AM - 11:00 AM').waitFor()

  const written = await readTexts(page)
  await page.route('**/api/v1/tours', async route => {
    // Lets the request through to the server and then drops the answer. The visit is booked, yet
    // to the page it looks like a broken connection.
    await route.fetch()
    await route.abort()
  })
  await press(page, 'Submit')
  await page.getByText('Please send it again as it is: nothing is taken twice.').waitFor()
  // Text and hour have to stay as they were, since the same booking must be sent again.
  assert.deepEqual(await readTexts(page), written)
  assert.equal(await page.getByRole('radio', { name: '10:00 AM', checked: true }).count(), 1)
  await page.unroute('**/api/v1/tours')
  await press(page, 'Submit')
  await success(page).getByText('You get an email with a link').waitFor()
  await press(page, 'Cancel')
  assert.deepEqual(Object.values(await readTexts(page)), ['', '', '', ''])

  const office = await openLine('admin')
  const tours: Tour[] = (await office('GET /tours?query=rosa')).tours
  // Two sendings, one visit and one email. Cutting off the first eleven characters, the date and
  // its "T", leaves the time.
  assert.deepEqual(
    tours.map(({ start_time, stages }) => [start_time.slice(11), stages]),
    [['10:00:00', ['nido', 'toddler']]],
  )
  assert.equal((await mailsTo('rosa@example.test')).length, 1)
})

test('a family moves its visit twice by its link, and then no more', async () => {
  const page = await openBrowser(desk)
  // It has an account by now.
  await page.route('**/email_checker*', route => route.fulfill({ json: { exists: true } }))
  // Somebody has put a script where the address of the school's website belongs.
  await page.route('**/manifest', async route => {
    // Takes the real manifest and replaces nothing but its links.
    const manifest = await (await route.fetch()).json()
    // If this ever ran, the page would lose its body and the steps below would find nothing.
    const links = [{ name: 'website', url: 'javascript:document.body.remove()' }]
    await route.fulfill({ json: { ...manifest, links } })
  })
  await page.goto(`/book-tour?tourId=${idOf('tour of Elena Zanetti')}`)
  assert.equal(await field(page, 'First Name').inputValue(), 'Elena')
  await page.getByText('10:00 AM - 11:00 AM').waitFor()
  assert.equal(await hours(page).count(), 0)
  // Nobody takes it for a way to call off the visit.
  assert.equal(await page.getByRole('button', { name: 'Cancel' }).count(), 0)
  // The answer set above calls each address known, but the notice is expected for one that differs
  // from the visit's own. Tab leaves the field, and the check follows.
  await fill(page, { ...number, 'Your Email': 'max@example.test' })
  await page.keyboard.press('Tab')
  await page.getByText('This email is already taken').waitFor()
  // With something changed there is a "Cancel" after all; it puts the form back to what is stored,
  // here an empty phone number.
  await press(page, 'Cancel')
  assert.equal(await field(page, 'Phone Number').inputValue(), '')
  await fill(page, number)

  await press(page, 'Remove Child 1')
  await chooseDay(page)
  await hours(page).nth(2).click()
  await press(page, 'Reschedule')
  await success(page).waitFor()
  await press(page, 'Yes, Go back')
  await page.getByText('02:00 PM - 03:00 PM').waitFor()

  // The child that was removed doesn’t come back with what the school has now: nobody could choose its age.
  await freeDays(page).nth(14).click()
  // Choosing another day drops the stored hour from view, so the press below picks from the new
  // day's hours.
  await page.getByText('02:00 PM - 03:00 PM').waitFor({ state: 'detached' })
  await hours(page).first().click()
  await press(page, 'Reschedule')
  await success(page).waitFor()
  await press(page, 'Cancel')
  await page.getByText('You can no longer request a reschedule').waitFor()
  await isOff(page.getByTestId('tourDone'))
  const sent: string[] = []
  // Collects whatever is not a mere read. Enter in a text field can send a form without its
  // button, so the disabled button alone doesn't prove that no third move goes out.
  page.on('request', request => request.method() !== 'GET' && sent.push(request.url()))
  await field(page, 'First Name').press('Enter')
  const { tour } = await askAsNobody(`GET /tours/${idOf('tour of Elena Zanetti')}`)
  // Two moves are counted, the second one's hour stands, and the removed child has left no age
  // behind.
  assert.deepEqual([tour.reschedule_counter, tour.start_time.slice(11), tour.stages], [2, '09:00:00', []])
  assert.deepEqual(sent, [])
})

test('a visit that the office moves or cancels while its family has it in view doesn’t go back to its old hour', async () => {
  const page = await openBrowser(phone)
  const tour = `/tours/${idOf('tour of Simon Arnold')}`
  const office = await openLine('admin')
  await page.goto(`/book-tour?tourId=${idOf('tour of Simon Arnold')}`)
  await page.getByText('02:00 PM - 03:00 PM').waitFor()
  // Day 32 runs over into the next month: from a month of 31 days it becomes the 1st, from one of
  // 30 the 2nd, from a February of 28 the 4th. It never skips a month, whatever today is.
  const nextMonth = new Date(new Date().setDate(32))
  const [month, year] = [nextMonth.toLocaleString('en', { month: 'long' }), String(nextMonth.getFullYear())]
  const { slots } = await askAsNobody(`GET /slots?${new URLSearchParams({ month, year })}`)
  const slot: TourSlot = slots.find((slot: TourSlot) => slot.available && slot.start_time.endsWith('T09:00:00'))
  // Moves the visit while the page still shows it at two o'clock. What the family sends next
  // therefore rests on an outdated hour.
  await office(`PUT ${tour}`, { tour: { state: 'reschedule', slot_id: slot._id } })
  await field(page, 'First Name').fill('Simone')
  await press(page, 'Reschedule')
  await page.getByText('Your visit has changed meanwhile.').waitFor()
  await page.getByText('09:00 AM - 10:00 AM').waitFor()
  // The hour follows the office, but what the family has typed stays.
  assert.equal(await field(page, 'First Name').inputValue(), 'Simone')

  // Another hour of the family’s own choice waits for a second press, too.
  await chooseDay(page)
  await hours(page).last().click()
  // The list of slots was read before the first move, but that move took an hour at nine, so this
  // one at ten is still free.
  const later: TourSlot = slots.find((slot: TourSlot) => slot.available && slot.start_time.endsWith('T10:00:00'))
  await office(`PUT ${tour}`, { tour: { state: 'reschedule', slot_id: later._id } })
  // The family has picked an hour of its own this time, and still the first press after the
  // office's change only tells of it.
  await press(page, 'Reschedule')
  await page.getByText(/^So far, your visit is on .* at 10:00 AM/).waitFor()
  await office(`PUT ${tour}`, { tour: { state: 'cancelled' } })
  await press(page, 'Reschedule')
  const note = page.getByText(/10:00 AM has been cancelled/)
  await note.waitFor()
  // The box is measured from the top of the viewport, so a positive y means that the note hasn't
  // been left above the visible part.
  assert.ok((await note.boundingBox())!.y > 0, 'in view')
  const { tour: kept } = await askAsNobody(`GET ${tour}`)
  // The visit still has the office's slot and state: none of the presses so far has overwritten
  // them. The next one, made with the note in view, goes through.
  assert.deepEqual([kept.state, kept.slot_id], ['cancelled', later._id])
  await press(page, 'Reschedule')
  await success(page).waitFor()
})

test('the link of a visit that was cancelled says so and leads to another hour, that of a deleted one to a new visit', async () => {
  const page = await openBrowser(phone)
  const tourId = idOf('tour of Luca Ferrari')
  await page.goto(`/book-tour?tourId=${tourId}`)
  await page.getByText(/02:00 PM has been cancelled/).waitFor()
  assert.equal(await page.getByText('02:00 PM - 03:00 PM').count(), 0)
  await press(page, 'Reschedule')
  // The hour of a cancelled visit doesn't count as chosen, so a new one is required.
  await page.getByText('This field is required').waitFor()
  await chooseDay(page)
  await hours(page).first().click()
  await press(page, 'Reschedule')
  await success(page).waitFor()
  await press(page, 'Cancel')
  await page.getByText(/has been cancelled/).waitFor({ state: 'detached' })
  assert.equal((await askAsNobody(`GET /tours/${tourId}`)).tour.state, 'reschedule')

  await page.goto('/book-tour?tourId=deleted')
  await page.getByRole('link', { name: 'Book a visit' }).click()
  await field(page, 'First Name').waitFor()
})

test('a half-filled visit shows to nobody who comes to the page next, before they say that it is theirs', async () => {
  const page = await openBrowser(phone)
  // Leaves the form by the browser's history and enters it again by the link. This is why the test
  // starts at the address of a deleted visit: it gives a page within the app to go back to.
  const comeBack = async () => {
    await page.goBack()
    await page.getByRole('link', { name: 'Book a visit' }).click()
    await page.getByRole('heading', { name: 'A booking has been begun on this device' }).waitFor()
    // Counted after the question has appeared: until it is answered, there are no fields that
    // could show the name.
    assert.equal(await field(page, 'First Name').count(), 0)
  }
  await page.goto('/book-tour?tourId=deleted')
  await page.getByRole('link', { name: 'Book a visit' }).click()
  await fill(page, contact)
  await comeBack()
  await press(page, 'Go On with It')
  assert.deepEqual(await readTexts(page), { ...contact, 'Phone Number': '' })
  await comeBack()
  await press(page, 'Begin Anew')
  assert.deepEqual(Object.values(await readTexts(page)), ['', '', '', ''])
})

test('what the school can’t tell is asked for again, and the visit is booked by keyboard alone', async () => {
  const page = await openBrowser(desk)
  const { keyboard } = page
  /** Goes on by Tab until something with this name has the focus, and presses a key there. */
  async function pressAt(name: RegExp, key: string) {
    // Joins label and text, since some controls have just a symbol and a label, others just their
    // text.
    const focused = () =>
      page.evaluate(() => `${document.activeElement!.ariaLabel ?? ''}${document.activeElement!.textContent}`)
    // Looks before it presses Tab, so an element that already has the focus is used as it is. The
    // limit of 40 turns a control out of reach into a failure instead of an endless loop.
    for (let i = 0; !name.test(await focused()); i++) {
      assert.ok(i < 40, `Tab doesn’t lead to ${name}`)
      await keyboard.press('Tab')
    }
    await keyboard.press(key)
  }
  const unread = /\/api\/v1\/(stages|slots)/
  await page.route(unread, route => route.fulfill({ status: 500, json: {} }))
  await page.goto('/book-tour')
  const retry = page.getByRole('button', { name: 'Try again' })
  // Ages and hours are read separately, and each offers its own retry; the second button shows
  // that both have failed.
  await retry.nth(1).waitFor()
  await page.unroute(unread)
  // The calling code lies before the number.
  for (const text of ['Rosa', 'Lang', 'rosa@example.test', '', '791234567']) {
    // Typing starts without a click, so the first field must have the focus when the page opens.
    await keyboard.type(text)
    await keyboard.press('Tab')
  }
  await pressAt(/^Try again/i, 'Enter')
  await ages(page, 1).waitFor()
  await pressAt(/^Nido/, 'Space')
  // The first retry has gone with its error, so the same pattern now finds the one for the
  // calendar.
  await pressAt(/^Try again/i, 'Enter')
  await page.getByRole('grid').waitFor()
  await pressAt(/^Next month/, 'Enter')
  await freeDays(page).nth(5).waitFor()
  await pressAt(/^\w+day \d+ /, 'Enter')
  await hours(page).first().waitFor()
  await pressAt(/^\d\d:00 [AP]M/, 'Space')
  await pressAt(/^Submit/, 'Enter')
  await success(page).waitFor()
  await pressAt(/^Yes, Go back/i, 'Enter')
  await page.getByRole('heading', { name: /sign in/i }).waitFor()
})

test('an address is confirmed once its owner says so', async () => {
  const page = await openBrowser(phone)
  const sent: string[] = []
  page.on('request', request => request.method() === 'PUT' && sent.push(request.url()))
  await page.goto('/confirm-email')
  await press(page, 'Confirm Email')
  await page.goto('/confirm-email?checkable=incomplete')
  await press(page, 'Confirm Email')
  await page.getByText('This link is not complete').waitFor()
  // Two presses, but one request between them: a link with nothing to check isn't sent to the
  // server.
  assert.equal(sent.length, 1)

  const confirmation = { email: 'rosa@example.test', first_name: 'Rosa', last_name: 'Lang' }
  await askAsNobody('POST /confirmation_onboardings', { confirmation })
  await page.goto((await mailsTo('rosa@example.test'))[0]!)
  // A double click must confirm once, so the count goes from 1 to 2 and not to 3.
  await page.getByRole('button', { name: 'Confirm Email' }).dblclick()
  await press(page, 'Okay')
  await page.getByText('Your email has been successfully confirmed.', { exact: true }).waitFor()
  assert.equal(sent.length, 2)
  assert.equal(await page.getByRole('button', { name: 'Confirm Email' }).count(), 0)
  // Asks the server as well, because the message on the page alone wouldn't prove that the address
  // is stored as confirmed.
  const answer = await askAsNobody('GET /confirmation_onboardings/validate?email=rosa@example.test')
  assert.deepEqual(answer, { verified: true })
})
