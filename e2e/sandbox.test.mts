/*
 * Tests the sandbox school itself, for the most part by direct requests instead of through pages.
 * A story opens a line for each person it needs and asks with a method, a path and perhaps a body.
 * A granted request gives the answer as an object, a refused one gives its message as text, which
 * is why refusals are matched against patterns. Often one person writes and another reads, to show
 * that both see the same or that one of them sees less. Within a story the order counts, since
 * later steps build on what earlier ones have stored.
 */
import assert from 'node:assert/strict'
import { once } from 'node:events'
import { connect } from 'node:net'
import { mock, test } from 'node:test'
import { WebSocket as Phone } from 'ws'
import { addDays, listDays, monthStart, periodAround, today } from '../sandbox/days.mts'
import { seedChildren } from '../sandbox/seeds/children.mts'
import { type StoredEvent, seedEvents } from '../sandbox/seeds/events.mts'
import { seedEventTypes } from '../sandbox/seeds/eventTypes.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { firstChangeFrom } from '../sandbox/seeds/lunches.mts'
import {
  askSchool,
  filterOf,
  type Line,
  openBrowser,
  openLine,
  openSchool,
  signElsewhere,
  signIn,
  site,
} from './school.mts'
import { startSchool } from './startSchool.mts'

openSchool()

/**
 * Asks without a session. The headers given replace the default ones entirely, so an empty object
 * leaves the school unnamed.
 */
const ask = (path: string, headers: Record<string, string> = { 'X-TENANT-ID': 'oakvane' }) =>
  fetch(`${site}/api/v1${path}`, { headers })

test('the school refuses whoever doesn’t name it, has no session or asks for another person’s rights', async () => {
  assert.equal((await ask('/manifest', {})).status, 400)
  const refused = await ask('/users/current', { 'X-TENANT-ID': 'oakvane', Authorization: 'Bearer guess' })
  assert.equal(refused.status, 401)
  assert.equal(typeof (await refused.json()).error.message, 'string')

  const page = await openBrowser()
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  // The function runs in the browser and can't see this file's variables, so the stranger's id is
  // handed in as an argument.
  const statuses = await page.evaluate(async stranger => {
    const headers = { 'X-TENANT-ID': 'oakvane', Authorization: localStorage.getItem('token')! }
    const status = async (path: string) => (await fetch(`/api/v1${path}`, { headers })).status
    const { user } = await (await fetch('/api/v1/users/current', { headers })).json()
    const rights = '/permission_set/access_matrices?permissionable_id='
    // One's own rights, those of an existing other person, and those of an id that doesn't exist:
    // 200, 403 and 404, in this order.
    return [await status(rights + user._id), await status(rights + stranger), await status(`${rights}nobody`)]
  }, idOf('admin@oakvane.test'))
  assert.deepEqual(statuses, [200, 403, 404])
})

test('a phone finds the school under the machine’s address, and so does whoever follows its links', async () => {
  // Set for the one school started next and removed again right after, so that nothing started
  // later in this process picks it up.
  process.env.SANDBOX_HOST = '127.0.0.1'
  const { site, school } = await startSchool()
  delete process.env.SANDBOX_HOST
  const address = site.replace('localhost', '127.0.0.1')
  const answer = await fetch(`${address}/api/v1/manifest`, { headers: { 'X-TENANT-ID': 'oakvane' } })
  // Ended before the assertion, so that a failure there doesn't leave this second school running.
  school.kill()
  assert.equal((await answer.json()).fe_keys.SITE_URL, address)
})

