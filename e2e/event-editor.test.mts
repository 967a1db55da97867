/*
 * Plans, changes and approves events in the calendar's dialog through a real browser, then asks
 * the school itself what it has kept. Each test signs in as the office with openCalendar and finds
 * its event by name, through findEvents or openEvent. It then works the form by press and write.
 * What the form shows is checked on the way, and what was saved is read back at the end with
 * findEvents, readQuestions or askSchool. Most of these readings wait until a dialog is gone or a
 * message has come, because an earlier one could still find the old state.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { askSchool, chooseFile, drawPhoto, openBrowser, openSchool, signIn } from './school.mts'

openSchool()

/**
 * Dialogs lie on top of each other here, so the last one in the document is meant: with a picker
 * open over the form, OKAY is the picker's. exact counts for strings alone; a pattern is matched
 * as it stands.
 */
const press = (page: Page, button: string | RegExp) =>
  page.getByRole('dialog').last().getByRole('button', { name: button, exact: true }).click()
/**
 * Searches the whole page, not the last dialog, so the name has to fit exactly one text box. fill
 * replaces what is in the box instead of adding to it.
 */
const write = (page: Page, field: string, text: string) =>
  page.getByRole('textbox', { name: field, exact: true }).fill(text)

/**
 * Returns once Add Event is there, so a test can press it or go on to another address without
 * waiting for the calendar itself.
 */
async function openCalendar() {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.goto('/calendar')
  await page.getByRole('button', { name: 'Add Event', exact: true }).waitFor()
  return page
}

/** All events of a name, as the school keeps them. */
async function findEvents(page: Page, query: string) {
  // The filter goes as JSON text inside the query, which is why URLSearchParams has to escape it.
  // The counts in the tests hold as long as the matches fit on one page of 100.
  const filter = JSON.stringify({ event_type_id: null, period: 'yearly', start_date: today(), state: [] })
  const { events } = await askSchool(page, `/events?${new URLSearchParams({ query, filter, per_page: '100' })}`)
  return events as { ref_id: string; state: string; payment_amount: number; groups: { name: string }[] }[]
}

/**
 * Tests rely on the order of this list: the first entry is the question they delete, and the last
 * is the one they add.
 */
const readQuestions = async (page: Page, id: string) =>
  (await askSchool(page, `/rsvp_questions?event_id=${id}`)).questions as { content: string }[]

/** Opens the page of an event, as a notice does. */
async function openEvent(page: Page, name: string) {
  // Takes the first match, so the name has to be distinct enough, and a name without a match
  // throws at ref_id. What is returned is the event as it was before the test changes anything,
  // which lets a test compare with it later.
  const [event] = await findEvents(page, name)
  await page.goto(`/calendar?eventId=${event!.ref_id}`)
  return event!
}

