/*
 * Checks the school's rules for tours, hours, leads, contracts and bills by requests alone,
 * without a browser. openLine gives a sender of requests for one signed-in account, while
 * askAsNobody sends as a visitor; refusals come back as text to match, and a change that succeeds
 * mostly as an empty object. The tests follow a record through its states and read it again after
 * each important step. Links that would reach a family are taken from the mails, whose order and
 * number matter: many steps are sent twice to show that a repeat changes nothing and sends no
 * second mail.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { addDays, today } from '../sandbox/days.mts'
import { monthOf } from '../sandbox/seeds/bills.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import type { Lead } from '../src/core/api/leads.ts'
import type { Tour, TourSlot } from '../src/core/api/tours.ts'
import { askAsNobody, filterOf, mailsTo, newToken, openLine, openSchool, site } from './school.mts'

openSchool()

const lea = 'lea.hofer@example.test'
const suppliant = { first_name: 'Lea', last_name: 'Hofer', phone: '+41791112233' }
/**
 * What is given in `rest` comes last and so replaces the email or the suppliant, or adds fields
 * that a family shouldn't be able to set.
 */
const visit = (slot: TourSlot, rest = {}) => ({ slot_id: slot._id, email: lea, stages: ['nido'], suppliant, ...rest })
/**
 * Each request gets a new token, so that refusals in the tests come from the rule in question and
 * not from the check for a person.
 */
const send = async (request: string, tour: object) =>
  askAsNobody(request, { tour, recaptcha_token: await newToken('bookTour') })

/** The free hours of this month and the next. */
async function freeSlots(): Promise<TourSlot[]> {
  // Five days after the 28th is in the next month whatever the length of this one: 28 January
  // gives 2 February, and cutting off the day and adding 01 gives 1 February.
  const answers = [today(), `${addDays(`${today().slice(0, 8)}28`, 5).slice(0, 8)}01`].map(day =>
    askAsNobody(`GET /slots?month=${monthOf(day)}&year=${day.slice(0, 4)}`),
  )
  const slots = (await Promise.all(answers)).flatMap(({ slots }) => slots as TourSlot[])
  return slots.filter(({ available }) => available)
}
/**
 * Asks the school anew at each call, since a list read earlier wouldn't show what a booking or a
 * move has changed.
 */
const isFree = async ({ _id }: TourSlot) => (await freeSlots()).some(slot => slot._id === _id)