test('live messages reach those who listen, and nobody listens as another person', async () => {
  const page = await openBrowser()
  // Any page of the site will do: the socket's relative address needs one to start from.
  await page.goto('/sign-in')
  const isRefused = await page.evaluate(
    () =>
      new Promise(done =>
        Object.assign(new WebSocket('/events'), { onerror: () => done(true), onopen: () => done(false) }),
      ),
  )
  assert.equal(isRefused, true, 'without a session')
  // A phone without one breaks off as soon as it has asked.
  const { port, hostname } = new URL(site)
  // A bare connection, because a WebSocket client offers no way to break off in the middle of the
  // handshake.
  const line = connect(Number(port), hostname)
  // The last entry ends the header: joined with the others it gives two line breaks in a row,
  // which is the empty line HTTP asks for.
  const hello = ['GET /events HTTP/1.1', `Host: ${hostname}`, 'Connection: Upgrade', 'Upgrade: websocket', '\r\n']
  await new Promise(done => line.write(hello.join('\r\n'), done))
  // Resets the connection instead of closing it in order. The school has to survive this, as the
  // rest of the story goes on with it.
  line.resetAndDestroy()

  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  const heard = await page.evaluate(async () => {
    const socket = new WebSocket('/events')
    const heard: unknown[] = []
    await new Promise(done => socket.addEventListener('open', done))
    // The identifier is JSON within JSON: it travels as a string inside the command.
    const subscribe = (identifier: object) =>
      socket.send(JSON.stringify({ command: 'subscribe', identifier: JSON.stringify(identifier) }))
    // Listening under another person's id has to be rejected, while the channel after it is open
    // to this parent.
    subscribe({ channel: 'UserNotificationChannel', user_id: 'someone' })
    subscribe({ channel: 'LeadChannel' })
    // Nothing may be awaited between the socket's opening and this listener, or the welcome could
    // pass unheard.
    await new Promise<void>(done => {
      socket.addEventListener('message', ({ data }) => {
        const { type, message } = JSON.parse(data)
        heard.push(type ?? message)
        if (message) done()
        // The broadcasts wait for the confirmation, since a message sent before it would reach
        // nobody. The first is for the rejected channel and must not arrive; the second ends the
        // waiting.
        if (type !== 'confirm_subscription') return
        for (const channel of ['UserNotificationChannel', 'LeadChannel'])
          void fetch('/sandbox/broadcast', { method: 'POST', body: JSON.stringify({ channel, message: channel }) })
      })
    })
    return heard
  })
  assert.deepEqual(heard, ['welcome', 'reject_subscription', 'confirm_subscription', 'LeadChannel'])

  // A phone has no cookie any more after a restart.
  const Authorization = await page.evaluate(() => localStorage.getItem('token')!)
  // The WebSocket of browsers can't send headers, hence the client from ws. Replacing http by ws
  // keeps the rest of the address, and https would become wss.
  const phone = new Phone(`${site.replace('http', 'ws')}/events`, { headers: { Authorization } })
  await once(phone, 'open')
  phone.close()
})

test('the school’s figures agree with its lists, and a child can’t come twice', async () => {
  const page = await openBrowser()
  await signIn(page, 'teacher')
  // Takes the total instead of counting rows, so it doesn't matter how many of them fit on one
  // page of the answer.
  const count = async (filter: object) => {
    const asked = JSON.stringify({ period: 'daily', date: today(), ...filter })
    return (await askSchool(page, `/attendance?filter=${encodeURIComponent(asked)}`)).meta.total
  }
  // Compares the figures with the lists on each call, so they are checked both before and after
  // the child has come.
  const read = async () => {
    const { signed_in_stats } = await askSchool(page, `/stats/signed_in_stats?date=${today()}`)
    const { absence_stats } = await askSchool(page, `/stats/absence_stats?date=${today()}`)
    const figures = [signed_in_stats.total, absence_stats.holiday + absence_stats.leave, absence_stats.missed_sign_up]
    const lists = [
      await count({ attendance_type: ['sign_in'], signed_in: true }),
      await count({ leave_type: ['holiday', 'sick_leave'] }),
      await count({ attendance_type: ['sign_in'], signed_in: false }),
    ]
    assert.deepEqual(figures, lists)
    return figures
  }

  const [present, , missed] = await read()
  const jana = idOf('Jana Keller of parent2@oakvane.test')
  // The child hasn't come yet, so signing out is refused. Of the two sign-ins that follow, the
  // first must work and the second must not.
  await assert.rejects(signElsewhere(page, jana, 'sign_out'), /Jana Keller is out already/)
  await signElsewhere(page, jana, 'sign_in')
  await assert.rejects(signElsewhere(page, jana, 'sign_in'), /Jana Keller is in already/)
  const after = await read()
  // One more is present and one fewer is missed, so the child was among those expected today.
  assert.deepEqual([after[0], after[2]], [present + 1, missed - 1])
})

const tschudi = (name: string) => idOf(`${name} Tschudi of parent3@oakvane.test`)
/**
 * The order matters, since bookings are cut from the front: slice(0, 4) is Monday to Thursday,
 * slice(0, 2) Monday and Tuesday.
 */
const week = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']

