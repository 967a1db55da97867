/*
 * Runs the draft persistence over a mocked storage. Each openWindow builds a store of its own on
 * the one AsyncStorage, so a second window serves as a restart or as a neighbour. People come and
 * go through `be`, which puts the session into the query cache, and `write` enters a text to
 * recognise a draft by. Stores hear of each other only when a test calls `look`, since the mock of
 * otherWindows merely collects their callbacks.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { openStore } from '../../../test/school'
import { sessionApi } from '../api/session'
import { UserMaritalStatus, UserRole } from '../enums/users'
import { leadFormActions as actions, emptyDraft, hasUnsent } from './leadFormSlice'

const mockWindows: (() => unknown)[] = []
jest.mock('../services/otherWindows', () => ({ onOtherWindow: (look: () => unknown) => mockWindows.push(look) }))

const key = 'persist:root'
const settled = () => new Promise(done => setTimeout(done, 5))
const { authenticatedStatus, deleteCurrentUser, followSession, userSignOut } = sessionApi.endpoints
const nobody = { 'GET /authenticated': { json: { authenticated: false } } }

beforeEach(async () => {
  await AsyncStorage.clear()
  // Without this, `look` would also call the stores of earlier tests.
  mockWindows.length = 0
})

/** A window of the app, in which people come and go. */
async function openWindow(answers: Parameters<typeof openStore>[0] = nobody) {
  const { store, persistor } = openStore(answers)
  const draft = () => store.getState().leadForm
  async function be(name?: string, role: UserRole = UserRole.PARENT) {
    // Both entries arrive in one action, so whoIsHere goes straight from one person to the next.
    // Without a name the status alone is set to false, which is enough: a user left in the cache
    // isn't read then.
    store.dispatch(
      sessionApi.util.upsertQueryEntries([
        { endpointName: 'authenticatedStatus', arg: undefined, value: name !== undefined },
        ...(name
          ? [
              {
                endpointName: 'currentUser' as const,
                arg: undefined,
                value: { _id: name, email: `${name}@oakvane.test`, role: { name: role } } as never,
              },
            ]
          : []),
      ]),
    )
    await settled()
  }
  // Until the status is answered, whoIsHere returns undefined and no draft is opened. Waiting
  // afterwards lets the restore finish too, whichever comes first.
  await store.dispatch(authenticatedStatus.initiate())
  await settled()
  return {
    store,
    persistor,
    draft,
    be,
    write: (text: string) => store.dispatch(actions.upsertLeadForm({ discount_code: text })),
  }
}

const parentWith = (email: string) =>
  actions.updateParentProfileAtIndex({
    parentIndex: 0,
    parentProfile: {
      first_name: 'Mara',
      last_name: 'Brunner',
      email,
      primary: false,
      addresses: [],
      marital_status: UserMaritalStatus.MARRIED,
    },
  })

test('everybody at a device has a draft of their own, which survives a restart', async () => {
  const first = await openWindow()
  const fresh = first.draft().creation_id
  expect(fresh).toHaveLength(12)
  first.write('visitor')
  await first.be('mara')
  expect(first.draft()).toEqual(emptyDraft(first.draft().creation_id))
  expect(first.draft().creation_id).not.toBe(fresh)
  first.write('mara')
  await first.be('jonas')
  expect(first.draft().discount_code).toBeUndefined()

  const second = await openWindow()
  expect(second.draft()).toMatchObject({ discount_code: 'visitor', creation_id: fresh })
  await second.be('mara')
  expect(second.draft().discount_code).toBe('mara')
})

test('until it is known who is here, nobody’s draft is shown', async () => {
  const first = await openWindow()
  first.write('visitor')
  // Signed in, but with no answer given for the user, so the owner stays undefined: restoring
  // finishes and the slice keeps its initial draft.
  const { persistor, draft } = await openWindow({ 'GET /authenticated': { json: { authenticated: true } } })
  expect(persistor.isRestored()).toBe(true)
  expect(draft().discount_code).toBeUndefined()
})

// "Mara@" against "mara@" shows that case doesn't matter. In the second row the email matches as
// well, but one child in the account's own draft outweighs it.
test.each([
  ['a parent of the draft', 'Mara@oakvane.test', 0, true],
  ['a parent with a child of her own already', 'mara@oakvane.test', 1, false],
  ['somebody else', 'tobias@oakvane.test', 0, false],
])('what was begun without an account goes on with %s', async (_, email, ownChildren, isTheirs) => {
  const { store, draft, be, write } = await openWindow()
  // The account gets a draft of its own first. One without children is replaced when the visitor's
  // is taken over.
  await be('mara')
  for (let i = 0; i < ownChildren; i++) store.dispatch(actions.addNewChild({ creation_id: 'own' }))
  await be()
  store.dispatch(parentWith(email))
  write('begun')
  await be('mara')
  expect(draft().discount_code).toBe(isTheirs ? 'begun' : undefined)
  // Taking over moves the draft, so the visitor then starts with an empty one; otherwise it is
  // still there.
  await be()
  expect(draft().discount_code).toBe(isTheirs ? undefined : 'begun')
})

test('with an account its draft is deleted', async () => {
  const { store, be, write } = await openWindow({ ...nobody, 'PUT /users/mara/remove_user': {} })
  await be('mara')
  write('mara')
  await store.dispatch(deleteCurrentUser.initiate({ userId: 'mara', password: 'Oakvane!2026' }))
  await settled()
  expect(await AsyncStorage.getItem(key)).not.toContain('mara')
})