test('a family books once, moves its visit twice, and each hour that it leaves is free again', async () => {
  const office = await openLine('admin')
  const [first, second, third, fourth] = (await freeSlots()) as [TourSlot, TourSlot, TourSlot, TourSlot]
  // Mails are counted from here, so that earlier ones to this address don't matter.
  const before = (await mailsTo(lea)).length
  assert.match(await askAsNobody('POST /tours', { tour: visit(first) }), /are a person/)
  // The state sent along must be ignored: the tour is read as “requested” below. The repeat leaves
  // a single mail, whereas another family asking for the same hour is refused.
  for (const _ of ['once', 'again, as after a lost answer'])
    await send('POST /tours', visit(first, { state: 'completed' }))
  assert.match(await send('POST /tours', visit(first, { email: 'max@example.test' })), /no longer free/)

  const mails = (await mailsTo(lea)).slice(before)
  assert.equal(mails.length, 1)
  // The family has no account, so the id in the link of its mail is its way to the tour.
  const id = new URLSearchParams(mails[0]!.split('?')[1]).get('tourId')!
  const read = async (): Promise<Tour> => (await askAsNobody(`GET /tours/${id}`)).tour
  assert.deepEqual([(await read()).state, (await read()).start_time], ['requested', first.start_time])

  // Each entry is an hour, further fields, and the expected answer, a pattern for a refusal. Going
  // to the second and then to the third hour makes two moves. A new phone number at the same hour
  // is no move, the fourth hour is refused as a third move, and sending the third again passes
  // because nothing moves.
  const moves: [TourSlot, object, RegExp | object][] = [
    [second, {}, {}],
    [second, { suppliant: { ...suppliant, phone: '+41791112244' } }, {}],
    [third, { start_time: first.start_time, user_id: 'x' }, {}],
    [fourth, {}, /twice already/],
    [third, {}, {}],
  ]
  for (const [slot, rest, expected] of moves) {
    const answer = await send(`PUT /tours/${id}`, visit(slot, rest))
    if (expected instanceof RegExp) assert.match(answer, expected)
    else assert.deepEqual(answer, expected)
  }
  const moved = await read()
  assert.deepEqual([moved.start_time, moved.reschedule_counter, moved.state], [third.start_time, 2, 'reschedule'])
  // One mail for the booking and one for each of the two moves; the new phone number, the refusal
  // and the repeat add none.
  assert.equal((await mailsTo(lea)).length, before + 3)
  assert.deepEqual(await Promise.all([first, second, third].map(isFree)), [true, true, false])

  // The office still can, and ends it.
  await office(`PUT /tours/${id}`, { tour: { state: 'reschedule', slot_id: fourth._id } })
  assert.deepEqual([await isFree(third), (await read()).reschedule_counter], [true, 2])
  await office(`PUT /tours/${id}`, { tour: { state: 'rejected' } })
  assert.equal(await isFree(fourth), true)
  await office(`PUT /tours/${id}`, { tour: { state: 'completed', completion_notes: 'Likes the garden.' } })
  assert.deepEqual((await mailsTo(lea)).at(-1), `/onboarding?tour_id=${id}`)
  // Two rules now forbid this, as the moves are used up and the visit is over, so either refusal
  // will do. The office isn't bound by the first and meets the second in the next line.
  assert.match(await send(`PUT /tours/${id}`, visit(first)), /twice already|is over/)
  assert.match(await office(`PUT /tours/${id}`, { tour: { state: 'cancelled' } }), /is over/)
})

test('who publishes hours, sees tours and changes them goes by right; a taken hour stays', async () => {
  const [office, teacher, yannick] = [
    await openLine('admin'),
    await openLine('teacher'),
    await openLine('yannick.favre'),
  ]
  const ofDay = (day: string, rest = {}) => filterOf({ start_time: `${day}T00:00:00.000Z`, ...rest })
  const coming: Tour[] = (await yannick(`GET /tours?per_page=50&${ofDay(today())}`)).tours
  const past: Tour[] = (await yannick(`GET /tours?per_page=50&${ofDay(today(), { past_tours: true })}`)).tours
  // The minimum numbers matter because `every` is true for an empty list. Dates compare as text: a
  // time on today's date begins with today's date and is longer, so it sorts after it and counts
  // as coming.
  assert.ok(coming.length > 10 && coming.every(({ start_time }) => start_time >= today()))
  assert.ok(past.length > 3 && past.every(({ start_time }) => start_time < today()))
  const sameDay: Tour[] = (await yannick(`GET /tours?${ofDay(today(), { period: 'daily', range: true })}`)).tours
  assert.deepEqual(
    sameDay,
    coming.filter(({ start_time }) => start_time.startsWith(today())),
  )

  const forbidden = /not allowed/
  assert.match(await yannick('GET /leads'), forbidden)
  // A tour answers to both ids: the office changes it by _id below, and the result is read by
  // ref_id.
  const { ref_id, _id } = coming.at(-2)!
  const grace = idOf('grace.whitfield@oakvane.test')
  assert.match(await teacher(`PUT /tours/${ref_id}`, { tour: { user_id: grace } }), forbidden)
  assert.match(await teacher(`DELETE /tours/${ref_id}`), forbidden)
  assert.match(await teacher('GET /users/assignees'), forbidden)
  assert.match(await askAsNobody(`PUT /tours/${ref_id}`, { tour: { state: 'cancelled' } }), /sign in/)
  await office(`PUT /tours/${_id}`, { tour: { user_id: grace } })
  assert.equal((await askAsNobody(`GET /tours/${ref_id}`)).tour.assigned_teacher.name, 'Grace Whitfield')
  const { users } = await office('GET /users/assignees?query=gr&per_page=5')
  assert.deepEqual(
    users.map(({ name, profile }: { name?: string; profile?: { first_name: string } }) => name ?? profile?.first_name),
    ['Grace Whitfield', 'Nora'],
    'a teacher and an administrator, each in a shape of their own',
  )

  // Some hours of today may have begun.
  const free = (await freeSlots()).find(({ date }) => date > today())!
  const day = free.date
  const publish = (time: string, who = office) =>
    who('POST /slots', { slot: { date: day, start_time: `${day}T${time}:00`, end_time: '' } })
  assert.match(await publish('12:00', teacher), forbidden)
  // Publishing the same hour again is accepted but adds nothing, as the count of one at noon
  // shows. An hour from 12:30 would overlap it and is refused.
  for (const _ of ['once', 'twice']) assert.deepEqual(await publish('12:00'), {})
  assert.match(await publish('12:30'), /from 12:00 already/)
  const atNoon = (await freeSlots()).filter(({ start_time }) => start_time === `${day}T12:00:00`)
  assert.equal(atNoon.length, 1)
  await send('POST /tours', visit(atNoon[0]!))
  // The booking just made protects the hour from being deleted, while the free hour of the same
  // day can go.
  assert.match(await office(`DELETE /slots/${atNoon[0]!._id}`), /A family comes/)
  await office(`DELETE /slots/${free._id}`)
  assert.equal(await isFree(free), false)
})

