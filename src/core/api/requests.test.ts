import { freshStart, openStore } from '../../../test/school'
import { LuStorageService } from '../services/LuStorageService'
import { PushNotificationService } from '../services/PushNotificationService'
import { baseApi } from './baseApi'
import { readLostAgain } from './lostReads'
import { path } from './path'
import { permissionsApi } from './permissions'
import { sessionApi } from './session'
import { tenantApi } from './tenant'
import { UrlSerializer } from './UrlSerializer'

const {
  userSignIn,
  userSignOut,
  followSession,
  deleteCurrentUser,
  authenticatedStatus,
  currentUser,
  changePassword,
  leaving,
} = sessionApi.endpoints
const { manifest, schoolConfig } = tenantApi.endpoints

const credentials = { user: { email: 'a@b.ch', password: 'secret' }, recaptcha_token: 'person' }
const user = (_id: string) => ({ json: { user: { _id, role: { name: 'parent' }, profile: {} } } })

/** Another window has changed what the browser stores; this page still goes by its own. */
const storeElsewhere = (token: string | null) => jest.spyOn(LuStorageService, 'getLatest').mockResolvedValue(token)

beforeEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  freshStart.startAnew.mockClear()
  return LuStorageService.removeItem('token')
})

test('what a request carries: the tenant always, the token as it was handed out, the session nowhere else', async () => {
  const { store, sent } = openStore({ 'GET /manifest': {}, 'GET /config': {} })
  await store.dispatch(manifest.initiate())
  await LuStorageService.setItem('token', 'Token  a.B=c')
  await store.dispatch(tenantApi.endpoints.schoolConfig.initiate())
  expect(sent.map(({ headers }) => [headers.get('X-TENANT-ID'), headers.get('Authorization')])).toEqual([
    ['oakvane', null],
    ['oakvane', 'Token  a.B=c'],
  ])

  const elsewhere = baseApi.injectEndpoints({
    endpoints: build => ({ elsewhere: build.query<unknown, string>({ query: url => url }) }),
  }).endpoints.elsewhere
  const quiet = jest.spyOn(console, 'error').mockImplementation()
  for (const url of ['https://evil.example/x', '//evil.example/x'])
    expect((await store.dispatch(elsewhere.initiate(url))).isError).toBe(true)
  quiet.mockRestore()
  expect(sent).toHaveLength(2)
})

test('a damaged token is dropped, so that requests leave at all', async () => {
  await LuStorageService.setItem('token', 'rub\nbish')
  const { store, sent } = openStore({ 'GET /authenticated': { json: { authenticated: false } } })
  expect((await store.dispatch(authenticatedStatus.initiate())).data).toBe(false)
  expect(sent[0]?.headers.get('Authorization')).toBeNull()
})

test.each([
  [{ page: 1, per_page: 10, query: '' }, 'page=1&per_page=10&query='],
  [{ filter: { state: ['active', null], none: undefined } }, 'filter=%7B%22state%22%3A%5B%22active%22%2Cnull%5D%7D'],
  [
    { filter: null, sort_by: undefined, list: [1, 2], on: true },
    'filter=null&sort_by=undefined&list=%5B1%2C2%5D&on=true',
  ],
  [{ query: 'Zoë & co*' }, 'query=Zo%C3%AB+%26+co*'],
])('the query of %j is %s', (params, query) => {
  expect(UrlSerializer.serializeParams(params).toString()).toBe(query)
})

test('typed text stays one segment of a path', () => {
  expect(path`/users/${'a/../b?c#d'}/rooms/${7}`).toBe('/users/a%2F..%2Fb%3Fc%23d/rooms/7')
  for (const segment of ['.', '..', '']) expect(() => path`/users/${segment}`).toThrow()
})