test('the office plans an event; when its questions fail, the next try makes no second one', async () => {
  const page = await openCalendar()
  await page.getByRole('button', { name: 'Add Event', exact: true }).click()
  // Next on an empty form has to stay on the first step and say what is missing.
  await press(page, 'Next')
  await page.getByText('This field is required').first().waitFor()
  // Its days have all passed.
  await page.getByRole('radio', { name: 'Garden Day' }).click()
  await page.getByText('This type of event has no days ahead.').waitFor()

  await page.getByRole('radio', { name: 'General Events' }).click()
  await write(page, 'Event Name', 'Snow Festival')
  await write(page, 'Event description', 'Bring a sledge.')
  await page.getByRole('combobox', { name: 'Start Date' }).press('Enter')
  // The next Enter goes to whatever has the focus, not to a named element. Without waiting for the
  // days, the key could be pressed before the picker is there to take it.
  await page.getByRole('dialog', { name: 'Start Date' }).getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
  // Both times are taken as the picker offers them, since OKAY is pressed without choosing
  // anything.
  for (const field of ['Start Time', 'End Time']) {
    await page.getByRole('combobox', { name: field }).press('Enter')
    await press(page, 'OKAY')
  }
  await page.getByRole('combobox', { name: 'Group Name' }).press('Enter')
  await page.getByRole('option', { name: 'Cedar' }).click()
  await page.getByRole('radio', { name: 'Yes' }).click()
  await write(page, 'CHF', '7.50')
  await press(page, 'Next')

  await page.getByRole('switch').click()
  await write(page, 'Question', 'Who has a sledge?')
  // Goes back with a question already written, to see that the first step still has its values.
  // The price is compared as typed, '7.50', and not as the number 7.5.
  await press(page, 'Back')
  assert.equal(await page.getByRole('textbox', { name: 'CHF' }).inputValue(), '7.50')
  await press(page, 'Next')

  // Answers the first sending of questions with 422 and lets the second through. The event itself
  // isn't held up, so it already exists when the message comes, and the second Add must send the
  // questions alone. The pattern ends with the path, so the address with a query that
  // readQuestions uses doesn't fit it.
  await page.route('**/rsvp_questions', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await press(page, 'Add')
  await page.getByText('Failed to create RSVP questions for the event').waitFor()
  await press(page, 'Add')
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  // Two events here would mean that the second Add had created the event again.
  const events = await findEvents(page, 'Snow Festival')
  assert.equal(events.length, 1)
  const { ref_id, state, payment_amount, groups } = events[0]!
  // What the office plans needs no approval, so its state is approved at once. The typed '7.50'
  // comes back as the number 7.5.
  assert.deepEqual([state, payment_amount, groups.map(({ name }) => name)], ['approved', 7.5, ['Cedar']])
  assert.deepEqual(
    (await readQuestions(page, ref_id)).map(({ content }) => content),
    ['Who has a sledge?'],
  )
})

test('nothing typed is lost by choosing a type, by Escape or by the switch, and Enter among the questions sends nothing', async () => {
  const page = await openCalendar()
  await page.getByRole('button', { name: 'Add Event', exact: true }).click()
  await write(page, 'Event Name', 'Snow Festival')
  // A type brings its own description, and changing to General Events takes it away again, as
  // nobody typed it. Once a text has been typed, the next change of type has to leave it alone,
  // which is checked after the Escape.
  await page.getByRole('radio', { name: 'Be Our Guest' }).click()
  const description = page.getByRole('textbox', { name: 'Event description' })
  assert.match(await description.inputValue(), /^Spend a morning/)
  await page.getByRole('radio', { name: 'General Events' }).click()
  assert.equal(await description.inputValue(), '')
  await description.fill('Bring a sledge.')
  await page.getByRole('radio', { name: 'Watch Me Work' }).click()

  await page.keyboard.press('Escape')
  await page.getByText('Close without saving?').waitFor()
  await page.getByRole('button', { name: 'No, Go Back' }).click()
  assert.equal(await description.inputValue(), 'Bring a sledge.')
  assert.equal(await page.getByRole('textbox', { name: 'Event Name' }).inputValue(), 'Snow Festival')
  // The second Escape takes the other answer, and waiting for the dialog to go leaves nothing
  // unsaved in the way of opening the next event.
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Discard Changes' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  const { ref_id } = await openEvent(page, 'Lantern Party')
  // Read before the edit, because the number of questions and the first one's text are compared
  // with what is saved at the end.
  const before = await readQuestions(page, ref_id)
  await press(page, 'Edit Lantern Party')
  await press(page, 'Next')
  await press(page, 'Edit Question 3')
  // Enter in the question's text must not send the form. Enter in Option 3 has to lead on to
  // Option 4: the text is typed by keyboard alone, so it arrives there only if the focus has
  // moved.
  await page.getByRole('textbox', { name: 'Question' }).press('Enter')
  await page.getByRole('textbox', { name: 'Option 3' }).press('Enter')
  await page.keyboard.type('Only if it is hot')
  assert.equal(await page.getByRole('textbox', { name: 'Option 4' }).inputValue(), 'Only if it is hot')
  assert.equal(await page.getByText('Event has been updated successfully').count(), 0)

  // What was deleted stays deleted, and everything else comes back with the switch.
  await press(page, 'Delete Question 1')
  await press(page, 'Add Question')
  await write(page, 'Question', 'Who has a drum?')
  // Naming the state in the locator makes sure that the switch is on before it is pressed, and off
  // before it is pressed again.
  await page.getByRole('switch', { checked: true }).click()
  await page.getByText('Who has a drum?').waitFor({ state: 'detached' })
  await page.getByRole('switch', { checked: false }).click()
  await page.getByText('Who has a drum?').waitFor()
  // Nobody is asked to fill in what has gone, nor at once what is new in its place.
  for (const _ of ['gone', 'new in its place']) {
    // The number follows from the questions of the event: of 8, one was deleted and one added,
    // which makes 8 again, so the next is Question 9. Another count in the seeds changes this
    // number.
    await press(page, 'Add Question')
    await page.getByRole('group', { name: 'Question 9' }).waitFor()
    assert.equal(await page.getByText('This field is required').count(), 0)
    await press(page, 'Delete Question 9')
  }
  await press(page, 'Add')
  await page.getByRole('dialog', { name: 'Update Event' }).waitFor({ state: 'detached' })
  const asked = await readQuestions(page, ref_id)
  // One question less and one more leave the length as it was, with the new one at the end. The
  // empty ones that were added and deleted again must not be counted.
  assert.deepEqual([asked.length, asked.at(-1)!.content], [before.length, 'Who has a drum?'])
  assert.ok(!asked.some(({ content }) => content === before[0]!.content))
})

test('an event keeps its guests when it loses its price and its questions', async () => {
  const page = await openCalendar()
  await openEvent(page, 'Circus Workshop')
  await press(page, 'Edit Circus Workshop')
  // exact is needed because a name is otherwise matched by any part of it, in either case, so
  // every radio with "no" somewhere in its name would fit.
  await page.getByRole('radio', { name: 'No', exact: true }).click()
  await press(page, 'Next')
  await press(page, 'Add')
  await page.getByText('Event has been updated successfully').waitFor()
  // A price that is taken away is kept as 0, not as null or left out, and the strict comparison
  // insists on that.
  assert.equal((await findEvents(page, 'Circus Workshop'))[0]!.payment_amount, 0)

  const { ref_id, groups } = await openEvent(page, 'Lantern Party')
  await press(page, 'Edit Lantern Party')
  await press(page, 'Next')
  // Switching the questions off and saving deletes them all at the school, while the groups have
  // to stay as they were read before the edit.
  await page.getByRole('switch', { checked: true }).click()
  await press(page, 'Add')
  await page.getByRole('dialog', { name: 'Update Event' }).waitFor({ state: 'detached' })
  assert.deepEqual(await readQuestions(page, ref_id), [])
  assert.deepEqual((await findEvents(page, 'Lantern Party'))[0]!.groups, groups)
})

test('a parent’s request is approved with what the office changes in it', async () => {
  const page = await openCalendar()
  await openEvent(page, 'Watch Me Work')
  await press(page, 'Approve')
  await press(page, 'Review Event')
  // Waits until the child of the request stands in the form, so that the new name is written into
  // a form that is already filled.
  await page.getByRole('button', { name: 'Remove Moritz Brunner' }).waitFor()
  await write(page, 'Event Name', 'The Volcano of Moritz')
  await page.getByRole('combobox', { name: 'End Time' }).press('Enter')
  // Typed while the time picker is open, so the keys go to the picker and OKAY confirms what it
  // made of them.
  await page.keyboard.type('11p')
  await press(page, 'OKAY')
  await page.getByText(/^Mara Brunner isn’t asked whether this suits them/).waitFor()
  await press(page, 'Add')
  // The request lies below the form, and goes with it.
  await page.getByRole('dialog').first().waitFor({ state: 'detached' })
  // Searches by a part of the new name. One match shows that the change was saved, and its state
  // that the same step approved it.
  assert.deepEqual(
    (await findEvents(page, 'The Volcano')).map(({ state }) => state),
    ['approved'],
  )
})

test('an event is saved with its banner, its files and everybody whom it invites', async () => {
  const page = await openCalendar()
  const { ref_id } = await openEvent(page, 'Singing Together')
  await press(page, 'Edit Singing Together')
  await chooseFile(page, /choose file/i, await drawPhoto(page))
  // Choosing a picture leads to cropping first. The button for removing it shows that the cropped
  // one has arrived in the form.
  await press(page, 'Crop')
  await page.getByRole('button', { name: 'Remove the picture' }).waitFor()
  await chooseFile(page, 'Add attachments', {
    name: 'songs.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  })
  for (const [field, person] of [
    ['Add Teachers', 'Noa Steiner'],
    ['Add Child', 'Lena Brunner'],
  ] as const) {
    await press(page, field)
    await page.keyboard.type(person)
    await page.getByRole('option', { name: person }).click()
  }
  // An age group that was chosen for one type is still invited, and in view, with another.
  await page.getByRole('radio', { name: 'Holidays' }).click()
  // The age group is chosen under Holidays, and its button for removal is pressed under General
  // Events. So it has to be still in view there, and the empty age_groups at the end shows that
  // its removal was saved.
  await page.getByRole('combobox', { name: 'Name', exact: true }).press('Enter')
  await page.getByRole('option', { name: 'Nido' }).click()
  await page.getByRole('radio', { name: 'General Events' }).click()
  await press(page, 'Remove Nido')
  // What was chosen in one step is still there after the other.
  await press(page, 'Next')
  await press(page, 'Back')
  await page.getByRole('button', { name: 'Remove Lena Brunner' }).waitFor()
  await press(page, 'Next')
  await press(page, 'Add')
  await page.getByRole('dialog', { name: 'Update Event' }).waitFor({ state: 'detached' })

  // Asks for the single event, to read its banner, files and guests. The file name begins with
  // "cropped-" if the cropped picture was sent, not the one that was chosen.
  const { event } = await askSchool(page, `/events/${ref_id}`)
  assert.match(event.banner.file_name, /^cropped-/)
  assert.deepEqual(
    [event.attachments[0].file_name, event.staffs[0].name, event.children[0].name, event.age_groups],
    ['songs.pdf', 'Noa Steiner', 'Lena Brunner', []],
  )
})
