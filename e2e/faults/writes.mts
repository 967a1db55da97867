import { setTimeout as sleep } from 'node:timers/promises'
import type { Page, Request, Route } from 'playwright-core'
import { dialogs, field, press, type Write } from './describe.mts'
import { handOver } from './handover.mts'
import { leave } from './leaving.mts'
import { changeTogether } from './together.mts'
import { enter, isOfSchool, matches, nameOf, open, watchTraffic } from './visit.mts'

const refusal = 'The school says no.'
/** What is told while the outcome is still open. */
const underWay = /^(uploading|saving)|finding out/i
/** An answer that is missing is no refusal, and has to be told as what it is. */
const missingAnswer = /answer is missing|connection was lost/i

type Notice = { role: string; text: string }

/** What a page tells, in the order in which it does. Its tab remembers where it was pressed last. */
async function listen(page: Page, told?: string) {
  const notices: Notice[] = []
  await page.exposeFunction('hear', (role: string, text: string) => {
    if (!underWay.test(text) && text !== told) notices.push({ role, text })
  })
  await page.addInitScript(() => {
    const { hear } = window as unknown as { hear: (role: string, text: string) => void }
    const heard = new WeakMap<Element, string>()
    new MutationObserver(() => {
      for (const notice of document.querySelectorAll('[role=alert], [role=status]')) {
        const text = notice.textContent.trim()
        if (!text || heard.get(notice) === text) continue
        heard.set(notice, text)
        hear(notice.role!, text)
      }
    }).observe(document, { childList: true, subtree: true, characterData: true })
    const remember = ({ isTrusted, detail, clientX, clientY }: MouseEvent) => {
      // Keys make clicks, too, which have no place.
      if (isTrusted && detail) sessionStorage.setItem('spot', `${clientX} ${clientY}`)
    }
    addEventListener('click', remember, true)
  })
  return notices
}

/** Everything up to the last press. */
async function prepare(page: Page, write: Write) {
  const isMeant = (request: Request) => matches(write.request, request)
  const quiet = watchTraffic(page)
  const notices = await listen(page, write.told)

  await open(page, write)
  await enter(page, write)
  const typed = new Map<string, string>()
  await quiet()
  // Some fields put what is typed in order.
  for (const name of Object.keys(write.fill ?? {})) typed.set(name, await field(page, name).inputValue())
  const openDialogs = await dialogs(page).count()

  /** What the school has done since it was asked. */
  const done: Request[] = []
  let sent = 0
  page.on('request', request => {
    if (isMeant(request)) sent++
  })
  page.on('response', answer => {
    const request = answer.request()
    const isWrite = done.length > 0 && isOfSchool(request) && request.method() !== 'GET'
    if (answer.ok() && (isMeant(request) || isWrite)) done.push(request)
  })
  notices.length = 0

  return {
    page,
    write,
    notices,
    done,
    quiet,
    hasMuchToLose: typed.size > 0 || openDialogs > 0,
    countSent: () => sent,
    /** Sends the write, whose first request meets `fate` in place of the school. */
    async send(fate: (route: Route) => Promise<unknown>) {
      let isMet = false
      await page.route(/\/api\/v1\//, route => {
        if (isMet || !isMeant(route.request())) return route.fallback()
        isMet = true
        // The page may have been closed meanwhile.
        return fate(route).catch(() => {})
      })
      const isSent = page.waitForRequest(isMeant)
      await Promise.all([isSent, typeof write.send === 'function' ? write.send(page) : press(page, write.send)])
    },
    /** Presses again and again where the last press was, whatever stands there now. */
    async pressOn() {
      for (const end = Date.now() + 1000; Date.now() < end; await sleep(200)) {
        // The app may start anew right now: this waits for the new page.
        const spot = await page.waitForFunction(() => sessionStorage.getItem('spot') ?? 'none')
        const [x, y] = (await spot.jsonValue()).split(' ').map(Number)
        if (x && y) await page.mouse.click(x, y)
        else await page.keyboard.press('Enter')
      }
    },
    /** Waits until the outcome is told, for as long as anybody would. */
    async hear() {
      for (let i = 0; i < 200 && notices.length === 0 && !write.isUnasked; i++) await sleep(100)
    },
    async findLost() {
      const lost = []
      for (const [name, text] of typed) {
        const now = await field(page, name)
          .inputValue({ timeout: 2000 })
          .catch(() => undefined)
        if (now !== text) lost.push(name)
      }
      const short = lost.length > 0 ? [`what was typed is gone (${lost.join(', ')})`] : []
      // What goes by itself may as well close what it came from.
      if (!write.isUnasked && (await dialogs(page).count()) < openDialogs) short.push('the dialog has closed')
      return short
    },
  }
}