test('a care plan costs what its options say, and nobody books what isn’t offered', async () => {
  const parent = await openLine('parent3')
  const { stages } = await parent('GET /stages')
  const { child } = await parent(`GET /children/${tschudi('Corsin')}`)
  // Reads the options on offer for a stage, which is given by name and turned into its id. Unless
  // told otherwise, it asks for both parts of the day.
  const read = async (stage: string, category: string, option = 'morning,afternoon') => {
    const { _id } = stages.find(({ name }: { name: string }) => name === stage)
    const asked = { plan_category_id: category, age_group_id: _id, option, types: 'standard,add_on,special' }
    return (await parent(`GET /leads/plan_fragment?${new URLSearchParams(asked)}`)).plan_fragment
  }
  const options = await read('toddler', child.plan_category_id)
  type Wanted = { type: string; day_part: string; day: number }
  // An option is priced for a number of days, so it is found by type, part of the day and the
  // count of the days chosen. If none fits, reading its _id throws and ends the story here.
  const choose = (
    from: Wanted[],
    type: string,
    day_part: string,
    selected_days: string[],
    day = selected_days.length,
  ) => {
    const found = from.find(option => option.type === type && option.day_part === day_part && option.day === day)
    return { option_id: (found as unknown as { _id: string })._id, selected_days }
  }
  const mornings = choose(options, 'standard', 'morning', week.slice(0, 4))
  const plan = { plan_id: child.plan.id, mornings }
  const specialDays = options.filter(({ type }: Wanted) => type === 'special').map(({ _id }: { _id: string }) => _id)

  // The four mornings cost 860, and each row lays its parts over them. Two afternoons make 860 +
  // 420 = 1280, one early morning 895, two evenings 950. In the last row a day without an option
  // adds nothing.
  const prices = [
    [{}, 860],
    [{ afternoons: choose(options, 'standard', 'afternoon', week.slice(0, 2)) }, 860 + 2 * 210],
    [{ extended_care: { early_birds: choose(options, 'add_on', 'morning', ['Monday']) } }, 860 + 35],
    [{ extended_care: { evenings: choose(options, 'add_on', 'afternoon', week.slice(0, 2)) } }, 860 + 90],
    [{ special_days: { option_ids: specialDays } }, 860 + 2 * 45],
    [{ afternoons: { option_id: '', selected_days: ['Monday'] } }, 860],
  ] as const
  for (const [parts, price] of prices) {
    const { plan_cost } = await parent('POST /leads/plan_cost', { preferred_plans: { ...plan, ...parts } })
    assert.equal(plan_cost.total_cost, price, JSON.stringify(parts))
  }

  const next = await read('primary', child.plan_category_id)
  // Complete and consistent in itself, but of another stage. It is refused in the list below and
  // accepted further down, where transition is set.
  const ofNextStage = {
    plan_id: next[0].plan_id,
    mornings: choose(next, 'standard', 'morning', week.slice(0, 4)),
  }
  // Each row breaks one rule. The second, for example, pairs an option for 4 days with all 5 days
  // of the week, and the fifth takes mornings from one plan and afternoons from another.
  const refusals = [
    [{ ...plan, afternoons: choose(options, 'standard', 'afternoon', ['Friday']) }, /^Friday can’t be booked/],
    [{ ...plan, mornings: { ...mornings, selected_days: week } }, /has 4 days, not 5/],
    [{ ...plan, mornings: { ...mornings, option_id: 'guess' } }, /doesn’t know this option/],
    [{ ...plan, mornings: { option_id: '', selected_days: [] } }, /needs mornings/],
    [{ ...plan, afternoons: choose(next, 'standard', 'afternoon', ['Monday']) }, /different plans/],
    [ofNextStage, /next stage/],
  ] as const
  const url = `PUT /change_requests/${child._id}/plan_change`
  for (const [body, refusal] of refusals) assert.match(await parent(url, body), refusal)
  // Neither another parent nor the office may ask for a change in the parents' place, even with a
  // plan that is fine.
  const [stranger, office] = [await openLine('parent2'), await openLine('admin')]
  for (const other of [stranger, office]) assert.match(await other(url, plan), /Only the child’s parents/)

  await parent(url, { ...ofNextStage, transition: true })
  const { change_requests: requests } = await parent(`GET /children/${child._id}/plan_change_requests`)
  assert.equal(requests[0].transition, true)
})

