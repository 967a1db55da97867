/*
 * Tests the school's enrolment API directly, without a browser: who may send a registration, when
 * two of them count as the same, and what payment fixes. Most requests are made as nobody, that is
 * without an account, and a refusal comes back as a text to be matched instead of being thrown.
 * `draft` builds the leads, `create` and `change` send them with a token, and `pay` plays the
 * bank.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { addDays, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askAsNobody as ask, filterOf, newToken, openLine, openSchool, site } from './school.mts'

openSchool()

const parent = { basic_profile: { first_name: 'Rosa', last_name: 'Lang', email: 'rosa@example.test' } }
/**
 * The id doubles as the first name, which keeps the expected lists readable.
 */
const child = (creation_id: string) => ({ creation_id, basic_profile: { first_name: creation_id } })
/**
 * Drafts share one `creation_id`, so sending another means the same registration again unless
 * `rest`, spread last, overrides it.
 */
const draft = (children: object[], rest = {}) => ({
  creation_id: 'one draft',
  parents: [parent],
  authorized_pickups: [],
  applicants_attributes: children,
  ...rest,
})
const create = async (lead: object) => ask('POST /leads', { lead, recaptcha_token: await newToken('submitLeadForm') })
/**
 * Here the token travels inside the lead and is issued for another action, while `create` puts it
 * beside the lead.
 */
const change = async (id: string, lead: object) =>
  ask(`PUT /leads/${id}`, { lead: { ...lead, recaptcha_token: await newToken('addChildren') } })
const read = async (id: string) => (await ask(`GET /leads/${id}`)).lead

async function pay(id: string) {
  const { payment_intent } = await ask('POST /postfinance/checkout', { id, scope: 'Lead' })
  const address = payment_intent.redirects.checkout_url
  // Insists on 600 francs, so this helper suits only leads with two children to pay for and no
  // discount.
  assert.match(await (await fetch(address)).text(), /CHF 600\.00/)
  await fetch(`${address}&outcome=pay`, { method: 'POST' })
}

test('a family without an account is one lead, however often it sends its draft, and pays 300 for each child', async () => {
  assert.match(await ask('POST /leads', { lead: draft([]) }), /are a person/)
  const { id } = await create(
    draft([child('ida')], { status: 'confirmed', discount_code: 'GRACE-50', discount_type: 99 }),
  )
  // The same draft with a second child yields the same id. Its unknown code replaces GRACE-50 and
  // isn't stored, and neither are the status and discount type that the family had claimed for
  // itself.
  assert.deepEqual(await create(draft([child('ida'), child('nils')], { discount_code: 'NEIGHBOURS' })), { id })
  const stored = await read(id)
  assert.deepEqual([stored.status, stored.discount_code, stored.discount_type], ['active', undefined, undefined])
  assert.deepEqual(
    stored.applicants_attributes.map(({ creation_id, state }: { creation_id: string; state: string }) => [
      creation_id,
      state,
    ]),
    [
      ['ida', 'draft'],
      ['nils', 'draft'],
    ],
  )
  assert.deepEqual(await ask(`GET /payment_status?id=${id}&scope=Lead`), { completed: false })
  await pay(id)
  assert.deepEqual(await ask(`GET /payment_status?id=${id}&scope=Lead`), { completed: true })

  assert.match(await change(id, draft([child('ida'), child('nils'), child('leo')])), /is on the waiting list already/)
  // Leaving Nils out after the payment doesn't remove him: both children are still there, now
  // wait-listed.
  await change(id, draft([child('ida')]))
  assert.deepEqual(
    (await read(id)).applicants_attributes.map(({ state }: { state: string }) => state),
    ['wait_listed', 'wait_listed'],
  )
  assert.match(await change('gone', draft([])), /no such registration/)
})

