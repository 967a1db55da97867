/*
 * Follows a care plan from a parent's choice to the office's answer, in the browser and by direct
 * requests to the school. openPlan brings a family's phone to a child's plan; most steps there
 * wait for the new price, which shows that a choice has been taken in before the next one is made.
 * Other tests cover registration, the rules on the number of days, what each child's page offers
 * and what teachers see. The days chosen, the price and the stored plan have to agree, also after
 * a refusal or a way out halfway.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { monthStart, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { planCategories } from '../sandbox/seeds/planOptions.mts'
import { stages } from '../sandbox/seeds/stages.mts'
import { askAsNobody, desk, isOff, newToken, openBrowser, openLine, openSchool, phone, signIn } from './school.mts'

openSchool()

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()
/**
 * A string matches any part of a radio's name, so the callers anchor patterns such as /^4
 * Mornings/ where the beginning matters.
 */
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).click()
const day = (page: Page, name: string) => page.getByRole('checkbox', { name })

/** Opens the plan of a child on the phone of its family. */
async function openPlan(child: string, parent = 'parent3', browser?: Page) {
  // A page that is handed in is taken to be signed in already, and parent then only serves to find
  // the child's id. It therefore has to name the person who signed in on that page.
  const page = browser ?? (await openBrowser(phone))
  if (!browser) await signIn(page, parent)
  const id = idOf(`${child} of ${parent}@oakvane.test`)
  await page.goto(`/my-child/${id}/attendance?tab=schedule&subTab=plan`)
  await page.getByRole('radio', { name: 'Current Plan' }).waitFor()
  return page
}

test('a parent puts another plan together, follows its price, asks for it, changes it and takes it back', async () => {
  const page = await openPlan('Lena Brunner', 'parent')
  await press(page, 'View Schedule')
  await page.getByText('Primary Plan').waitFor()
  assert.equal(await page.getByRole('tabpanel').getByRole('listitem').count(), 4)
  await press(page, 'My Plan')

  await press(page, 'Adjust Enrollment')
  const slide = page.getByRole('dialog', { name: 'Adjust Schedule' })
  // Waits for the amount as a whole text, so it serves both as a check and as the signal that the
  // last choice has been counted.
  const total = (amount: string) => slide.getByText(amount, { exact: true }).waitFor()
  await choose(page, /^5 Mornings/)
  await total('920 CHF')
  await press(page, 'Add Afternoons and Extended Care')
  await choose(page, /^1 - 4 Afternoons/)
  await day(page, 'Tuesday').click()
  await day(page, 'Monday').click()
  // Two afternoons on top of 920 CHF add 420. The days are pressed out of order, yet the week
  // further down is listed from Monday on.
  await total('1340 CHF')
  await page.getByRole('tab', { name: 'Extended Care' }).click()
  await choose(page, /^4 Mornings/)
  await day(page, 'Monday').click()
  // One Monday of care adds 35 to 1340.
  await total('1375 CHF')
  // A press on the open card gives it back.
  await choose(page, /^4 Mornings/)
  await total('1340 CHF')
  await choose(page, 'Wed & Fri Extended Care')
  await choose(page, /^Extended Care 12/)
  await day(page, 'Friday').click()
  await press(page, 'Save')
  await total('1385 CHF')
  // The hours follow from the choices: Monday and Tuesday have afternoons until 5, Friday has
  // extended care until 3, and the other two days keep their mornings. The Monday care that was
  // given back leaves no trace.
  assert.deepEqual(await slide.getByRole('listitem').allInnerTexts(), [
    'Monday\n8:00am - 5:00pm',
    'Tuesday\n8:00am - 5:00pm',
    'Wednesday\n8:00am - 12:00pm',
    'Thursday\n8:00am - 12:00pm',
    'Friday\n8:00am - 3:00pm',
  ])

  // Neither a refusal nor a second press does any harm.
  let sent = 0
  // The first request is answered here with a refusal and doesn't reach the school; later ones go
  // through and are counted too.
  await page.route('**/plan_change', route => {
    sent += 1
    return sent === 1 ? route.fulfill({ status: 422, json: { error: { message: 'Not today.' } } }) : route.continue()
  })
  await press(page, 'Request')
  await page.getByRole('alert').getByText('Not today.').waitFor()
  await total('1385 CHF')
  await page.getByRole('button', { name: 'Request', exact: true }).dblclick()
  await page.getByText('Plan change request has been submitted').waitFor()
  await slide.waitFor({ state: 'detached' })
  // One refused request and one from the double click make two; a third would mean that the second
  // press had asked again.
  assert.equal(sent, 2)

  await choose(page, 'Requested Plan')
  await page.getByText('5 Mornings', { exact: true }).waitFor()
  await press(page, 'Edit Requested Plan')
  await choose(page, /^4 Mornings/)
  await press(page, 'Tue')
  await press(page, 'Request')
  await page.getByText('Plan change request has been updated').waitFor()
  // After the one press on Tue the wish reads as four days in a row, as many as 4 Mornings asks
  // for.
  await page.getByText('Tue, Wed, Thu, Fri').waitFor()

  await press(page, 'Cancel Change Request')
  await press(page, /^yes/i)
  await page.getByText('Plan change request has been cancelled').waitFor()
  await page.getByRole('radio', { name: 'Requested Plan' }).waitFor({ state: 'detached' })
  assert.equal(await page.getByRole('button', { name: 'Adjust Enrollment' }).isDisabled(), false)
})