test('an approved plan is in force once its day has come, and can be changed until then', async () => {
  const [parent, office] = [await openLine('parent3'), await openLine('admin')]
  // Looks at the week after this one and returns the weekdays on which the child is expected
  // there.
  const daysOf = async (id: string) => {
    const filter = filterOf({ period: 'weekly', date: addDays(today(), 7) })
    const { attendance } = await parent(`GET /attendance/${id}/child_attendance?${filter}`)
    return attendance.map(({ day }: { day: string }) => day)
  }
  const requestsOf = async (id: string) => (await parent(`GET /children/${id}/plan_change_requests`)).change_requests
  // The office decides by the request's ref_id, whereas the parent changes or withdraws it by its
  // _id. The two aren't interchangeable in the calls here.
  const review = (id: string, status: string) => office(`PUT /change_requests/${id}/state_update`, { status })

  const flavia = tschudi('Flavia')
  assert.deepEqual(await daysOf(flavia), week.slice(0, 4))
  const [due] = await requestsOf(flavia)
  await review(due.ref_id, 'approved')
  // The day of this request has come, so approval takes effect at once: Wednesday has gone and
  // Friday has been added.
  assert.deepEqual(await daysOf(flavia), ['Monday', 'Tuesday', 'Thursday', 'Friday'])
  assert.equal((await parent(`GET /children/${flavia}/my_plan`)).my_plan.total_cost, due.total_cost)
  assert.match(await parent(`DELETE /change_requests/${due._id}`), /in force already/)

  const ladina = tschudi('Ladina')
  const [later] = await requestsOf(ladina)
  const { my_plan } = await parent(`GET /children/${ladina}/my_plan`)
  await review(later.ref_id, 'approved')
  // This request is for later. Its approval must leave the present plan exactly as it was.
  assert.deepEqual(await parent(`GET /children/${ladina}/my_plan`), { my_plan })
  const { child } = await parent(`GET /children/${ladina}`)
  // Changing an approved request that isn't in force yet sends it back to pending, so the office
  // has to decide again.
  await parent(`PUT /change_requests/${later._id}`, { plan_id: child.plan.id, mornings: my_plan.mornings })
  assert.equal((await requestsOf(ladina))[0].status, 'pending')
  await review(later.ref_id, 'rejected')
  // A rejection is final: the same request can't be approved afterwards.
  assert.match(await review(later.ref_id, 'approved'), /rejected already/)
})

test('whatever a family does about lunches shows in the office’s list, figures and log alike', async () => {
  const [parent, office] = [await openLine('parent3'), await openLine('admin')]
  const ladina = tschudi('Ladina')
  // The earliest day whose lunch can still be changed. The days below are counted from it, and
  // Monday with the six days after it makes the whole week that an order has to cover.
  const monday = firstChangeFrom(today())
  const [tuesday, sunday] = [addDays(monday, 1), addDays(monday, 6)]
  /** Whether Ladina has lunch on a day, and how many steps the office knows of. */
  const look = async (date: string) => {
    const ofDay = filterOf({ period: 'daily', date })
    // The rows themselves are counted below, so this holds as long as a day has no more than 100
    // lunches.
    const { daily_subscriptions: rows } = await office(`GET /daily_subscription?per_page=100&${ofDay}`)
    const { items } = await office(`GET /meal_stats/daily?date=${date}`)
    // Children without lunch are taken out, so the remaining counts, one per diet, must add up to
    // the rows of the day.
    const { not_registered_for_meal: _, ...diets } = items as Record<string, number>
    assert.equal(
      Object.values(diets).reduce((sum, count) => sum + count, 0),
      rows.length,
    )
    const { items: all } = await office('GET /meal_stats/overall')
    const without = filterOf({ state: ['active', 'archive'], children_with_subscription: false })
    // The same children counted in two ways: as a filtered list and as the office's overall
    // figure.
    assert.equal((await office(`GET /children?${without}`)).meta.total, all.not_registered_for_meal)
    const ofMonth = filterOf({ period: 'monthly', performed_on_date: today() })
    const { meta } = await office(`GET /meal_stats/activity_log_dashboard?query=ladina&${ofMonth}`)
    // The pair read in the checks below: whether the child eats that day, and how many steps the
    // log holds for her this month.
    return [rows.some(({ child_info }: { child_info: { _id: string } }) => child_info._id === ladina), meta.total]
  }
  const order = (start_date: string, end_date?: string) =>
    parent('POST /meal_subscription_request', {
      subscription_request: { child_id: ladina, subscription_type: 'short_term_subscription', start_date, end_date },
    })
  const cancel = (...dates: string[]) =>
    parent('POST /daily_subscription_cancellation', { child_id: ladina, daily_subscription_cancellation: { dates } })

  // Two refusals, one for starting a week too early and one for ending on Tuesday. Neither may
  // leave a trace, hence 0 steps after them.
  assert.match(await order(addDays(monday, -7), sunday), /can be ordered from/)
  assert.match(await order(monday, tuesday), /whole weeks/)
  assert.deepEqual(await look(tuesday), [false, 0])
  await order(monday, sunday)
  assert.deepEqual(await look(tuesday), [true, 1])

  assert.match(await cancel(today()), /can be cancelled from/)
  assert.match(await cancel(addDays(sunday, 1)), /has no lunch/)
  // Two days cancelled in one request count as one step, so the log goes from 1 to 2.
  await cancel(monday, tuesday)
  assert.deepEqual(await look(tuesday), [false, 2])
  const { cancelled_daily_subscriptions: days } = await parent(
    `GET /daily_subscription_cancellation/${ladina}/cancelled_daily_subscription`,
  )
  // The second entry is Tuesday's, and Tuesday is the day looked at next. Monday stays cancelled.
  await parent('PUT /daily_subscription_cancellation/reactivate_daily_subscription', {
    daily_subscription_cancellation: { cancelled_subscription_ids: [days[1]._id] },
  })
  assert.deepEqual(await look(tuesday), [true, 3])

  const stop = () =>
    parent(`PUT /meal_subscription_request/${ladina}/cancel_all_subscriptions`, {
      subscription_request: { active: false },
    })
  // Stopping twice is allowed and gives the same empty answer, but the second time changes
  // nothing: the log goes from 3 to 4, not to 5.
  assert.deepEqual([await stop(), await stop()], [{}, {}])
  assert.deepEqual(await look(tuesday), [false, 4])
})