test('signing in keeps the token before anything else, and gives a fresh app to whoever follows somebody', async () => {
  let person = 'first'
  const { store, sent } = openStore({
    'GET /authenticated': { json: { authenticated: false } },
    'GET /users/current': () => user(person),
    'POST /users/sign_in': () => ({ json: { uid: person }, headers: { Authorization: `Bearer ${person}` } }),
  })
  await store.dispatch(authenticatedStatus.initiate())
  jest.mocked(PushNotificationService.login).mockImplementation(() => {
    // The token is stored by then: the next request carries it.
    void store.dispatch(tenantApi.endpoints.schoolConfig.initiate())
  })

  const { data } = await store.dispatch(userSignIn.initiate(credentials))
  expect(data).toEqual({ uid: 'first' })
  expect(currentUser.select()(store.getState()).data?._id).toBe('first')
  await new Promise(done => setTimeout(done))
  expect(sent.find(({ path }) => path === '/config')?.headers.get('Authorization')).toBe('Bearer first')
  expect(authenticatedStatus.select()(store.getState()).data).toBe(true)

  // The session has ended by itself, and the same person comes back.
  await store.dispatch(userSignIn.initiate(credentials))
  expect(freshStart.startAnew).not.toHaveBeenCalled()
  person = 'second'
  await store.dispatch(userSignIn.initiate(credentials))
  expect(freshStart.startAnew).toHaveBeenCalledTimes(1)
})

test('a refused sign-in stores nothing and leaves what was read', async () => {
  const { store, sent } = openStore({
    'GET /authenticated': { json: { authenticated: false } },
    'POST /users/sign_in': { status: 401 },
  })
  await store.dispatch(authenticatedStatus.initiate())
  await store.dispatch(userSignIn.initiate(credentials))
  expect(await LuStorageService.getItem('token')).toBeNull()
  expect(sent.filter(({ path }) => path === '/authenticated')).toHaveLength(1)
})

test.each([
  ['signing out', userSignOut.initiate(), 'DELETE /users/sign_out'],
  ['deleting the account', deleteCurrentUser.initiate({ userId: 'me', password: 'x' }), 'PUT /users/me/remove_user'],
] as const)('%s ends the session on this device, unless the school refuses', async (_, leave, request) => {
  const answers = {
    'GET /authenticated': { json: { authenticated: true } },
    'GET /users/current': user('me'),
    [request]: { status: 500 },
  }
  await LuStorageService.setItem('token', 'Bearer 1')
  const { store } = openStore(answers)
  await store.dispatch(authenticatedStatus.initiate())
  await store.dispatch(currentUser.initiate())

  await store.dispatch(leave as never)
  expect(await LuStorageService.getItem('token')).toBe('Bearer 1')
  expect(currentUser.select()(store.getState()).data?._id).toBe('me')

  answers[request] = { status: 200 }
  answers['GET /authenticated'] = { json: { authenticated: false } }
  await store.dispatch(leave as never)
  expect(await LuStorageService.getItem('token')).toBeNull()
  expect(freshStart.startAnew).toHaveBeenCalledTimes(1)
})

test('signing out goes on until the school has answered, and leaves a session alone that has begun meanwhile', async () => {
  jest.useFakeTimers()
  // The line is back for a moment, and the session stands: nobody has asked the school to end it yet.
  const answers: Parameters<typeof openStore>[0] = { 'GET /authenticated': { json: { authenticated: true } } }
  await LuStorageService.setItem('token', 'Bearer 1')
  const { store, sent, notices } = openStore(answers)
  const end = store.dispatch(userSignOut.initiate())
  await jest.advanceTimersByTimeAsync(30_000)
  answers['DELETE /users/sign_out'] = { status: 502 }
  await jest.advanceTimersByTimeAsync(30_000)
  expect(leaving.select()(store.getState()).data).toBe('failing')
  await LuStorageService.setItem('token', 'Bearer 2')
  answers['DELETE /users/sign_out'] = {}
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await end
  expect(await LuStorageService.getItem('token')).toBe('Bearer 2')
  expect(freshStart.startAnew).not.toHaveBeenCalled()
  expect(new Set(sent.map(({ headers }) => headers.get('Authorization')))).toEqual(new Set(['Bearer 1']))
  // It is no news to whoever is here by now.
  expect(notices).toEqual([])
})

