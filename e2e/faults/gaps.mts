import type { Page } from 'playwright-core'
import type { Screen } from './describe.mts'
import { isOfSchool, nameOf, open, watchTraffic } from './visit.mts'

type Values = Record<string, unknown>
const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isPerson = (value: unknown) => isRecord(value) && ('name' in value || 'first_name' in value)
/** A day or a time that doesn't exist; nothing for other values. */
const impossible = (value: unknown) =>
  typeof value !== 'string'
    ? undefined
    : /^\d{4}-\d\d-\d\d/.test(value)
      ? '2026-13-45'
      : /^\d\d:\d\d/.test(value)
        ? '99:99'
        : undefined

const everyDate = 'every date and time'

/** What an answer may lack, such as "children.rooms". A list that is empty in all records has nothing to lose. */
function findFields(answer: unknown, path = ''): string[] {
  if (Array.isArray(answer)) return answer.flatMap(entry => findFields(entry, path))
  if (!isRecord(answer)) return []
  return Object.entries(answer).flatMap(([name, value]) => {
    if (impossible(value)) return [everyDate]
    const field = path ? `${path}.${name}` : name
    const isField = Array.isArray(value) ? value.length > 0 : path && isPerson(value)
    return [...(isField ? [field] : []), ...findFields(value, field)]
  })
}

/** The same answer, whose records lack a field. */
function leaveOut(answer: unknown, field: string, path = ''): unknown {
  if (Array.isArray(answer)) return answer.map(entry => leaveOut(entry, field, path))
  if (!isRecord(answer)) return answer
  return Object.fromEntries(
    Object.entries(answer).map(([name, value]) => {
      const here = path ? `${path}.${name}` : name
      if (here === field) return [name, null]
      return [name, (field === everyDate && impossible(value)) || leaveOut(value, field, here)]
    }),
  )
}

/** Notes what the answers that a page reads consist of. */
export function watchFields(page: Page) {
  const fields = new Map<string, Set<string>>()
  page.on('response', async answer => {
    const request = answer.request()
    if (!isOfSchool(request) || request.method() !== 'GET' || !answer.ok()) return
    const found = findFields(await answer.json().catch(() => undefined))
    fields.set(nameOf(request), new Set([...(fields.get(nameOf(request)) ?? []), ...found]))
  })
  return fields
}

/** Whether a screen has failed as a whole: what couldn't be read offers to try again. */
export const hasFallen = (text: string) => /Oops!.{0,80}noted it down\. Go back/.test(text)

/** Opens a screen again and again; each time its records lack another list or person, or hold impossible dates. */
export async function tryGaps(page: Page, screen: Screen, read: string, fields: Iterable<string>) {
  let missing = ''
  await page.route(/\/api\/v1\//, async route => {
    if (nameOf(route.request()) !== read) return route.fallback()
    // The page may have gone on to the next try.
    const response = await route.fetch().catch(() => undefined)
    const json = await response?.json().catch(() => undefined)
    await route.fulfill({ response, ...(json && { json: leaveOut(json, missing) }) }).catch(() => {})
  })
  const quiet = watchTraffic(page, 200)
  // What is to be pressed may be missing now.
  page.setDefaultTimeout(3000)
  const short = []
  for (missing of fields) {
    await open(page, screen).catch(() => {})
    await quiet()
    const text = (await page.locator('body').innerText({ timeout: 30_000 })).replace(/\s+/g, ' ')
    if (hasFallen(text)) short.push(`the page falls without ${missing}`)
    // Nobody can tell when something was that has no date. What lacks a list or a person can be shown all the same.
    if (missing !== everyDate && text.includes('This entry can’t be shown'))
      short.push(`entries are left out without ${missing}`)
  }
  return short
}