test('places are paid once: parents find them in their account, and the same child isn’t taken in again', async () => {
  const known = (name: string, email: string) => ({ basic_profile: { first_name: name, email } })
  const blank = known('', '')
  // Name and birth date together make the id, so a Lia born in 2024 is another child than the one
  // born in 2025.
  const born = (first_name: string, dob: string) => ({
    creation_id: `${first_name} ${dob}`,
    basic_profile: { first_name, last_name: 'Tschudi', dob },
  })
  const [lia, tim, ben] = [born('Lia', '2025-03-01'), born('Tim', '2022-03-01'), born('Ben', '2024-03-01')]
  // The capital letter is deliberate: the bill still has to turn up in the account of parent3.
  const parents = [known('Ursina', 'Parent3@oakvane.test'), blank]
  const first = draft([lia, tim], { parents })
  const { id } = await create(first)
  // The father has sent one of them, too, beside another.
  const unpaid = await create(draft([lia, ben], { creation_id: 'sent meanwhile', parents }))
  // Pays for Lia and Tim. The other registration, which also lists Lia, stays unpaid and can't be
  // checked out any more.
  await pay(id)
  const family = await openLine('parent3')
  const { bills } = await family(
    `GET /bills?${filterOf({ state: 'paid', tag: ['wait_list'], period: 'yearly', billing_start_date: today() })}`,
  )
  assert.deepEqual(
    bills.map(({ amount, actor }: { amount: string; actor: { name: string } }) => [amount, actor.name]),
    [['600.00', 'Ursina Tschudi']],
  )

  const again = (creation_id: string, children: object[], parents: object[]) =>
    create(draft(children, { creation_id, parents }))
  const refusal = 'Lia Tschudi is on the waiting list already.'
  assert.equal(await ask('POST /postfinance/checkout', { id: unpaid.id, scope: 'Lead' }), refusal)
  assert.equal(await again('another draft', [ben, lia], parents), refusal)
  // Ursina comes second here and came first before, so a shared parent is recognised in either
  // place.
  assert.equal(await again('of the father', [lia], [known('Jan', 'jan@example.test'), parents[0]!]), refusal)
  // Without that child it goes by the next one, and is still the same registration.
  assert.deepEqual(await again(ben.creation_id, [ben], parents), unpaid)
  // Other children are welcome, and so is the same registration once more.
  assert.ok((await again('of a cousin', [born('Lia', '2024-03-01')], parents)).id)
  // The same name and birth date with another parent is another child. Both registrations have a
  // blank second parent, which must not count as one they share.
  assert.ok((await again('of others', [lia], [known('Eva', 'eva@example.test'), blank])).id)
  assert.deepEqual(await create(first), { id })
  assert.deepEqual(await change(id, first), { id })

  // Whom the office has put into the archive waits no longer.
  const office = await openLine('admin')
  await office(`PUT /leads/${id}`, { lead: { status: 'archived' } })
  assert.ok((await again('another draft', [lia], parents)).id)
})

test('the school knows its codes, confirms addresses by mail, and offers plans by age', async () => {
  const codes = ['GRACE-50', 'LIVIA-100', 'ANA-0', 'NEIGHBOURS']
  const types = await Promise.all(
    codes.map(async code => (await ask(`GET /leads/${code}/check_discount_type`)).discount_type),
  )
  // ANA-0 is a known code worth 0, which has to stay distinct from the unknown NEIGHBOURS without
  // any answer.
  assert.deepEqual(types, [50, 100, 0, undefined])

  const isVerified = async (email: string) =>
    (await ask(`GET /confirmation_onboardings/validate?email=${email}`)).verified
  assert.deepEqual(
    await Promise.all(['rosa@example.test', 'nadia.schmid@example.test', 'parent@oakvane.test'].map(isVerified)),
    [false, true, true],
  )
  // Asking twice sends two mails. The search below takes the first match, and its link has to work
  // although a newer one exists.
  for (const _ of ['first', 'second'])
    await ask('POST /confirmation_onboardings', { confirmation: parent.basic_profile })
  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  const older = mails.find(({ to }) => to === 'rosa@example.test')!
  const checkable = new URL(older.text).searchParams.get('checkable')
  assert.match(await ask('PUT /confirmation_onboardings/confirm', { checkable: 'x' }), /not complete/)
  // Confirming a second time must not undo the first, as the check after it shows.
  for (const _ of ['first', 'second']) await ask('PUT /confirmation_onboardings/confirm', { checkable })
  assert.equal(await isVerified('rosa@example.test'), true)

  // The child is born today, so the number of days is its age at the start: 80 days fall short of
  // three months, and 600 are enough for a plan.
  const planFrom = (days: number) => ask(`GET /leads/my_plan?dob=${today()}&start_date=${addDays(today(), days)}`)
  assert.match(await planFrom(80), /3 months/)
  const { my_plan } = await planFrom(600)
  // The plan's own fields go back as the query, and the first fragment has to refer to the same
  // plan.
  const options = new URLSearchParams({ ...my_plan, option: 'morning', types: 'standard' })
  assert.equal((await ask(`GET /leads/plan_fragment?${options}`)).plan_fragment[0].plan_id, my_plan._id)
  assert.match(await ask('POST /categories', { name: 'Bees', type: 'health_concern' }), /are a person/)
})

test('the office fills in the form for a family, which is mailed where it goes on; teachers can’t', async () => {
  const [office, teacher] = [await openLine('admin'), await openLine('teacher')]
  const lead = draft([], { parents: [parent, { basic_profile: { email: 'parent2@oakvane.test' } }] })
  // The token is valid here, so the refusal is due to the teacher's role.
  assert.match(await teacher('POST /leads', { lead, recaptcha_token: await newToken('submitLeadForm') }), /not allowed/)
  assert.match(await teacher(`PUT /leads/${idOf('lead of Nadia Schmid')}`, { lead }), /not allowed/)
  const { id } = await office('POST /leads', { lead, recaptcha_token: await newToken('submitLeadForm') })
  const mails: { text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  // The last two mails are those of this lead, one per parent in the order given. Only the second
  // parent has an account, hence the addition to that link.
  assert.deepEqual(
    mails.slice(-2).map(({ text }) => text.replace(site, '')),
    [`/onboarding/form?leadId=${id}`, `/onboarding/form?leadId=${id}&existing_user=true`],
  )
})