test('from the first to the last day of a year there is something to decide, and the calendar is as full', () => {
  // An event counts if it overlaps the period, even if it begins before or ends after it. The
  // dates are texts with the year first, so comparing them as texts puts them in order.
  const touching = (events: StoredEvent[], period: string, ...states: string[]) => {
    const [first, last] = periodAround(today(), period)
    return events.filter(
      ({ start_date, end_date, state }) => start_date <= last && end_date >= first && states.includes(state),
    )
  }
  const children = seedChildren()
  // Only Date is replaced, so real timers go on running.
  mock.timers.enable({ apis: ['Date'] })
  try {
    const first = listDays('2028-01-01', '2028-12-31').filter(day => day.endsWith('-01'))
    // Three days of each month: the first, the fifteenth and the last. For February 2028 these are
    // the 1st, the 15th and the 29th, since it is a leap year. In total 36 days are tried.
    for (const day of first.flatMap(day => [day, addDays(day, 14), addDays(monthStart(day, 1), -1)])) {
      // At eleven o'clock UTC the date is the same throughout Europe, so the time zone of the
      // machine there doesn't shift the day.
      mock.timers.setTime(Date.parse(`${day}T11:00:00Z`))
      // The events are made anew for each day, since they are laid out around the current date,
      // while the children stay the same.
      const events = seedEvents(children, seedEventTypes())
      // A request whose last day has passed can't be decided any more and doesn't count as open.
      const open = touching(events, 'yearly', 'requested').filter(({ end_date }) => end_date >= today())
      const counts = [
        touching(events, 'monthly', 'approved').length,
        touching(events, 'yearly', 'approved').length,
        touching(events, 'yearly', 'rescheduled').length,
        open.length,
      ]
      assert.deepEqual(counts, [25, 31, 2, 2], today())
    }
  } finally {
    // Stands in finally, because a failed assertion would otherwise leave the later stories with
    // the wrong date.
    mock.timers.reset()
  }
})

async function findEvent(ask: Line, name: string, ...state: string[]) {
  // The list covers the current year, and without a state given the filter holds an empty list. If
  // several events share the name, the first is taken.
  const { events } = await ask(
    `GET /events?per_page=100&${filterOf({ period: 'yearly', start_date: today(), state, event_type_id: null })}`,
  )
  // An event that isn't in the list gives undefined instead of an error, which lets a story check
  // that somebody doesn't find it.
  const { ref_id } = events.find((event: { name: string }) => event.name === name) ?? {}
  return ref_id && (await ask(`GET /events/${ref_id}`)).event
}