/** Whether a text can be read without scrolling. */
async function isInSight(page: Page, text: string | RegExp) {
  // The box is measured from the top of the window and is null for a text that isn't visible. The
  // whole text has to fit: in a window 800 high, one of 20 passes at 780 and fails at 781.
  const box = await page.getByText(text).boundingBox()
  return box !== null && box.y >= 0 && box.y + box.height <= page.viewportSize()!.height
}

const addCare = 'Add Afternoons and Extended Care'

test('whoever leaves a card half-chosen, or presses what is chosen, has the plan as it was', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  // By links, as the browser’s way back is tried, too.
  await page.getByRole('link', { name: 'Lena Brunner' }).click()
  await page.getByRole('link', { name: /^Attendance/ }).click()
  await page.getByRole('tab', { name: 'Schedule' }).click()
  await press(page, 'My Plan')
  await press(page, 'Adjust Enrollment')
  const slide = page.getByRole('dialog', { name: 'Adjust Schedule' })
  const total = (amount: string) => slide.getByText(amount, { exact: true }).waitFor()
  const arrow = slide.getByRole('button', { name: 'Back' })
  const mornings = page.getByRole('radio', { name: /^4 Mornings/ })
  await total('1725 CHF')
  // The first press closes the card that is already chosen and must not take the choice away; the
  // second opens it again, so that its days can be pressed.
  await mornings.click()
  assert.equal(await mornings.isChecked(), true, 'a closed card')
  await mornings.click()
  await press(page, 'Mon')
  await total('1725 CHF')

  // Each way starts with one day chosen out of three and has to end outside the cards, with the
  // price as before. Two of them first turn to another card or tab, to see that the unfinished
  // choice isn't kept by the detour.
  const waysOut = {
    'its button': () => slide.getByRole('button', { name: 'Close' }).last().click(),
    'the arrow': () => arrow.click(),
    'the way back': () => page.goBack(),
    'another card': () => choose(page, /^1 - 4 Afternoons/).then(() => arrow.click()),
    'the other tab': () =>
      page
        .getByRole('tab', { name: 'Extended Care' })
        .click()
        .then(() => arrow.click()),
  }
  for (const leave of Object.values(waysOut)) {
    await press(page, addCare)
    await choose(page, /^3 Afternoons/)
    await day(page, 'Monday').click()
    // The price moves while the choice is unfinished. Without this wait the return to 1725 would
    // prove nothing.
    await total('1390 CHF')
    await leave()
    // The next round starts with a press on this button, so the way out has to be finished first.
    await page.getByRole('button', { name: addCare }).waitFor()
    await total('1725 CHF')
  }

  await press(page, addCare)
  await page.getByRole('tab', { name: 'Extended Care' }).click()
  await page.getByRole('radio', { name: 'Extended Care', exact: true }).click()
  await choose(page, /^2 Extended Care/)
  await day(page, 'Monday').click()
  // One day out of two is chosen, so the arrow drops the care and the price returns to 1725.
  await total('1690 CHF')
  await arrow.click()
  await total('1725 CHF')

  await press(page, addCare)
  await day(page, 'Monday').click()
  await total('1390 CHF')
  // Taking Monday out also takes the extended care along, and the notice has to be readable
  // without scrolling. Pressing Monday again brings both back, as the old price shows.
  assert.equal(await isInSight(page, /^The extended care that you had added went/), true)
  await day(page, 'Monday').click()
  await total('1725 CHF')
  // The plan is as it was, so Escape closes the slide without asking. After a real change, below,
  // it has to ask first.
  await page.keyboard.press('Escape')
  await slide.waitFor({ state: 'detached' })

  // What has been changed doesn’t go by mistake.
  await press(page, 'Adjust Enrollment')
  await arrow.click()
  await choose(page, /^5 Mornings/)
  await total('920 CHF')
  assert.equal(await isInSight(page, /^The afternoons and extended care that you had added went/), true)
  // Answering no has to keep the slide open with the new price, both for the key and for the
  // browser's way back.
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await leave()
    await page.getByText('Close without saving?').waitFor()
    await press(page, /^no, go back/i)
  }
  await total('920 CHF')
})

