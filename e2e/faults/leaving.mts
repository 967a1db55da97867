import type { Page } from 'playwright-core'
import { goTo } from '../school.mts'
import { dialogs, press, seen, type Write } from './describe.mts'
import { enter, watchTraffic } from './visit.mts'

const goBack = (page: Page) => page.evaluate(() => history.back())

/** A way out of a form, after another one if that doesn't ask, and how people return to the page if it led off that. */
type Way = {
  after?: Way
  go: (page: Page, write: Write) => Promise<unknown>
  back?: (page: Page) => Promise<unknown>
}

const reload: Way = { go: page => page.evaluate(() => location.reload()) }

const pressEscape: Way = { go: page => page.keyboard.press('Escape') }

const outOfDialog: Record<string, Way> = {
  Escape: pressEscape,
  'a press outside': { go: page => page.mouse.click(4, 4) },
  Back: { go: goBack },
  'a reload': reload,
}

/** For those who have no account, that is all. */
const outOfPage: Record<string, Way> = {
  Back: { go: goBack, back: page => page.evaluate(() => history.forward()) },
  'a reload': reload,
}

/** For those who are signed in. */
const outOfArea: Record<string, Way> = {
  ...outOfPage,
  'the rail': {
    go(page, { at = '' }) {
      const name = at.includes('lounge') ? 'Store' : 'Lounge'
      return seen(page.getByRole('link', { name }).or(page.getByRole('tab', { name }))).click()
    },
    back: goBack,
  },
  '“Log out”': {
    async go(page) {
      await seen(page.getByTestId('profileMenu')).click()
      await page.getByRole('menuitem', { name: 'Log out' }).click()
    },
  },
}

/** What was entered in a dialog may wait for its next opening: then it must not go with its page either. */
const waysOf = ({ who }: Write, isInDialog: boolean): [string, Way][] => {
  const offPage = Object.entries(who ? outOfArea : outOfPage)
  if (!isInDialog) return offPage
  return [
    ...Object.entries(outOfDialog),
    ...offPage.map(([name, way]): [string, Way] => [`Escape, then ${name}`, { ...way, after: pressEscape }]),
  ]
}

/** What the controls and lists in sight hold, whatever they look like: "Zip Code: 8002", "Tue: true", "Lena Brunner". */
const readControls = (page: Page) =>
  page.evaluate(() => {
    const passing = '[type=file], [type=search], [role=searchbox], [role=alert] *, [role=status] *'
    const controls = document.querySelectorAll<HTMLInputElement>('input, textarea, button, [contenteditable], [role]')
    return [...controls].flatMap(control => {
      const isShown = control.checkVisibility({ visibilityProperty: true, opacityProperty: true })
      if (!isShown || control.matches(passing)) return []
      if (!/^(textbox|button|checkbox|radio|switch|combobox|spinbutton|listitem|)$/.test(control.role ?? '')) return []
      const isText = control.matches('input:not([type=checkbox], [type=radio]), textarea')
      const text = control.textContent.trim()
      const state = isText ? control.value : (control.ariaChecked ?? control.ariaPressed ?? control.ariaSelected)
      return [`${control.ariaLabel ?? text}: ${state ?? text}`]
    })
  })

/** The same, with all that is written in dialogs. */
async function readForm(page: Page) {
  const words = await dialogs(page).allInnerTexts()
  return [...(await readControls(page)), ...words.flatMap(text => text.split('\n'))]
}

/**
 * Leaves a form half-filled in every way there is, one after the other. Nothing may go without a question unless it is
 * there again on return.
 */
export async function leave(page: Page, write: Write) {
  let isAsked = false
  let mayGo = false
  page.on('dialog', dialog => {
    isAsked = true
    return mayGo ? dialog.accept() : dialog.dismiss()
  })
  const quiet = watchTraffic(page)
  page.setDefaultTimeout(20_000)

  /** Comes from the home page, and opens the form anew. */
  async function begin() {
    mayGo = true
    await page.goto('/')
    await page.waitForURL(/\w\/\w/)
    await quiet()
    mayGo = false
    await goTo(page, write.at ?? '/')
    await write.open?.(page)
    await quiet()
  }
  async function fillIn() {
    await enter(page, write)
    // Browsers ask only whoever has pressed something.
    await page.keyboard.press('Shift')
    await quiet()
  }

  await begin()
  const before = await readForm(page)
  await fillIn()
  const filled = await readForm(page)
  const entered = filled.filter(state => !before.includes(state))
  const takenOut = before.filter(state => !filled.includes(state))
  if (entered.length + takenOut.length === 0) throw new Error('Nothing can be seen of what was entered.')
  async function findLost() {
    const now = await readForm(page)
    return entered.length > 0
      ? entered.filter(state => !now.includes(state))
      : takenOut.filter(state => now.includes(state))
  }
  const ownForm = page.getByRole('button', { name: 'Go On with It' })
  /** Looks for the form where it was. */
  async function findAgain({ back }: Pick<Way, 'back'>) {
    await back?.(page)
    await quiet()
    for (const step of [() => {}, () => goTo(page, write.at ?? '/')]) {
      // Without an account, people say first that it is theirs.
      if ((await ownForm.count()) > 0) await press(page, 'Go On with It')
      if ((await findLost()).length === 0) return
      await step()
      await quiet()
      await write.open?.(page).catch(() => {})
      await quiet()
    }
  }

  const question = dialogs(page).filter({ has: page.getByRole('button', { name: 'Discard Changes' }) })
  /** Goes, and stays if that is asked. */
  async function go(way: Way) {
    if (way.after) await go(way.after)
    if (isAsked) return
    await way.go(page, write)
    await quiet()
    if ((await question.count()) === 0) return
    isAsked = true
    await press(page, /^no/i)
    await quiet()
  }

  const short = []
  const ways = waysOf(write, (await dialogs(page).count()) > 0)
  for (const [name, way] of ways) {
    isAsked = false
    await go(way)
    await findAgain(isAsked ? {} : way)
    const lost = await findLost()
    if (lost.length === 0) continue
    short.push(`${name} ${isAsked ? 'asks, and takes it all the same' : 'takes it unasked'} (${lost.join(', ')})`)
    if (way === ways.at(-1)![1]) break
    await begin()
    await fillIn()
  }
  return short
}
