import assert from 'node:assert/strict'
import { test } from 'node:test'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, openBrowser, openSchool, signElsewhere, signIn, site } from './school.mts'

openSchool()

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
  const statuses = await page.evaluate(async () => {
    const headers = { 'X-TENANT-ID': 'oakvane', Authorization: localStorage.getItem('token')! }
    const status = async (path: string) => (await fetch(`/api/v1${path}`, { headers })).status
    const { user } = await (await fetch('/api/v1/users/current', { headers })).json()
    const rights = '/permission_set/access_matrices?permissionable_id='
    return [await status(rights + user._id), await status(`${rights}someone`), await status('/nowhere')]
  })
  assert.deepEqual(statuses, [200, 403, 404])
})

test('live messages reach those who listen, and nobody listens as another person', async () => {
  const page = await openBrowser()
  await page.goto('/sign-in')
  const isRefused = await page.evaluate(
    () =>
      new Promise(done =>
        Object.assign(new WebSocket('/events'), { onerror: () => done(true), onopen: () => done(false) }),
      ),
  )
  assert.equal(isRefused, true, 'without a session')

  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  const heard = await page.evaluate(async () => {
    const socket = new WebSocket('/events')
    const heard: unknown[] = []
    await new Promise(done => socket.addEventListener('open', done))
    const subscribe = (identifier: object) =>
      socket.send(JSON.stringify({ command: 'subscribe', identifier: JSON.stringify(identifier) }))
    subscribe({ channel: 'UserNotificationChannel', user_id: 'someone' })
    subscribe({ channel: 'LeadChannel' })
    await new Promise<void>(done => {
      socket.addEventListener('message', ({ data }) => {
        const { type, message } = JSON.parse(data)
        heard.push(type ?? message)
        if (message) done()
        if (type !== 'confirm_subscription') return
        for (const channel of ['UserNotificationChannel', 'LeadChannel'])
          void fetch('/sandbox/broadcast', { method: 'POST', body: JSON.stringify({ channel, message: channel }) })
      })
    })
    return heard
  })
  assert.deepEqual(heard, ['welcome', 'reject_subscription', 'confirm_subscription', 'LeadChannel'])
})

test('the school’s figures agree with its lists, and a child can’t come twice', async () => {
  const page = await openBrowser()
  await signIn(page, 'teacher')
  const count = async (filter: object) => {
    const asked = JSON.stringify({ period: 'daily', date: today(), ...filter })
    return (await askSchool(page, `/attendance?filter=${encodeURIComponent(asked)}`)).meta.total
  }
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
  await assert.rejects(signElsewhere(page, jana, 'sign_out'), /Jana Keller is out already/)
  await signElsewhere(page, jana, 'sign_in')
  await assert.rejects(signElsewhere(page, jana, 'sign_in'), /Jana Keller is in already/)
  const after = await read()
  assert.deepEqual([after[0], after[2]], [present + 1, missed - 1])
})