test('a registration keeps whole choices only, also when its page is loaded anew', async () => {
  const nadia = idOf('lead of Nadia Schmid')
  const page = await openBrowser(phone)
  // The same amount may stand in several places on this page, so the first one is enough.
  const total = (amount: string) => page.getByText(amount, { exact: true }).first().waitFor()
  await page.goto(`/onboarding/form/children/add/schedules?leadId=${nadia}`)
  await press(page, addCare)
  await choose(page, /^1 - 4 Afternoons/)
  await day(page, 'Tuesday').click()
  await page.getByRole('tab', { name: 'Extended Care' }).click()
  await page.getByRole('radio', { name: 'Extended Care', exact: true }).click()
  await choose(page, /^1 Extended Care/)
  await press(page, 'Save')
  await total('1120 CHF')
  await press(page, addCare)
  // Both ways drop the unfinished Monday, 1490 going back to the saved 1120. The second round
  // starts without opening the cards again, so they have to be there still after the reload.
  for (const leave of [() => page.reload(), () => page.goBack()]) {
    await choose(page, /^3 Afternoons/)
    await day(page, 'Monday').click()
    await total('1490 CHF')
    await leave()
    await total('1120 CHF')
  }
  await choose(page, /^4 Mornings/)
  await choose(page, /^4 Mornings/)
  await press(page, 'Mon')
  await press(page, 'Save')
  await press(page, 'Next')
  await press(page, 'Pay Now')
  await page.waitForURL('**/review?*')
  const { lead } = await askAsNobody(`GET /leads/${nadia}`)
  const { afternoons, extended_care } = lead.applicants_attributes[0].preferred_plans
  // Read from the school and not from the page: Tuesday was saved with both parts, and the Monday
  // tried in between must not have been stored.
  assert.deepEqual([afternoons.selected_days, extended_care.evenings.selected_days], [['Tuesday'], ['Tuesday']])
})