test('a family sees what it is invited to, and nobody else who is', async () => {
  const [parent, other, office] = [await openLine('parent'), await openLine('parent2'), await openLine('admin')]
  const circus = await findEvent(parent, 'Circus Workshop')
  // The parent gets one entry in both lists, their own, while the office sees more families for
  // the same event.
  assert.deepEqual([circus.parents.length, circus.booking_details.length], [1, 1])
  assert.equal(circus.parents[0].email, 'parent@oakvane.test')
  assert.ok((await findEvent(office, 'Circus Workshop')).parents.length > 1)

  // Whoever only collects the child doesn't read what its parents write to the teacher.
  const pickup = await openLine('pickup')
  const talk = 'Let’s Chat'
  // Shows first that the talk exists and that the one who collects does find other events. Without
  // this, the undefined below could come from an empty list.
  assert.ok((await findEvent(parent, talk)) && (await findEvent(pickup, 'Book Week')))
  assert.equal(await findEvent(pickup, talk), undefined)

  const visit = await findEvent(other, 'Birthday Visit', 'requested')
  assert.match(await parent(`GET /events/${visit.ref_id}`), /not invited/)
  const rooms = (await office('GET /groups/rooms?per_page=50')).rooms as { ref_id: string; name: string }[]
  const acorn = rooms.find(({ name }) => name === 'Acorn')!.ref_id
  // Approving it for a group invites the families in it, so the parent refused above can read the
  // event now.
  await office(`PUT /events/${visit.ref_id}`, { event: { state: 'approved', group_ids: [acorn] } })
  const { event: seen } = await parent(`GET /events/${visit.ref_id}`)
  // What an invited family mustn't learn is who asked for the visit and for which child. The one
  // who asked still reads it below.
  assert.deepEqual([seen.requester_profile, seen.children, seen.groups[0].name], [undefined, [], 'Acorn'])
  assert.equal((await other(`GET /events/${visit.ref_id}`)).event.requester_profile.child_profile.name, 'Jana Keller')
})

test('a request is changed until the school answers, and its first date outlives a proposal', async () => {
  const [parent, teacher] = [await openLine('parent'), await openLine('samuel.odermatt')]
  const { event_types } = await parent('GET /event_types')
  const { _id: event_type_id, name } = event_types.find(({ name }: { name: string }) => name === 'Birthday Visit')
  // Gives just the four fields that before_update_dates is compared with further down, so that one
  // helper serves both for sending and for checking.
  const at = (start_time: string, end_time: string) => ({
    start_date: today(),
    end_date: today(),
    start_time,
    end_time,
  })
  const request = { name, event_type_id, description: 'Cake', state: 'requested', ...at('09:00', '10:00') }
  const [lena, jana] = [idOf('Lena Brunner of parent@oakvane.test'), idOf('Jana Keller of parent2@oakvane.test')]
  const ask = (...children_ids: string[]) => parent('POST /events', { event: { ...request, children_ids } })
  assert.match(await ask(jana), /Only the child’s parents/)
  const { event_id } = await ask(lena)
  const url = `/events/${event_id}`
  const write = (who: Line, event: object) => who(`PUT ${url}`, { event })
  const read = async () => (await teacher(`GET ${url}`)).event

  // The foreign ids in the body must not take hold: everything after this still finds the event
  // under its first address.
  await write(parent, { ...request, ...at('10:00', '11:00'), id: 'other', ref_id: 'other' })
  // A parent can only accept a proposal, and at this point the school hasn't made one.
  assert.match(await write(parent, { state: 'approved' }), /hasn’t proposed/)
  await write(teacher, { state: 'rescheduled', ...at('14:00', '15:00') })
  // A second proposal, sent the way a form would, with the whole event as it was read and new
  // times laid over it.
  await write(teacher, { ...(await read()), ...at('15:00', '16:00') })
  // What is kept is the parent's last wish, 10:00 to 11:00, and not the first proposal of 14:00,
  // which the second has replaced.
  assert.deepEqual((await read()).before_update_dates, at('10:00', '11:00'))
  assert.match(await write(parent, request), /answered this request already/)
  // Accepting twice gives the same answer both times, so a repeated press does no harm.
  for (const answer of [await write(parent, { state: 'approved' }), await write(parent, { state: 'approved' })])
    assert.deepEqual(answer, { event_id })
  const { state, start_time } = await read()
  assert.deepEqual([state, start_time], ['approved', '15:00'])

  assert.match(await teacher('POST /events', { event: request }), /Only the child’s parents/)
  assert.match(await teacher(`DELETE ${url}`), /not allowed/)
  // The family may withdraw the event even after it has been approved; the teacher may not.
  await parent(`DELETE ${url}`)
  assert.match(await teacher(`GET ${url}`), /no such event/)
})

