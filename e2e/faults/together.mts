import { isDeepStrictEqual } from 'node:util'
import type { Page } from 'playwright-core'
import { askSchool } from '../school.mts'
import { actAs, field, press, type Write } from './describe.mts'
import { open, watchTraffic } from './visit.mts'

type Answer = Awaited<ReturnType<typeof askSchool>>
/** Asks the school past all screens: "PUT /events/7". */
type Ask = (request: string, data?: object) => Promise<Answer>

/** What a colleague does to a record, and whether that is still so in the end. */
export type Deed = { change: (ask: Ask) => Promise<unknown>; lasts: (ask: Ask) => Promise<boolean> }

/**
 * Changes a record that is read at an address, such as "/events/7". It is written there, too, unless `toWrite` makes
 * something else of it. Done once more in the end, the change has to change nothing.
 */
export const changing = (
  address: string,
  change: (record: Answer) => void,
  toWrite = (record: Answer): [request: string, body: object] => [`PUT ${address}`, record],
): Deed => ({
  async change(ask) {
    const record = await ask(`GET ${address}`)
    change(record)
    await ask(...toWrite(record))
  },
  async lasts(ask) {
    const record = await ask(`GET ${address}`)
    const changed = structuredClone(record)
    change(changed)
    return isDeepStrictEqual(record, changed)
  },
})

const isDeed = (meanwhile: Write['meanwhile']): meanwhile is Deed => typeof meanwhile?.change === 'function'

const asOffice = <Result,>(page: Page, deed: (ask: Ask) => Promise<Result>) =>
  actAs(page, 'superadmin', other =>
    deed((request, data) => {
      const [method, path] = request.split(' ') as [string, string]
      return askSchool(other, path, data, method)
    }),
  )

type Scene = { page: Page; write: Write; quiet: () => Promise<void>; send: () => Promise<unknown> }

/**
 * A colleague saves another part of a record while somebody has it open, and then they save theirs, too. Both have to
 * last.
 */
export async function changeTogether({ page, write, quiet, send }: Scene) {
  const { meanwhile, fill = {} } = write
  if (isDeed(meanwhile)) {
    await asOffice(page, async ask => {
      await meanwhile.change(ask)
      if (!(await meanwhile.lasts(ask))) throw new Error('The colleague’s change isn’t in the record.')
    })
    await send()
    await quiet()
    return (await asOffice(page, meanwhile.lasts)) ? [] : ['what a colleague had changed is undone']
  }

  /** Opens the same form in another browser. */
  const elsewhere = <Result,>(deed: (page: Page) => Promise<Result>) =>
    actAs(page, write.who!, async other => {
      await open(other, write)
      return deed(other)
    })
  await elsewhere(async other => {
    const quiet = watchTraffic(other)
    for (const [name, text] of Object.entries(meanwhile!)) await field(other, name).fill(text)
    await (typeof write.send === 'function' ? write.send(other) : press(other, write.send))
    await quiet()
  })
  await send()
  await quiet()
  return elsewhere(async other => {
    const short = []
    for (const [name, text] of Object.entries({ ...fill, ...meanwhile })) {
      const now = await field(other, name).inputValue()
      if (now !== text) short.push(`"${name}" is "${now}" again`)
    }
    return short
  })
}
