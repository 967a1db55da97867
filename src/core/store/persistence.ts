import type { Middleware, MiddlewareAPI } from '@reduxjs/toolkit'
import { sessionApi, sessionIsOver } from '../api/session'
import { AsyncStorageService } from '../services/AsyncStorageService'
import { onOtherWindow } from '../services/otherWindows'
import { endVisit } from '../services/visits'
import { AuthorityUtils } from '../utils/AuthorityUtils'
import { randomId } from '../utils/randomId'
import { draftOpened, emptyDraft, isUnsaved, type LeadFormDraft, restored } from './leadFormSlice'

const storageKey = 'persist:root'

/** The enrolment drafts of this device, by the ids of their owners' accounts. */
type Drafts = Record<string, LeadFormDraft>
/** Whoever isn't signed in. */
const visitor = 'visitor'
/**
 * Stands before the ids of staff. What the office has entered for a family waits for the same person only, and goes when
 * that person signs out.
 */
const staff = 'staff '

const { authenticatedStatus, currentUser } = sessionApi.endpoints
const readStatus = authenticatedStatus.select()
const readUser = currentUser.select()

/** Who is at this device; nothing until the school has said so. */
function whoIsHere(state: unknown): { id: string; email?: string } | undefined {
  const { data: isSignedIn } = readStatus(state as never)
  if (isSignedIn === false) return { id: visitor }
  const user = isSignedIn ? readUser(state as never).data : undefined
  return user && { id: AuthorityUtils.isUserInternal(user.role.name) ? staff + user._id : user._id, email: user.email }
}

/**
 * Keeps the enrolment draft over restarts: one for each account, and one for whoever isn't signed in. The store holds
 * that of the person who is here, from the moment on in which it is known who that is.
 */
export function createPersistor() {
  let drafts: Drafts = {}
  let stored: string | null = null
  let owner: string | undefined
  /** The draft in the store when this last looked. */
  let seen: LeadFormDraft | undefined
  let isRestored = false
  const listeners = new Set<() => void>()

  function write() {
    stored = JSON.stringify(drafts)
    AsyncStorageService.setItem(storageKey, stored).catch(() => {})
  }

  function forget(isOver: (id: string) => boolean) {
    const kept = Object.entries(drafts).filter(([id]) => !isOver(id))
    if (kept.length === Object.keys(drafts).length) return
    drafts = Object.fromEntries(kept)
    write()
  }

  function show({ dispatch }: MiddlewareAPI, draft: LeadFormDraft) {
    seen = draft
    dispatch(draftOpened(draft))
  }

  function changeOwner(store: MiddlewareAPI, { id, email }: { id: string; email?: string }) {
    if (id !== visitor) {
      endVisit()
      forget(other => other.startsWith(staff) && other !== id)
    }
    const { [visitor]: left, ...others } = drafts
    // Who has begun without an account finds everything there after signing in, and nobody else does.
    const isTheirs =
      !others[id]?.applicants_attributes.length &&
      left?.parents.some(parent => email && parent.basic_profile.email.toLowerCase() === email.toLowerCase())
    const own = isTheirs ? left : drafts[id]
    owner = id
    if (isTheirs || !own) {
      drafts = { ...(isTheirs ? others : drafts), [id]: own ?? emptyDraft(randomId()) }
      write()
    }
    show(store, drafts[id]!)
  }

  function follow(store: MiddlewareAPI) {
    const person = whoIsHere(store.getState())
    if (person && person.id !== owner) return changeOwner(store, person)
    const { leadForm } = store.getState() as { leadForm: LeadFormDraft }
    if (!owner || leadForm === seen) return
    const latest = drafts[owner]
    const isOfOther = latest !== undefined && latest.creation_id !== seen?.creation_id
    seen = leadForm
    // What another window has entered for a registration of its own gives way only to something entered here.
    if (isOfOther && isUnsaved(latest) && !isUnsaved(leadForm)) return
    drafts = { ...drafts, [owner]: leadForm }
    write()
  }

  async function restore(store: MiddlewareAPI) {
    // A storage that can't be read must not keep the app closed.
    stored = await AsyncStorageService.getItem(storageKey).catch(() => null)
    drafts = readDrafts(stored)
    isRestored = true
    follow(store)
    for (const listener of listeners) listener()
  }

  /** Windows on the same draft show the same. One that has begun another keeps that, until it is changed here. */
  async function lookElsewhere(store: MiddlewareAPI) {
    const latest = await AsyncStorageService.getItem(storageKey).catch(() => stored)
    if (!isRestored || latest === stored) return
    stored = latest
    drafts = readDrafts(latest)
    const own = owner && drafts[owner]
    if (own && own.creation_id === seen?.creation_id) show(store, own)
  }

  const middleware: Middleware = store => {
    void restore(store)
    onOtherWindow(() => lookElsewhere(store))
    return next => action => {
      const result = next(action)
      if (sessionIsOver.match(action)) forget(id => id.startsWith(staff) || id === action.payload)
      // At once, so that nothing ever shows one person the draft of another.
      if (isRestored) follow(store)
      return result
    }
  }

  return {
    middleware,
    isRestored: () => isRestored,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

/** What is damaged counts as absent. */
function readDrafts(text: string | null): Drafts {
  const record = parse(text)
  if (!isRecord(record)) return {}
  const initial = emptyDraft('')
  const isPerson = (entry: unknown) => isRecord(entry) && isRecord(entry.basic_profile)
  const fits = (draft: unknown): draft is Partial<LeadFormDraft> =>
    isRecord(draft) &&
    Object.entries(initial).every(([field, value]) => !(field in draft) || kind(draft[field]) === kind(value)) &&
    Object.values(draft).every(value => !Array.isArray(value) || value.every(isPerson))
  return Object.fromEntries(
    Object.entries(record).flatMap(([id, draft]) => (fits(draft) ? [[id, restored(draft)]] : [])),
  )
}

const kind = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value)

const isRecord = (value: unknown): value is Record<string, unknown> => kind(value) === 'object'

function parse(text: string | null): unknown {
  try {
    return text && JSON.parse(text)
  } catch {
    return undefined
  }
}