test('whoever comes to a paid event has paid; who doesn’t come can always say so', async () => {
  const [parent, office] = [await openLine('parent'), await openLine('admin')]
  const { ref_id: id } = await findEvent(parent, 'Circus Workshop')
  const book = (state: string) => parent('PUT /events/update_booking', { id, booking: { state } })
  const read = async () => {
    const { parents, booking_details } = (await parent(`GET /events/${id}`)).event
    return [booking_details[0].state, parents[0].payment_status]
  }
  assert.match(await book('accepted'), /has to be paid first/)
  // Declining works without payment, and it leaves the payment status alone.
  await book('rejected')
  assert.deepEqual(await read(), ['rejected', 'unpaid'])

  // The amount travels as text, so the school has to check that it is a number.
  const price = (payment_amount: string) => office(`PUT /events/${id}`, { event: { payment_amount } })
  assert.match(await price('about 30'), /has to be a number/)
  await price('30.50')
  const [booking] = (await parent(`GET /events/${id}`)).event.booking_details
  const { payment_intent } = await parent('POST /postfinance/checkout', { scope: 'Booking', id: booking._id })
  const checkout = `${site}/sandbox/checkout?id=${payment_intent._id}`
  // The checkout must show the new price with both decimals, 30.50 and not 30.5.
  assert.match(await (await fetch(checkout)).text(), /Circus Workshop.*CHF 30\.50/)
  // The answer's redirect isn't followed, as only the payment itself matters here.
  await fetch(`${checkout}&outcome=pay`, { method: 'POST', redirect: 'manual' })
  // Paying alone turns the declined booking into an accepted one; nobody calls book in between.
  assert.deepEqual(await read(), ['accepted', 'paid'])

  await office(`PUT /events/${id}`, { event: { state: 'canceled' } })
  // Having paid doesn't help once the event is cancelled.
  assert.match(await book('accepted'), /doesn’t take place/)
})

test('questions are changed and added, and new answers replace old ones', async () => {
  const [parent, office] = [await openLine('parent'), await openLine('admin')]
  const { ref_id: event_id } = await findEvent(office, 'Book Week')
  const options = [{ content: 'Yes' }, { content: 'No' }]
  const soup = { content: 'Soup?', question_type: 'radio_button', question_options: options }
  const name = { content: 'Your name?', question_type: 'short_question' }
  const read = async () => (await parent(`GET /rsvp_questions?event_id=${event_id}`)).questions
  await office('POST /rsvp_questions', { event_id, questions: [soup] })
  const [saved] = await read()
  // The saved question carries its _id and is therefore changed in place, while the one without an
  // _id is added.
  const questions = [{ ...saved, content: 'Cake?' }, name]
  await office(`PUT /rsvp_questions/update_questions?event_id=${event_id}`, { event_id, questions })
  const [cake, added] = await read()
  assert.deepEqual([cake._id, cake.content, added.content], [saved._id, 'Cake?', 'Your name?'])
  assert.match(await parent('POST /rsvp_questions', { event_id, questions }), /not allowed/)

  // The two answers are sent one after the other to the same question, and the second has to take
  // the place of the first.
  for (const content of ['Yes', 'No'])
    await parent('POST /rsvp_answers', { event_id, answers: [{ question_id: cake._id, content }] })
  const { user } = await parent('GET /users/current')
  const { rsvp_answers } = await office(`GET /rsvp_answers/${event_id}?user_id=${user._id}`)
  const found = rsvp_answers.map(({ question, answer }: { question: string; answer: { selected_options: object } }) => [
    question,
    answer.selected_options,
  ])
  // One entry in all: 'Yes' is gone, and the question nobody has answered isn't listed.
  assert.deepEqual(found, [['Cake?', [{ content: 'No' }]]])
})