test('a “Log out” that another window has heard refused goes on nowhere', async () => {
  jest.useFakeTimers()
  await LuStorageService.setItem('token', 'Bearer 1')
  const answers: Parameters<typeof openStore>[0] = { 'DELETE /users/sign_out': { status: 502 } }
  const { store } = openStore(answers)
  const end = store.dispatch(userSignOut.initiate())
  await jest.advanceTimersByTimeAsync(1000)
  await LuStorageService.setItem('token.leaving', '')
  answers['DELETE /users/sign_out'] = {}
  await jest.advanceTimersByTimeAsync(3000)
  jest.useRealTimers()
  await end
  expect(leaving.select()(store.getState()).data).toBeNull()
  expect(await LuStorageService.getItem('token')).toBe('Bearer 1')
})

test('a school that doesn’t know the session which it has just begun has signed nobody in', async () => {
  const { store, notices } = openStore({
    'POST /users/sign_in': { json: { uid: 'me' } },
    'GET /users/current': { status: 401 },
  })
  await store.dispatch(userSignIn.initiate(credentials))
  expect(notices).toEqual(['error: Signing in didn’t work. Please try again.'])
  expect(await LuStorageService.getItem('token')).toBeNull()
})

test('without a token an unreachable school means signed out; with one nobody knows', async () => {
  const { store } = openStore({})
  expect((await store.dispatch(authenticatedStatus.initiate())).data).toBe(false)
  await LuStorageService.setItem('token', 'Bearer 1')
  expect((await store.dispatch(authenticatedStatus.initiate(undefined, { forceRefetch: true }))).isError).toBe(true)
})

test('another window signs the same person in anew, then somebody else, and out', async () => {
  const people: Record<string, string> = { 'Bearer 2': 'me', 'Bearer 3': 'other' }
  await LuStorageService.setItem('token', 'Bearer 1')
  let hasEnded = false
  const late = Promise.withResolvers<void>()
  const { store } = openStore({
    async 'GET /authenticated'({ headers }) {
      const isOver = hasEnded && headers.get('Authorization') === 'Bearer 1'
      if (isOver) await late.promise
      return { json: { authenticated: !isOver } }
    },
    'GET /users/current': ({ headers }) => user(people[headers.get('Authorization')!] ?? 'me'),
  })
  await store.dispatch(authenticatedStatus.initiate())
  await store.dispatch(currentUser.initiate())
  const known = () => currentUser.select()(store.getState()).data?._id

  // This one is just about to hear that the old session has ended.
  hasEnded = true
  const status = store.dispatch(authenticatedStatus.initiate(undefined, { forceRefetch: true }))
  storeElsewhere('Bearer 2')
  await store.dispatch(followSession.initiate('Bearer 2'))
  late.resolve()
  expect((await status).data).toBe(true)
  expect([known(), await LuStorageService.getItem('token')]).toEqual(['me', 'Bearer 2'])
  expect(freshStart.startAnew).not.toHaveBeenCalled()
  storeElsewhere('Bearer 3')
  await store.dispatch(followSession.initiate('Bearer 3'))
  expect(await LuStorageService.getItem('token')).toBe('Bearer 3')
  storeElsewhere(null)
  await store.dispatch(followSession.initiate(null))
  expect(await LuStorageService.getItem('token')).toBeNull()
  expect(freshStart.startAnew.mock.calls).toEqual([['followSession', '/'], []])
})

test('whoever signs in here stays, though another window had signed somebody in whom the school names late', async () => {
  jest.useFakeTimers()
  const answers: Parameters<typeof openStore>[0] = {
    'GET /users/current': { status: 500 },
    'POST /users/sign_in': { json: { uid: 'me' }, headers: { Authorization: 'Bearer 3' } },
  }
  const { store } = openStore(answers)
  const elsewhere = storeElsewhere('Bearer 2')
  const follow = store.dispatch(followSession.initiate('Bearer 2'))
  await jest.advanceTimersByTimeAsync(1000)
  elsewhere.mockRestore()
  await store.dispatch(userSignIn.initiate(credentials))
  answers['GET /users/current'] = ({ headers }) => user(headers.get('Authorization')!)
  await jest.advanceTimersByTimeAsync(2000)
  jest.useRealTimers()
  await follow
  expect(await LuStorageService.getItem('token')).toBe('Bearer 3')
})

