/*
 * Checks what happens when two people change the same thing at once. One of them works in a
 * browser page, while the other speaks to the school directly through a function from openLine or
 * askAsNobody. The order is the point of each test: the page loads or opens its form, the other
 * side changes the record, and then the page sends its own change. Either both changes must
 * survive, or the page must show the news and wait for a second decision.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { askAsNobody, filterOf, type Line, newToken, openBrowser, openLine, openSchool, signIn } from './school.mts'

openSchool()

/**
 * Dialogs can lie on top of each other, so the button is looked for in the last one in the
 * document.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('dialog').last().getByRole('button', { name, exact: true }).click()

async function openAs(who: string, at: string) {
  const page = await openBrowser()
  await signIn(page, who)
  await page.goto(at)
  return page
}

/**
 * Callers take the first event found, so there has to be at least one in the given state within
 * the year that is asked for.
 */
async function findEvents(ask: Line, state: string) {
  const filter = filterOf({ event_type_id: null, period: 'yearly', start_date: today(), state: [state] })
  return (await ask(`GET /events?${filter}`)).events
}

test('a parent’s yes to a new date stays while the office words the event anew', async () => {
  const parent = await openLine('parent2')
  const [{ ref_id }] = await findEvents(parent, 'rescheduled')
  const address = `/events/${ref_id}`
  const { event: before } = await parent(`GET ${address}`)
  const page = await openAs('admin', `/calendar?eventId=${ref_id}`)
  await press(page, `Edit ${before.name}`)
  const description = page.getByRole('textbox', { name: 'Event description' })
  await description.fill('Bring a friend.')
  // The form was opened while the event was 'rescheduled', and the parent answers before it is
  // sent.
  await parent(`PUT ${address}`, { event: { state: 'approved' } })
  await press(page, 'Next')
  await press(page, 'Add')
  await page.getByText('Event has been updated successfully').waitFor()
  const { event } = await parent(`GET ${address}`)
  // If the page sent back the state it had loaded, 'rescheduled' would replace the parent's
  // 'approved'. Both changes have to be there.
  assert.deepEqual([event.state, event.description], ['approved', 'Bring a friend.'])
  assert.deepEqual(event.before_update_dates, before.before_update_dates)
})

test('who is taken off an album stays off while a colleague lets others in', async () => {
  const page = await openAs('teacher', `/lounge/${loungeId('Photos')}`)
  const album = `/folders/${loungeId('Photos', 'Swimming course')}`
  const admin = await openLine('admin')
  // The viewers given here are the whole new list, not an addition: share(samuel) takes Jonas off.
  const share = (...people: string[]) =>
    admin(`PUT ${album}`, { folder: { shared_with: { viewers: people.map(idOf) } } })
  const [jonas, samuel, yannick, grace] = ['parent2', 'samuel.odermatt', 'yannick.favre', 'grace.whitfield'].map(
    name => `${name}@oakvane.test`,
  ) as [string, string, string, string]

  // The list of the page still has both of the album.
  await page.getByRole('button', { name: 'Actions for Swimming course' }).click()
  await share(samuel)
  await page.getByRole('menuitem', { name: 'Share' }).click()
  // The dialog has to show the album as it is now, not as the page's older list has it.
  await page.getByText('Samuel Odermatt').waitFor()
  assert.equal(await page.getByText('Jonas Keller').count(), 0)
  await press(page, 'Include Specific People')
  await press(page, 'Teachers')
  await page.getByRole('checkbox', { name: 'Grace Whitfield' }).click()
  // With the dialog open and Grace ticked, Samuel is taken off and Yannick let in. Saving must add
  // Grace to [Yannick] and give [Yannick, Grace]. Sending the dialog's own list would bring Samuel
  // back and lose Yannick.
  await share(yannick)
  await press(page, 'Done')
  await page.getByText('The folder has been updated successfully').waitFor()
  const { folder } = await admin(`GET ${album}`)
  assert.deepEqual(folder.shared_with.viewers, [yannick, grace].map(idOf), jonas)
})

test('the office approves no plan that it hasn’t seen', async () => {
  const parent = await openLine('parent3')
  const child = idOf('Flavia Tschudi of parent3@oakvane.test')
  const { change_requests } = await parent(`GET /children/${child}/plan_change_requests`)
  const { ref_id, mornings } = change_requests[0]
  const { plan } = (await parent(`GET /children/${child}`)).child
  const page = await openAs('admin', '/attendance/schedule-requests')
  const card = page.getByRole('listitem').filter({ hasText: 'Flavia Tschudi' })
  // Approving takes two steps, the button on the card and the one in the dialog, and both are
  // repeated for the second try.
  const approve = async () => {
    await card.getByRole('button', { name: /^Approve/ }).click()
    await press(page, 'Approve')
  }
  // The price shows that the page has loaded the first version of the request before the parent
  // changes it.
  await card.getByText('1215 CHF').waitFor()
  // The request keeps its mornings but now asks for the plan the child already has, which brings
  // the card from 1215 to 760 CHF.
  await parent(`PUT /change_requests/${ref_id}`, { mornings, plan_id: plan.id })
  await approve()
  await page.getByText('has changed meanwhile').waitFor()
  await card.getByText('760 CHF').waitFor()
  // The first approval was given for 1215 CHF and must not count for 760. The request stays
  // pending until it is approved with the new price on view.
  await card.getByText('Pending').waitFor()
  await approve()
  await card.getByText('Approved').waitFor()
})