test('the lounge shows everybody what is meant for them, and nobody anything else', async () => {
  // Promise.all keeps the order of the names, so each line belongs to the person it is named
  // after.
  const [mara, jonas, noa, office] = await Promise.all(['parent', 'parent2', 'teacher', 'admin'].map(openLine))
  const nobody = async (path: string) => (await ask(path)).status
  const show = loungeId('Rooms', 'Cedar', 'Puppet show')
  const picture = loungeId('Rooms', 'Cedar', 'Lantern walk.jpg')
  const another = loungeId('Rooms', 'Cedar', 'Tall tree.jpg')
  const contract = loungeId('Documents', 'Family Brunner', 'Care contract')
  // Lists the names of folders before those of files and copes with answers that hold only one of
  // the two.
  const names = (answer: { folders?: { name: string }[]; assets?: { name: string }[] }) =>
    [...(answer.folders ?? []), ...(answer.assets ?? [])].map(({ name }) => name)

  // Mara has no child in Cedar: she finds what was shared with her, and the way there begins with it.
  assert.deepEqual(names(await mara!('GET /shares/folder_shared_with')), ['Puppet show'])
  assert.deepEqual(names(await mara!('GET /shares/asset_shared_with')), ['Lantern walk.jpg'])
  // Lies in the same room as the shared picture. Sharing one file must not open its neighbours.
  assert.match(await mara!(`GET /assets/${another}`), /not allowed/)
  const { ancestors } = await mara!(
    `GET /folders/${loungeId('Rooms', 'Cedar', 'Puppet show', 'Behind the stage')}/ancestors`,
  )
  assert.deepEqual(names({ folders: ancestors }), ['Puppet show', 'Behind the stage'])

  // Families learn that others see something, too, but not their names.
  const { roles, users } = await mara!(`GET /folders/${loungeId('Information')}/visibility_details`)
  assert.match(roles, /Parent/)
  assert.equal(users.parent, undefined)

  // A link shows what its sender sees, but for the papers of families; without a session, one file at a time.
  const { user } = await office!('GET /users/current')
  const link = `provider_id=${user._id}`
  assert.equal((await noa!(`GET /shares/folder_show?folder_id=${show}&${link}`)).folder.name, 'Puppet show')
  // The sender may read this contract, but the link doesn't pass that on to another family.
  assert.match(await jonas!(`GET /shares/asset_show?asset_id=${contract}&${link}`), /not allowed/)
  // The statuses for somebody without a session. The same picture can be downloaded with the
  // sender's id and is refused without it. The contract stays closed even with the id, and listing
  // a whole folder asks for a session.
  const answers = {
    [`/public/${loungeId('For everybody')}/show_folder`]: 200,
    [`/public/${show}/show_folder`]: 403,
    [`/shares/asset_show?asset_id=${picture}&${link}`]: 200,
    [`/downloads/${picture}/asset?${link}`]: 200,
    [`/downloads/${picture}/asset`]: 403,
    [`/assets/${contract}/download_contract?${link}`]: 403,
    [`/shares/assets?folder_id=${show}&${link}`]: 401,
  }
  for (const [path, status] of Object.entries(answers)) assert.equal(await nobody(path), status, path)
})

test('an album is for those who were chosen, with all that lies in it, and is changed by those who may', async () => {
  const [mara, jonas, noa, grace] = await Promise.all(['parent', 'parent2', 'teacher', 'grace.whitfield'].map(openLine))
  const { user } = await mara!('GET /users/current')
  const album = loungeId('Photos', 'Swimming course')
  // The checks read a file in the album, not the album itself, to show that the choice of viewers
  // reaches what lies inside.
  const inside = `/assets/${loungeId('Photos', 'Swimming course', 'Forest day.jpg')}`
  // A list names the chosen viewers; null takes the choice back.
  const choose = (viewers: string[] | null) => ({ folder: { shared_with: { viewers } } })
  // A refusal is a text and has no asset, so it comes out as false. The pair tells first whether
  // the one parent can read the file, then the other.
  const reads = async () => [await mara!(`GET ${inside}`), await jonas!(`GET ${inside}`)].map(({ asset }) => !!asset)

  assert.deepEqual(await reads(), [false, true])
  assert.match(await jonas!(`PUT /folders/${album}`, choose(null)), /Only the school’s staff/)
  // The new list replaces the old one instead of adding to it, so the parent who could read before
  // no longer can.
  await grace!(`PUT /folders/${album}`, choose([user._id]))
  assert.deepEqual(await reads(), [true, false])
  await grace!(`PUT /folders/${album}`, choose(null))
  assert.deepEqual(await reads(), [true, true])

  // This teacher may choose the viewers but not rename the album; the other one may do that and
  // also delete it.
  assert.match(await grace!(`PUT /folders/${album}`, { folder: { name: 'Pool' } }), /not allowed/)
  await noa!(`PUT /folders/${album}`, { folder: { name: 'Pool' } })
  assert.equal((await mara!(`GET /folders/${album}`)).folder.name, 'Pool')
  await noa!(`DELETE /folders/${album}`)
  // The file has gone with its folder, though nobody has deleted it by itself.
  assert.match(await noa!(`GET ${inside}`), /no such file/)
})