test('a child is offered a place, its family signs, and finds child and first bill in its account', async () => {
  const [office, teacher] = [await openLine('admin'), await openLine('teacher')]
  const read = async (query: string, filter = {}): Promise<Lead[]> =>
    (await office(`GET /leads?query=${query}&${filterOf(filter)}`)).leads
  const [joana] = (await read('tiago')) as [Lead]
  const [tiago] = joana.students as [Lead['students'][number]]
  // Half of the four mornings, less what the place on the list has cost.
  assert.deepEqual(
    [joana.discount_records, tiago.enrollment_fees, joana.lead_submission_fee],
    [{ discount_type: 50 }, 130, 300],
  )

  const start_date = addDays(today(), 45)
  // By default the office offers the place from the agreed day; the tests replace one or the other
  // to see who may offer and when.
  const offer = (who = office, day = start_date) =>
    who(`PUT /applicants/${tiago._id}/update_state`, { state: 'processing', start_date: day })
  assert.match(await offer(teacher), /not allowed/)
  // The same offer sent again is accepted and leaves one mail. With another day it is a new offer,
  // for which the child would still have to be on the waiting list.
  for (const _ of ['once', 'again']) assert.deepEqual(await offer(), {})
  assert.match(await offer(office, today()), /isn’t on the waiting list/)
  const mails = await mailsTo('joana.pinto@example.test')
  assert.equal(mails.length, 1)
  const contract = site + mails[0]
  // The s flag lets the dots run across line breaks, so the pattern checks the order of the parts
  // anywhere on the page.
  assert.match(await (await fetch(contract)).text(), /Tiago Pinto.*CHF 130\.00.*Sign/s)
  // A family in the archive has no open offer.
  const moveTo = (status: string) => office(`PUT /leads/${joana.ref_id}`, { lead: { status } })
  await moveTo('archived')
  assert.match(await (await fetch(contract)).text(), /no longer valid/)
  assert.equal((await fetch(contract, { method: 'POST' })).status, 422)
  // Back from the archive, the link from the first mail is valid again and no new offer is needed.
  await moveTo('active')
  // Signing twice must confirm once: after the contract there is one mail with the invoice and one
  // with the invitation, and no others.
  for (const _ of ['once', 'twice']) await fetch(contract, { method: 'POST' })

  // Reads the lead anew at each call, so the same helper shows it after signing and again after
  // the payment.
  const signed = async () => (await read('pinto'))[0]!
  assert.deepEqual([(await signed()).state, (await signed()).students[0]!.enrollment_payment], ['confirmed', 'unpaid'])
  const [invoice, invitation, ...others] = (await mailsTo('joana.pinto@example.test')).slice(1) as [string, string]
  // 860 less the discount of 430 leaves 430, and the submission fee of 300 already paid brings it
  // to the 130 asked for.
  assert.match(await (await fetch(site + invoice)).text(), /Mornings: 860\.00.*Staff discount: -430\.00.*CHF 130\.00/s)
  assert.equal(others.length, 0)
  const password = { password: 'Acorn!and!oak', password_confirmation: 'Acorn!and!oak' }
  const invitation_token = new URLSearchParams(invitation.split('?')[1]).get('token')
  const recaptcha_token = await newToken('resetPassword')
  await askAsNobody('PUT /users/invitation', { user: { ...password, invitation_token }, recaptcha_token })

  const { children } = await office('GET /children?query=tiago')
  assert.deepEqual([children.length, children[0].start_date, children[0].stage], [1, start_date, 'toddler'])
  const parentId = children[0].parents[0]._id
  assert.equal(
    (await office(`GET /parents/${parentId}/my_children`)).children[0].plan_category_id,
    idOf('plans with short Fridays'),
  )
  const bills = filterOf({ tag: ['enrollment'], state: 'pending', period: 'daily', billing_start_date: today() })
  const [bill, ...more] = (await office(`GET /bills?${bills}`)).bills
  assert.deepEqual([bill.amount, bill.actor.name, more.length], ['130.00', 'Tiago Pinto', 0])
  // The bill and the lead must agree: paying the one turns the child's enrollment_payment on the
  // other from unpaid to paid.
  await office(`PUT /bills/${bill.ref_id}`, { state: 'paid' })
  assert.equal((await signed()).students[0]!.enrollment_payment, 'paid')
})

