import type { ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { cleanup, configure, render, screen } from '@testing-library/react-native'
import { CameraView } from 'expo-camera'
import { ExpoRoot, router } from 'expo-router'
import { getMockContext } from 'expo-router/testing-library'
import { Dimensions, Linking, Platform, View } from 'react-native'
import { startSchool } from '../../e2e/startSchool.mts'

/** What a component hands to the phone, as far as a story looks at it. */
type Props = {
  style?: unknown
  nativeID?: string
  activityState?: number
  accessibilityLabel?: string
  accessibilityElementsHidden?: boolean
  accessibilityState?: { busy?: boolean; disabled?: boolean }
  onChange?: (event: object) => void
  onClick?: (event: object) => void
  onAccessibilityEscape?: () => void
  onRequestClose?: () => void
}
type Drawn = { type: string; props: Props; children?: (Drawn | string)[] }

// The verbs of the stories. What Node lacks of a phone has a stand-in in `setup.js`: `jest.mock` of the native module,
// with as much of it as the app calls. One that is a `jest.fn()` tells a story what the phone was asked for:
// `expect(share).toHaveBeenCalledWith(…)`, or hands it what the app waits for, as `scan` does below.

const { unstable_IdlePriority, unstable_scheduleCallback } = require('scheduler')
const password = 'Oakvane!2026'
/** In milliseconds. A busy machine takes its time: only what never comes takes that long. */
const patience = 60_000
configure({ asyncUtilTimeout: patience })

let school: ChildProcess | undefined
let site = ''
/** What React, React Native or the app has complained of. */
let complaints: string[] = []

/**
 * Starts a school and, as a phone does, the app for the stories of one file, which go on where the one before them has
 * ended. Whatever React or React Native complains of meanwhile fails a story.
 */
export function openApp(width = 390, height = 844) {
  beforeAll(async () => {
    ;({ site, school } = await startSchool())
    Object.assign(process.env, { EXPO_PUBLIC_SITE_URL: site, EXPO_PUBLIC_CAPTCHA_PAGE: '/sandbox/captcha' })
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
    const size = { width, height, scale: 3, fontScale: 1 }
    Dimensions.set({ window: size, screen: size })
    console.error = console.warn = (...words: unknown[]) => {
      const text = words.join(' ')
      // A stand-in can’t be given the focus, and a busy machine is slow.
      if (!/^dispatchCommand|Middleware took/.test(text)) complaints.push(text.slice(0, 1000))
    }
    require('@/shell/frame/useCachedResources')
    require('@/shell/frame/firstRequests')
    const app = <ExpoRoot context={getMockContext('src/app') as never} location="/" />
    const { rerender } = await render(app)
    Object.assign(globalThis.expo, {
      async reloadAppAsync() {
        await rerender(<View />)
        forgetAnswers()
        await rerender(app)
        onStart()
        // What had the app start anew ends with it.
        await new Promise(() => {})
      },
    })
    // Nobody follows a link before the first page is there.
    await find('sign-in page', isField('Password'))
  })
  afterEach(() => {
    const heard = complaints
    complaints = []
    expect(heard).toEqual([])
  })
  afterAll(async () => {
    // Nothing is left that would go on after the last story.
    if (school?.kill()) await once(school, 'exit')
    await cleanup()
    forgetAnswers()
    await new Promise(done => setTimeout(done, 100))
  })
}

/** Called when the app has started anew. */
let onStart = () => {}

function forgetAnswers() {
  const { store } = require('@/shell/session/appStore')
  store.dispatch(require('@/core/api/baseApi').baseApi.util.resetApiState())
}

/**
 * Has somebody look at screens: each by its address, and a text that only the school’s data can bring there. "nobody" is
 * signed out.
 */
export function visit(name: string, screens: Record<string, string>) {
  describe(`${name} finds`, () => {
    beforeAll(() => (name === 'nobody' ? signOut() : signIn(name)))
    test.each(Object.entries(screens))('%s', async (address, text) => {
      open(address)
      await see(text)
    })
  })
}

async function signOut() {
  const { store } = require('@/shell/session/appStore')
  const { authenticatedStatus, userSignOut } = require('@/core/api/session').sessionApi.endpoints
  if (!authenticatedStatus.select()(store.getState()).data) return
  const isStarted = new Promise<void>(done => {
    onStart = done
  })
  void store.dispatch(userSignOut.initiate())
  await isStarted
}

/** Signs somebody in on the sign-in page, by the name of the account, in place of whoever is signed in. */
export async function signIn(name: string) {
  await signOut()
  if (!inFront().some(isField('Password'))) open('/sign-in')
  await type('Email', `${name}@oakvane.test`)
  await type('Password', password)
  await press('Sign In')
  await find('page behind the sign-in', isSignedIn)
}
/** The pages of those who are inside have a frame; others offer the way out. */
const isSignedIn = (drawn: Drawn) => drawn.props.nativeID === 'page' || /^(log|sign) out$/i.test(wordsOf(drawn))

export const open = (address: string) => router.push(address as never)

/** Waits for a text, which may stand within a longer one. */
export const see = (text: string) => find(`text “${text}”`, isText(text))

/** Waits until a text has gone. */
export const miss = (text: string) => until(`page without “${text}”`, () => !inFront().some(isText(text)))

/** Pictures go by their description. */
const isText =
  (text: string) =>
  ({ type, props, children = [] }: Drawn) =>
    (type === 'RCTText' ? children.map(wordsOf).join(' ') : props.accessibilityLabel)?.includes(text)

/** Presses what has this name, whole unless it is a pattern. */
export async function press(name: string | RegExp) {
  const isMeant = (words: string) => (typeof name === 'string' ? words === name : name.test(words))
  const { props } = await reach(`“${name}” to press`, drawn => {
    const { onClick, accessibilityState: { busy, disabled } = {} } = drawn.props
    return onClick && !busy && !disabled && isMeant(wordsOf(drawn))
  })
  props.onClick!({ preventDefault() {}, stopPropagation() {} })
}

/** Leaves the dialog or menu in front, by Android’s back key or the gesture of VoiceOver. */
export async function leave() {
  const key = Platform.OS === 'ios' ? 'onAccessibilityEscape' : 'onRequestClose'
  const { props } = await reach('layer to leave', ({ props }) => props[key])
  props[key]!()
}

/** The same before the phone has shown the dialog that was just asked for. */
export async function leaveAtOnce() {
  const isWay = ({ props }: { props: Props }) => props.onAccessibilityEscape
  const { props } = await until('dialog to leave', () => screen.container.queryAll(isWay as never)[0], 1)
  ;(props as Props).onAccessibilityEscape!()
}

export async function type(field: string, text: string) {
  const { props } = await reach(`field “${field}”`, isField(field))
  props.onChange!({ nativeEvent: { text } })
}

/** Chooses an option of a field. */
export async function pick(field: string, option: string | RegExp) {
  await press(field)
  await press(option)
}

/** Chooses the first day that the calendar of a field offers. */
export async function pickDay(field: string) {
  await pick(field, /^\w+day \d/)
  await press('OKAY')
}

/** Pays what a sheet asks for, on the page of the provider. */
export async function pay() {
  await press('Pay Now')
  await see('Waiting for payment')
  const [page] = jest.mocked(Linking.openURL).mock.lastCall!
  await fetch(`${page}&outcome=pay`, { method: 'POST' })
  await press('Done')
}

/** Holds the code of the school’s door before the camera. */
export async function scan() {
  const data = await readDoorCode()
  await see('Please scan')
  const [camera] = (CameraView as unknown as jest.Mock).mock.lastCall!
  camera.onBarcodeScanned({ data })
}

/** As the staff print it. */
async function readDoorCode(): Promise<string> {
  const headers = { 'X-TENANT-ID': 'oakvane', 'Content-Type': 'application/json' }
  const captcha = await (await fetch(`${site}/sandbox/captcha?action=signIn`)).text()
  const user = { email: 'admin@oakvane.test', password }
  const body = JSON.stringify({ user, recaptcha_token: /postMessage\('([^']+)'/.exec(captcha)![1] })
  const answer = await fetch(`${site}/api/v1/users/sign_in`, { method: 'POST', headers, body })
  const Authorization = answer.headers.get('authorization')!
  return (await (await fetch(`${site}/api/v1/qr/active`, { headers: { ...headers, Authorization } })).json()).qr.code
}

const isField =
  (name: string) =>
  ({ props }: Drawn) =>
    props.onChange && props.accessibilityLabel === name

/** How many signed-in areas there are, also below the page in front. */
export const countAreas = () =>
  list(screen.toJSON() as Drawn | null, true).filter(({ props }) => props.nativeID === 'page').length

/** Finds what somebody is about to touch. A phone draws what came of one touch before it hears of the next. */
async function reach(what: string, isMeant: (drawn: Drawn) => unknown) {
  await find(what, isMeant)
  await new Promise(done => setTimeout(done, 50))
  await new Promise(done => unstable_scheduleCallback(unstable_IdlePriority, done))
  return find(what, isMeant)
}

const find = (what: string, isMeant: (drawn: Drawn) => unknown) => until(what, () => inFront().find(isMeant))

/** Waits for what a look at the app finds. */
async function until<Found>(what: string, look: () => Found, pause = 20): Promise<NonNullable<Found>> {
  // The last look comes after the end: a busy machine may take all that time to compile a screen.
  for (let end = Date.now() + patience, isOver = false; !isOver; await new Promise(done => setTimeout(done, pause))) {
    isOver = Date.now() > end
    const found = look()
    if (found) return found
  }
  const texts = inFront().filter(({ type, props }) => type === 'RCTText' || props.onClick || props.onChange)
  const words = new Set(texts.map(wordsOf))
  throw new Error(`There is no ${what}, but: ${[...words].join(' | ')}`)
}

/** What can be seen and touched: an open dialog covers the page. */
function inFront() {
  const app = screen.toJSON() as Drawn | null
  const dialog = list(app, true).findLast(({ type }) => type === 'ModalHostView')
  return list(dialog ?? app)
}

/** Everything that is drawn, in order; of pages above one another only the top one. */
function list(drawn: Drawn | string | null, withHiddenPages = false, into: Drawn[] = []) {
  if (!drawn || typeof drawn === 'string') return into
  const { style, activityState } = drawn.props
  if (styleOf(style).display === 'none' || (activityState === 0 && !withHiddenPages)) return into
  into.push(drawn)
  const children = drawn.children ?? []
  const isTopOnly = drawn.type === 'RNSScreenStack' && !withHiddenPages
  for (const child of isTopOnly ? children.slice(-1) : children) list(child, withHiddenPages, into)
  return into
}

const styleOf = (style: unknown): Record<string, unknown> =>
  Array.isArray(style) ? Object.assign({}, ...style.map(styleOf)) : ((style ?? {}) as Record<string, unknown>)

/** As those who listen hear it. */
function wordsOf(drawn: Drawn | string): string {
  if (typeof drawn === 'string') return drawn
  const { accessibilityLabel, accessibilityElementsHidden } = drawn.props
  if (accessibilityElementsHidden) return ''
  return (accessibilityLabel ?? (drawn.children ?? []).map(wordsOf).join(' ')).trim()
}