type Scene = Awaited<ReturnType<typeof prepare>>

/** What the school has done beyond the one thing that it was asked for. */
function findHarm({ write, done: [first, ...more] }: Scene) {
  const isHarmless = (request: Request) => {
    if ([write.next ?? []].flat().some(next => matches(next, request))) return true
    const address = (request: Request) => `${request.method()} ${new URL(request.url()).pathname}`
    if (address(request) !== address(first!)) return false
    // To set or to delete the same twice changes nothing.
    return write.isRepeatable || (request.method() !== 'POST' && request.postData() === first!.postData())
  }
  const harm = more.filter(request => !isHarmless(request)).map(nameOf)
  return harm.length > 0 ? [`pressing again had the school do ${harm.join(', ')}`] : []
}

/** The write doesn't reach the school, or is turned down there. */
function fail(fate: (route: Route) => Promise<unknown>, reason = '') {
  return async (scene: Scene) => {
    const { write, notices, done } = scene
    await scene.send(fate)
    await scene.hear()
    await scene.quiet()
    if (write.isUnasked)
      return [...notices.map(({ text }) => `nobody asked, and is told "${text}"`), ...(await scene.findLost())]
    // The app may have tried once more by itself.
    if (done.length > 0) return []
    const short = await scene.findLost()
    const success = notices.find(({ role }) => role === 'status')
    if (success) short.push(`told as a success: "${success.text}"`)
    if (notices.length === 0) short.push('nobody is told')
    else if (!notices.some(({ text }) => text.includes(reason)))
      short.push(`the school’s reason isn’t told, but "${notices[0]!.text}"`)
    return short
  }
}

/** What can happen to a write, and what people then miss or lose. */
const faults: Record<string, (scene: Scene) => Promise<string[]>> = {
  refused: fail(route => route.fulfill({ status: 422, json: { error: { message: refusal } } }), refusal),
  'refused without a word': fail(route => route.fulfill({ status: 422, json: {} })),
  'broken school': fail(route =>
    route.fulfill({ status: 502, contentType: 'text/html', body: '<h1>Bad Gateway</h1>' }),
  ),
  'no connection': fail(route => route.abort()),

  /** Impatient people press again while they wait. */
  async late(scene) {
    const { promise: isTime, resolve: answer } = Promise.withResolvers<void>()
    await scene.send(route => isTime.then(() => route.continue()))
    await scene.pressOn()
    answer()
    await scene.quiet()
    return scene.countSent() > 1 ? [`pressing again sent it ${scene.countSent()} times`] : []
  },

  /** The same spot is pressed again right after a success, when something else may stand there. */
  async 'pressed again'(scene) {
    await scene.send(route => route.continue())
    const limit = Date.now() + 30_000
    while (scene.done.length === 0 && Date.now() < limit) await sleep(20)
    if (scene.done.length === 0) return ['the school doesn’t do it']
    await scene.pressOn()
    await scene.quiet()
    return findHarm(scene)
  },

  /** The school has done it, and nobody hears of that. */
  async 'answer lost'(scene) {
    const { write, notices } = scene
    await scene.send(async route => {
      const answer = await route.fetch()
      if (answer.ok()) scene.done.push(route.request())
      await route.abort()
    })
    await scene.pressOn()
    await scene.hear()
    await scene.pressOn()
    await scene.quiet()
    const short = findHarm(scene)
    const failure = notices.find(({ role, text }) => role === 'alert' && !missingAnswer.test(text))
    if (failure && !write.isRepeatable && !write.isUnasked) short.push(`told as failed: "${failure.text}"`)
    return short
  },

  /** By the time of the answer, somebody else has signed in. */
  async handover(scene) {
    const { promise: isTime, resolve: answer } = Promise.withResolvers<void>()
    await scene.send(async route => {
      const response = await route.fetch()
      await isTime
      await route.fulfill({ response })
    })
    return handOver(scene.page, scene.write.who!, answer, scene.quiet)
  },

  together: scene => changeTogether({ ...scene, send: () => scene.send(route => route.continue()) }),

  async 'three seconds offline'(scene) {
    if (!scene.hasMuchToLose) return []
    await scene.page.context().setOffline(true)
    await sleep(3000)
    await scene.page.context().setOffline(false)
    await scene.page.getByRole('heading', { name: 'No Internet Connection' }).waitFor({ state: 'hidden' })
    await scene.quiet()
    return scene.findLost()
  },
}

/** All that can be tried with a write. */
export const tries = [...Object.keys(faults), 'leaving']

export const tryWrite = async (page: Page, write: Write, fault: string) =>
  fault === 'leaving' ? leave(page, write) : faults[fault]!(await prepare(page, write))