test('leads are found by state and stage of the same child, archived alone, and started from the board by its right', async () => {
  const [office, teacher] = [await openLine('admin'), await openLine('teacher')]
  // The filter is spread after the status, so leads are active unless a test asks for the archived
  // ones.
  const names = async (filter: object) =>
    (await office(`GET /leads?per_page=50&${filterOf({ status: 'active', ...filter })}`)).leads.map(
      ({ parents }: Lead) => parents[0]!.name,
    )
  assert.ok((await names({})).includes('Ursina Tschudi'), 'a lead without children')
  // Stage and state must hold for the same child. Helena Brandt has a child in nido too, but not
  // one in processing, so the next line finds nobody.
  assert.deepEqual(await names({ stage: ['primary'], state: ['processing'] }), ['Helena Brandt'])
  assert.deepEqual(await names({ stage: ['nido'], state: ['processing'] }), [], 'another of her children')

  const [olga] = (await office('GET /leads?query=petrova')).leads as [Lead]
  const change = { lead: { status: 'archived' } }
  assert.match(await teacher(`PUT /leads/${olga.ref_id}`, change), /not allowed/)
  assert.match(await askAsNobody(`PUT /leads/${olga.ref_id}`, change), /not allowed/)
  await office(`PUT /leads/${olga.ref_id}`, change)
  assert.ok((await names({ status: 'archived' })).includes('Olga Petrova'))

  // The token is sent for the teacher as well, so what refuses the teacher is the missing right.
  const start = async (who = office) =>
    who('POST /leads', {
      lead: { parents: [{ basic_profile: { email: 'parent@oakvane.test' } }], applicants_attributes: [] },
      recaptcha_token: await newToken('newLeadInDraft'),
    })
  assert.match(await start(teacher), /not allowed/)
  const { id } = await start()
  assert.deepEqual((await mailsTo('parent@oakvane.test')).at(-1), `/onboarding/form?leadId=${id}&existing_user=true`)

  const noa = idOf('teacher@oakvane.test')
  // The list may mix ids of known users with plain addresses: the id leads to the teacher's
  // mailbox and the address is used as it is. Both get the same link.
  const invited = { lead: { new_lead_users: [noa, 'new@example.test'] } }
  assert.match(await teacher('PUT /leads/send_new_lead_email', invited), /not allowed/)
  await office('PUT /leads/send_new_lead_email', invited)
  const last = [(await mailsTo('teacher@oakvane.test')).at(-1), (await mailsTo('new@example.test')).at(-1)]
  assert.deepEqual(last, ['/onboarding', '/onboarding'])
})