test('a parent’s request that was changed meanwhile is read before it is turned down', async () => {
  const parent = await openLine('parent')
  const [{ ref_id }] = await findEvents(parent, 'requested')
  const { event } = await parent(`GET /events/${ref_id}`)
  const page = await openAs('admin', `/calendar?eventId=${ref_id}`)
  await press(page, 'Reject')
  await page.getByRole('textbox', { name: 'Reason' }).fill('The hall is taken')
  // The whole event goes back with another description, so its state remains 'requested' and the
  // text is all that differs from what the office has read.
  await parent(`PUT /events/${ref_id}`, { event: { ...event, description: 'The garden would do.' } })
  await press(page, 'Confirm')
  await page.getByText('has changed meanwhile').waitFor()
  await page.getByText('The garden would do.').waitFor()
  // Asked from the school itself, since the page alone couldn't show that the first rejection had
  // no effect.
  assert.equal((await parent(`GET /events/${ref_id}`)).event.state, 'requested')
  // The reason isn't typed again: the second Confirm goes out from the same form, now with the new
  // description in sight.
  await press(page, 'Confirm')
  await page.getByText('Event has been updated successfully').waitFor()
})

test('who would turn down what a colleague has approved sees that, in the panel and in the calendar', async () => {
  const office = await openLine('superadmin')
  const [{ ref_id }] = await findEvents(office, 'requested')
  const { event } = await office(`GET /events/${ref_id}`)
  const page = await openAs('admin', `/calendar?eventId=${ref_id}`)
  await press(page, 'Reject')
  await page.getByRole('textbox', { name: 'Reason' }).fill('The hall is taken')
  // The approval arrives after the reason was typed, so the rejection rests on a state that no
  // longer holds.
  await office(`PUT /events/${ref_id}`, { event: { ...event, state: 'approved' } })
  await press(page, 'Confirm')
  await page.getByText('has changed meanwhile').waitFor()
  const panel = page.getByRole('dialog', { name: 'Event Request' })
  await panel.getByText('Approved').waitFor()
  assert.equal(await panel.getByText('Rejecting Event').count(), 0)
  await press(page, 'Close')
  const entry = (state: string) => page.getByRole('button', { name: new RegExp(`^${event.name}, .*${state}`) })
  // An empty state matches the event whatever its state. Finding it first proves that the calendar
  // still shows it, as otherwise a missing entry would pass for one that is no longer 'Requested'.
  await entry('').waitFor()
  await entry('Requested').waitFor({ state: 'detached' })
})

test('what a colleague has answered to a visit is seen before another answer goes out', async () => {
  const office = await openLine('superadmin')
  const address = `/tours/${idOf('tour of Elena Zanetti')}`
  const page = await openAs('admin', '/leads?view=tours')
  const row = page.getByRole('row', { name: /Zanetti/ })
  const choose = async (state: string) => {
    await row.getByTestId('statusMenuTrigger').click()
    await page.getByRole('menuitemradio', { name: state }).click()
  }
  const confirm = () => page.getByRole('button', { name: /^yes, i/i }).click()
  // First a change that nobody interferes with, to show that the warning doesn't appear without
  // cause.
  await choose('Cancelled')
  await confirm()
  await row.getByText('Cancelled').waitFor()
  assert.equal(await page.getByText('has changed meanwhile').count(), 0)

  await choose('Rejected')
  // The page still takes the visit for cancelled when it sends the rejection. The school has to
  // keep 'requested', and the row has to catch up with it.
  await office(`PUT ${address}`, { tour: { state: 'requested' } })
  await confirm()
  await page.getByText('has changed meanwhile').waitFor()
  await row.getByText('Requested').waitFor()
  assert.equal((await office(`GET ${address}`)).tour.state, 'requested')

  // A note outlives the news, for whoever wants the visit to be over all the same.
  await choose('Completed')
  await page.getByRole('textbox', { name: 'Notes' }).fill('Likes the garden.')
  await office(`PUT ${address}`, { tour: { state: 'cancelled' } })
  await confirm()
  // The second confirmation has to wait for the news to reach the row. It then completes the visit
  // without the state or the note being entered again.
  await row.getByText('Cancelled').waitFor()
  await confirm()
  await row.getByText('Completed').waitFor()
  assert.equal((await office(`GET ${address}`)).tour.completion_notes, 'Likes the garden.')
})

test('the office and a family change the same registration, and the school has both', async () => {
  const leadId = idOf('lead of Nadia Schmid')
  const page = await openAs('admin', `/leads/form/children/add?leadId=${leadId}&studentIndex=0`)
  await page.getByRole('textbox', { name: 'First Name' }).fill('Eline')
  await page.getByRole('button', { name: 'Continue' }).click()
  // A field of the next step shows that 'Continue' has gone through. Leaving earlier could lose
  // the new name.
  await page.getByRole('radio', { name: 'No', exact: true }).waitFor()
  // This loads the page anew, so the name typed before has to outlast it to be sent with 'Update
  // Lead'.
  await page.goto('/leads/form')
  const update = page.getByRole('button', { name: 'Update Lead' })
  await update.waitFor()

  // The family reads the registration while the office's change is still unsent. Its copy
  // therefore has the old first name, and the whole of it is sent back with a new workplace.
  const { lead } = await askAsNobody(`GET /leads/${leadId}`)
  lead.parents[0].basic_profile.workplace = 'The bakery'
  const recaptcha_token = await newToken('submitLeadForm')
  await askAsNobody(`PUT /leads/${leadId}`, { lead: { ...lead, recaptcha_token } })
  await update.click()
  await page.waitForURL(/leads$/)
  const { parents, applicants_attributes: children } = (await askAsNobody(`GET /leads/${leadId}`)).lead
  // The workplace shows that the office's update kept the family's change, and the name that its
  // own arrived. The unchanged number of children shows that Eline was updated rather than added a
  // second time.
  assert.deepEqual(
    [parents[0].basic_profile.workplace, children[0].basic_profile.first_name, children.length],
    ['The bakery', 'Eline', lead.applicants_attributes.length],
  )
})