/** Every window hears that another has stored something. */
async function look() {
  for (const lookElsewhere of mockWindows) await lookElsewhere()
}

type Window = Awaited<ReturnType<typeof openWindow>>

// Becoming a visitor doesn't make changeOwner call `forget`, so the staff draft stays in the first
// row. In the last row changeOwner drops the staff drafts of everybody but the newcomer.
test.each<[string, boolean, (window: Window) => unknown]>([
  ['waits for the same person after the session has ended', true, ({ be }) => be()],
  ['goes with “Log out”', false, ({ store }) => store.dispatch(userSignOut.initiate())],
  ['goes with “Log out” in another window', false, ({ store }) => store.dispatch(followSession.initiate(null))],
  ['goes when somebody else signs in', false, ({ be }) => be('mara')],
])('what the office has entered for a family %s', async (_, waits, leave) => {
  const window = await openWindow({ ...nobody, 'DELETE /users/sign_out': {} })
  // A parent's draft is stored beside it, to prove that leaving clears staff drafts alone.
  await window.be('mara')
  window.write('of Mara')
  await window.be('livia', UserRole.ADMIN)
  window.write('of a family')
  await leave(window)
  await settled()
  const text = await AsyncStorage.getItem(key)
  expect([text?.includes('of Mara'), text?.includes('of a family')]).toEqual([true, waits])
  const next = await openWindow()
  await next.be('livia', UserRole.ADMIN)
  expect(next.draft().discount_code).toBe(waits ? 'of a family' : undefined)
})

test('two windows on the same draft show the same; one that has begun anew keeps its own', async () => {
  // Opened one after the other, so the second restores the draft that the first has just stored,
  // and both have the same creation_id.
  const [first, second] = [await openWindow(), await openWindow()]
  first.write('first')
  await look()
  expect(second.draft()).toEqual(first.draft())

  second.store.dispatch(actions.reset())
  // Storage now holds the second window's new draft. Its creation_id differs from that of the
  // draft in the first, which therefore leaves its store alone.
  await look()
  expect(first.draft().discount_code).toBe('first')
  second.write('second')
  first.write('last')
  await look()
  expect([first, second].map(({ draft }) => draft().discount_code)).toEqual(['last', 'second'])
  expect((await openWindow()).draft().discount_code).toBe('last')
})

test('a mere look at one window takes nothing away that was entered in another', async () => {
  const [first, second] = [await openWindow(), await openWindow()]
  const read = () => second.store.dispatch(actions.updateLeadForm({ _id: 'paid' }))
  const stored = async () => (await openWindow()).draft()
  read()
  await look()
  expect(await stored()).toMatchObject({ _id: 'paid' })
  first.write('entered')
  await look()
  // The second window's draft changes, yet what the first has entered must stay in storage:
  // `follow` lets only unsaved entries displace the unsaved entries of a different draft.
  read()
  expect(await stored()).toMatchObject({ discount_code: 'entered' })
  second.write('later')
  expect(await stored()).toMatchObject({ _id: 'paid', discount_code: 'later' })

  // Somebody clears what the browser has stored of the site.
  await AsyncStorage.clear()
  // The windows now read null and empty their `drafts`, while their stores keep what they show.
  // With no stored draft to compare with, the next change is written.
  await look()
  read()
  expect(await stored()).toMatchObject({ _id: 'paid' })
})

test('what an earlier version has stored gets the lists that are new since then, and needn’t be sent for them', async () => {
  const old = {
    ...emptyDraft('old'),
    parents: [{ basic_profile: { first_name: 'Mara', email: 'mara@oakvane.test' } }],
    applicants_attributes: [{ basic_profile: { first_name: 'Lena' } }],
  }
  const { parents, authorized_pickups, applicants_attributes } = old
  const at_school = JSON.stringify([parents, authorized_pickups, applicants_attributes, undefined, 'mara@oakvane.test'])
  await AsyncStorage.setItem(key, JSON.stringify({ visitor: { ...old, at_school } }))
  const draft = (await openWindow()).draft()
  expect(draft.parents[0]!.basic_profile).toMatchObject({ first_name: 'Mara', addresses: [] })
  expect(draft.applicants_attributes[0]).toMatchObject({
    basic_profile: { first_name: 'Lena', languages: [], custody_emails: [], addresses: [] },
    health_profiles: [],
    preferred_plans: { mornings: { selected_days: [] } },
  })
  expect(hasUnsent(draft)).toBe(false)
})

// The rows fail in turn as broken JSON, as no record, as a draft that is no record, by parents of
// the wrong kind (a text, then null) and by an entry that is no person.
test.each([
  '{"visitor":',
  '"text"',
  '{"visitor":5}',
  '{"visitor":{"parents":"none"}}',
  '{"visitor":{"parents":null}}',
  '{"visitor":{"parents":[null]}}',
])('a damaged draft %s begins anew', async stored => {
  await AsyncStorage.setItem(key, stored)
  const { persistor, draft } = await openWindow()
  expect(persistor.isRestored()).toBe(true)
  expect(draft().parents).toHaveLength(2)
})

test('a storage that can’t be read keeps nobody waiting', async () => {
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('broken'))
  expect((await openWindow()).persistor.isRestored()).toBe(true)
})