test('the school takes every option for as many days as it has, from families of all ages', async () => {
  const week = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']
  const parent = await openLine('parent')
  const lena = idOf('Lena Brunner of parent@oakvane.test')
  // Gives back the school's answer as it comes: a text when the plan is refused, or an object with
  // the new id. A fresh token is fetched for each registration.
  const register = async (preferred_plans: object) => {
    const applicants_attributes = [{ creation_id: 'ida', basic_profile: { first_name: 'Ida' }, preferred_plans }]
    const lead = { parents: [{ basic_profile: { email: 'rosa@example.test' } }], applicants_attributes }
    return askAsNobody('POST /leads', { lead, recaptcha_token: await newToken('submitLeadForm') })
  }

  for (const { _id: age_group_id, name } of stages) {
    const query = { plan_category_id: planCategories.old, age_group_id, option: 'morning,afternoon' }
    const { plan_fragment } = await askAsNobody(
      `GET /leads/plan_fragment?${new URLSearchParams({ ...query, types: 'standard,add_on' })}`,
    )
    // Counts on the first option being the one for four mornings, as it is paired with four days
    // below and serves as the base of every plan that is tried.
    const [four, ...others] = plan_fragment as {
      _id: string
      plan_id: string
      type: string
      day_part: string
      day: number
    }[]
    const mornings = { option_id: four!._id, selected_days: week.slice(0, 4) }
    for (const { _id: option_id, plan_id, type, day_part, day } of others) {
      // Mornings are already filled by the first option, so other standard mornings have no place
      // left in the plan.
      if (type === 'standard' && day_part === 'morning') continue
      // Puts the option where its kind belongs: standard ones under afternoons, add-ons under
      // early_birds or evenings by their part of the day. The days are the first ones of the week,
      // so 2 gives Monday and Tuesday.
      const planWith = (days: number) => {
        const choice = { option_id, selected_days: week.slice(0, days) }
        if (type === 'standard') return { plan_id, mornings, afternoons: choice }
        return { plan_id, mornings, extended_care: { [day_part === 'morning' ? 'early_birds' : 'evenings']: choice } }
      }
      const about = `${name}: ${type} ${day_part}, ${day}`
      // Tries one day too few and one too many, within a week of five: an option for 3 is tried
      // with 2 and 4, one for 1 only with 2, one for 5 only with 4.
      for (const days of [day - 1, day + 1].filter(days => days > 0 && days <= 5)) {
        assert.match(await register(planWith(days)), /^The option for Ida’s .* choose them again/, about)
        // Meanwhile its price is told.
        const { plan_cost } = await askAsNobody('POST /leads/plan_cost', {
          preferred_plans: planWith(Math.min(day, days)),
        })
        assert.ok(plan_cost.total_cost > 0, about)
      }
      const { id } = await register(planWith(day))
      const { lead } = await askAsNobody(`GET /leads/${id}`)
      assert.deepEqual(lead.applicants_attributes[0].preferred_plans, planWith(day), about)
      // The wish below is made for Lena, so only the options of the primary stage are tried on
      // her.
      if (name !== 'primary') continue
      // A wrong number is needed here as well: one day less, or 2 where the option has a single
      // day.
      assert.match(
        await parent(`PUT /change_requests/${lena}/plan_change`, planWith(day === 1 ? 2 : day - 1)),
        /choose them again/,
      )
      await parent(`PUT /change_requests/${lena}/plan_change`, planWith(day))
      const { change_requests } = await parent(`GET /children/${lena}/plan_change_requests`)
      const { afternoons, early_birds, evenings } = change_requests[0]
      // A wish holds early_birds and evenings beside afternoons, not under extended_care as a
      // registration does. Each plan tried fills one of the three, so the first that is there is
      // the one to compare.
      assert.deepEqual((afternoons ?? early_birds ?? evenings).selected_days, week.slice(0, day), about)
    }
  }
})

test('each child’s page offers what its plan allows', async () => {
  const page = await openPlan('Corsin Tschudi')
  // His birthday brings the next stage, which begins with an empty plan that outlives a look at the page behind.
  await page.getByText('Corsin has a birthday within 2 months').waitFor()
  await press(page, 'Adjust Enrollment')
  const request = page.getByRole('button', { name: 'Request', exact: true })
  await page.getByRole('radio', { name: /^5 Mornings/ }).waitFor()
  // The plan for the next stage begins empty, so there is nothing to ask for yet.
  await isOff(request)
  await choose(page, /^5 Mornings/)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click()
  await press(page, 'Adjust Enrollment')
  // The wait and the click start together, so the request can't slip past before anybody listens.
  const [sent] = await Promise.all([page.waitForRequest('**/plan_change'), request.click()])
  const { transition, stage, mornings } = sent.postDataJSON()
  assert.deepEqual([transition, stage, mornings.selected_days.length], [true, 'primary', 5])
  await page.getByText('Plan change request has been submitted').waitFor()

  await openPlan('Curdin Tschudi', 'parent3', page)
  const adjust = page.getByRole('button', { name: 'Adjust Enrollment' })
  await adjust.waitFor()
  await isOff(adjust)
  // Set before Timo's page is opened, as that page asks for the wishes while loading. Both
  // messages have to appear, so the failed answer doesn't hide that there is no plan.
  await page.route('**/plan_change_requests', route => route.fulfill({ status: 500, json: {} }))
  await openPlan('Timo', 'parent3', page)
  await page.getByText('There is no care plan yet').waitFor()
  await page.getByText('Whether a plan has been asked for couldn’t be read.').waitFor()
  assert.equal(await adjust.count(), 0)
})

