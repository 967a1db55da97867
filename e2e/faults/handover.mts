import type { Page } from 'playwright-core'
import { signIn } from '../school.mts'
import { personId, press, seen } from './describe.mts'
import { isOfSchool, nameOf } from './visit.mts'

/** Leaves by the way out of a new window: the first one may have a dialog open. */
async function signOut(page: Page) {
  await page.goto('/')
  const menu = seen(page.getByTestId('profileMenu'))
  const wayOut = seen(page.getByText(/^log out$/i))
  const title = page.getByRole('heading', { name: 'Sign in to your account' })
  await menu.or(wayOut).or(title).first().waitFor()
  if (await title.count()) return
  if (await menu.count()) await menu.click()
  await wayOut.click()
  const question = page.getByRole('alertdialog')
  await title.or(question).first().waitFor()
  if (await question.count()) await press(page, 'Discard Changes')
  await title.waitFor()
}

/**
 * Has somebody else sign in before the answer to a write comes, and hands out what the page then does in their name: it
 * sends something, tells of it or stores it.
 */
export async function handOver(page: Page, who: string, answer: () => void, quiet: () => Promise<void>) {
  const next = who === 'parent2' ? 'parent3' : 'parent2'
  const window = await page.context().newPage()
  await signOut(window)
  await signIn(window, next)
  await window.waitForURL('**/my-child')
  await quiet()

  /** What the next person's registration holds. Each window may begin an empty one, with a name of its own. */
  const readDraft = async () => {
    const draft = await page.waitForFunction(id => {
      const { [id]: draft } = JSON.parse(localStorage.getItem('persist:root') ?? '{}')
      return draft && JSON.stringify({ ...draft, creation_id: undefined })
    }, personId(next))
    return draft.jsonValue()
  }
  const before = await readDraft()
  const told = await page.getByRole('status').or(page.getByRole('alert')).allInnerTexts()
  const short: string[] = []
  page.on('request', request => {
    if (isOfSchool(request) && request.method() !== 'GET') short.push(`${next} sends ${nameOf(request)}`)
  })
  answer()
  await quiet()
  for (const text of await page.getByRole('status').or(page.getByRole('alert')).allInnerTexts())
    if (!told.includes(text)) short.push(`${next} reads "${text}"`)
  if ((await readDraft()) !== before) short.push(`it goes into the registration of ${next}`)
  return short
}