test.each([
  ['in', 'Bearer 2'],
  ['out', null],
])('whoever is just signing in here stays, though somebody has signed %s elsewhere', async (_, token) => {
  const late = Promise.withResolvers<void>()
  const { store } = openStore({
    'POST /users/sign_in': { json: { uid: 'me' }, headers: { Authorization: 'Bearer 3' } },
    'GET /users/current': async ({ headers }) => {
      const token = headers.get('Authorization')!
      if (token === 'Bearer 3') await late.promise
      return user(token)
    },
  })
  if (token) await LuStorageService.setItem('token', token)
  const follow = store.dispatch(followSession.initiate(token))
  const entry = store.dispatch(userSignIn.initiate(credentials))
  await new Promise(done => setTimeout(done, 100))
  // Else the sign-in page would go, and with it what it has begun.
  expect(authenticatedStatus.select()(store.getState()).data).toBeUndefined()
  expect(freshStart.startAnew).not.toHaveBeenCalled()
  late.resolve()
  await Promise.all([entry, follow])
  expect(await LuStorageService.getItem('token')).toBe('Bearer 3')
})

test('what a lost connection kept from being read is read when it returns, and nothing else', async () => {
  const answers: Parameters<typeof openStore>[0] = { 'GET /manifest': { status: 500 } }
  const { store, sent } = openStore(answers)
  await store.dispatch(manifest.initiate())
  await store.dispatch(schoolConfig.initiate())
  answers['GET /config'] = { json: { addresses: [], price_list: [] } }
  await readLostAgain(store)
  expect(schoolConfig.select()(store.getState()).data).toEqual({ addresses: [], price_list: [] })
  expect(sent.filter(({ path }) => path === '/manifest')).toHaveLength(1)
})

test('a failed write still refreshes what it names as stale', async () => {
  const stale = baseApi.injectEndpoints({
    endpoints: build => ({
      renew: build.mutation<unknown, void>({
        query: () => ({ url: '/renew', method: 'PUT' }),
        invalidatesTags: ['Permission'],
      }),
    }),
  }).endpoints.renew
  const { store, sent } = openStore({
    'GET /permission_set/access_matrices': { json: { permission_set: {} } },
    'PUT /renew': { status: 422 },
  })
  await store.dispatch(permissionsApi.endpoints.permissions.initiate({ permissionable_id: 'me' }))
  await store.dispatch(stale.initiate())
  await new Promise(done => setTimeout(done))
  expect(sent.filter(({ method }) => method === 'GET')).toHaveLength(2)
})

test('a write that the school refuses with `done` false is told as a failure', async () => {
  const { store, notices } = openStore({ 'PUT /users/me/update_password': { json: { done: false } } })
  const passwords = { current_password: 'a', new_password: 'b', password_confirmation: 'b' }
  await store.dispatch(changePassword.initiate({ userId: 'me', user: passwords }))
  expect(notices).toEqual(['error: Failed to update password'])
})

test('a permission set is saved with its fields, its permissions and their actions as attributes', async () => {
  const { store, sent } = openStore({ 'PUT /permission_set/set-1': {} })
  const actions = [{ _id: 'a', name: 'bill.view', enabled: true }]
  const set = { permission_set_id: 'set-1', permissions: [{ name: 'Bills', hidden: false, actions }], name: 'Teachers' }
  await store.dispatch(permissionsApi.endpoints.updatePermissions.initiate(set))
  expect(sent[0]?.body).toEqual({
    permission_set: {
      name: 'Teachers',
      permissions_attributes: [{ name: 'Bills', hidden: false, actions_attributes: actions }],
    },
  })
})