test('the office approves one wish and rejects another, and both families see it', async () => {
  const parent = await openPlan('Flavia Tschudi')
  await choose(parent, 'Requested Plan')
  const office = await openBrowser(desk)
  await signIn(office, 'admin')
  await office.goto(`/attendance/schedule-requests?child_name=Flavia+Tschudi&effect_from=${monthStart(today())}`)
  // The next notice of the same wish leads here again.
  await office.waitForURL(url => !url.search)
  const cards = office.getByRole('main').getByRole('list').getByRole('listitem')
  const flavia = cards.filter({ hasText: 'Flavia Tschudi' })
  await flavia.getByText('2 Afternoons (Mon, Tue, Thu)').waitFor()
  assert.deepEqual(await flavia.getByRole('img', { name: /, removed$/ }).allInnerTexts(), ['Wed', 'Tue'])
  await flavia.getByRole('button', { name: /^Approve/ }).click()
  // Asks for a button named exactly 'Approve', which is the one that confirms; those on the cards
  // are found by how their names begin.
  await press(office, 'Approve')
  await flavia.getByText('Approved').waitFor()
  assert.equal(await flavia.getByRole('button').count(), 0)

  await openPlan('Flavia Tschudi', 'parent3', parent)
  await parent.getByText('Mon, Tue, Thu, Fri').waitFor()
  assert.equal(await parent.getByRole('radio', { name: 'Requested Plan' }).count(), 0)

  await office.getByPlaceholder('Search for student').fill('Ladina')
  // Ladina's wish lies two months ahead, so the current month shows an empty list until the office
  // moves on.
  await office.getByText('This list is empty').waitFor()
  await press(office, 'Next month')
  await press(office, 'Next month')
  await office.getByRole('button', { name: 'Reject the change for Ladina Tschudi' }).click()
  await press(office, 'Reject')
  await office.getByText('Rejected').waitFor()
  await openPlan('Ladina Tschudi', 'parent3', parent)
  await parent.getByRole('button', { name: 'Adjust Enrollment' }).waitFor()
  // A rejected wish goes from the family's page just as an approved one does, and the plan can be
  // adjusted again.
  assert.equal(await parent.getByRole('radio', { name: 'Requested Plan' }).count(), 0)
})

test('teachers read the wishes without prices and buttons', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  await page.goto('/attendance/schedule-requests')
  await page.getByText('1-9 of').waitFor()
  // There has to be at least one wish on the page, or the two zeros below would hold for an empty
  // list as well.
  assert.equal((await page.getByText('Pending').count()) > 0, true)
  assert.equal(await page.getByText('CHF').count(), 0)
  assert.equal(await page.getByRole('button', { name: /^(Approve|Reject)/ }).count(), 0)
})

test('a plan can be put together by keyboard alone', async () => {
  const page = await openPlan('Jana Keller', 'parent2')
  const { keyboard } = page
  await page.getByRole('button', { name: 'Adjust Enrollment' }).press('Enter')
  await page.getByRole('radio', { name: /Mornings/, checked: true }).press('ArrowDown')
  await page.getByRole('button', { name: 'Add Afternoons and Extended Care' }).press('Enter')
  await page.getByRole('tab', { name: 'Afternoons' }).waitFor()
  // Only the pattern's text is passed to the page, so a flag such as i would be lost on the way.
  const isAt = (name: RegExp) =>
    page.evaluate(pattern => new RegExp(pattern).test(document.activeElement?.textContent ?? ''), name.source)
  // Tabs on until the card has the focus, at most twelve times, so a card that can't be reached
  // ends in a failed check and not in an endless loop.
  for (let i = 0; i < 12 && !(await isAt(/^1 - 4 Afternoons/)); i++) await keyboard.press('Tab')
  await keyboard.press('Space')
  await keyboard.press('Tab')
  await keyboard.press('Space')
  assert.equal(await day(page, 'Monday').isChecked(), true)
  // The plan has been changed, so Escape brings up the question first, and confirming it closes
  // the slide.
  await keyboard.press('Escape')
  await page.getByTestId('confirmBtn').press('Enter')
  await page.getByRole('dialog').first().waitFor({ state: 'detached' })
  // The focus is back on the button that opened the slide, so somebody without a mouse can go on
  // from there.
  assert.equal(await isAt(/Adjust Enrollment/), true)
})
