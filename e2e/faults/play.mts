// Lets everything go wrong between the app's screens and their school, and prints what people would miss or lose:
//
//   npm run faults                 every write and every screen
//   npm run faults leave bills     those whose names contain one of these
//   npm run faults leave late      only this one of the faults
//   npm run faults gaps            every screen, whose records lack one list or person after the other
//
// `screenshots/faults` then holds a picture of how each try ended. Whether a page tells a wrong fact, only eyes can see.
// `describe.mts` tells how to add a write or a screen.
import { execFileSync } from 'node:child_process'
import { globSync, mkdirSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { stripVTControlCharacters } from 'node:util'
import { chromium, type Page } from 'playwright-core'
import { cameraArgs, holdUp } from '../camera.mts'
import { chooseNames } from '../chooseNames.mts'
import { startSchool } from '../startSchool.mts'
import { findGaps } from './app.mts'
import type { Place, Screen, Screens, Writes } from './describe.mts'
import { tryGaps } from './gaps.mts'
import { findReads, tryRead } from './reads.mts'
import { type School, visit } from './visit.mts'
import { tries, tryWrite } from './writes.mts'

const writes: Writes = {}
const screens: Screens = {}
for (const file of globSync('areas/*.mts', { cwd: import.meta.dirname }).sort()) {
  const area: { writes?: Writes; screens?: Screens } = await import(`./${file}`)
  Object.assign(writes, area.writes)
  Object.assign(screens, area.screens)
}

const words = process.argv.slice(2)
/** What can happen to the reads of a screen: one gets no answer, or the records in it lack something. */
const ofReads = ['without', 'gaps']
const isFault = (word: string) => tries.includes(word) || ofReads.includes(word)
const isPlayed = (fault: string) => !words.some(isFault) || words.includes(fault)
const chosen = chooseNames(
  Object.keys({ ...writes, ...screens }),
  words.filter(word => !isFault(word)),
)
const isChosen = ([name]: [string, unknown]) => chosen.includes(name)

mkdirSync('screenshots/faults', { recursive: true })
const executablePath = process.env.CHROMIUM ?? execFileSync('node', ['tools/chromium.mjs'], { encoding: 'utf8' }).trim()
const browser = await chromium.launch({ executablePath, args: ['--disable-gpu', ...cameraArgs] })
// The door's screens see this code, whatever the school's own is.
holdUp('door')

// A try mostly waits: each processor has time for one, and for the other half of the next.
const places = Math.max(2, Math.round(availableParallelism() * 1.5))
const free: School[] = await Promise.all(Array.from({ length: places }, () => startSchool()))
const waiting: ((school: School) => void)[] = []

/** Plays a story as soon as one of the schools is free. */
async function play<Result>(place: Place, picture: string, story: (page: Page) => Promise<Result>) {
  const school = free.pop() ?? (await new Promise<School>(take => waiting.push(take)))
  try {
    return await visit(browser, school, place, picture, story)
  } finally {
    const next = waiting.shift()
    if (next) next(school)
    else free.push(school)
  }
}

type Try = { fault: string; short: string[]; again: () => Promise<Try> }

async function attempt(
  name: string,
  place: Place,
  fault: string,
  story: (page: Page) => Promise<string[]>,
): Promise<Try> {
  const short = await play(place, `${name} ${fault}`, story).catch((problem: Error) => [
    `stuck: ${stripVTControlCharacters(problem.message).split(/\s+/).join(' ').slice(0, 200)}`,
  ])
  return { fault, short, again: () => attempt(name, place, fault, story) }
}

async function tryScreen(name: string, screen: Screen): Promise<Try[]> {
  let found: Awaited<ReturnType<typeof findReads>> = { reads: [], facts: [], lines: [] }
  const opened = await attempt(name, screen, 'opened', async page => {
    found = await findReads(page, screen)
    return []
  })
  const tries = found.reads.flatMap(({ read, fields }) => [
    ...(isPlayed('without')
      ? [attempt(name, screen, `without ${read}`, page => tryRead(page, screen, read, found))]
      : []),
    ...(isPlayed('gaps') && fields.length > 0
      ? [attempt(name, screen, `gaps in ${read}`, page => tryGaps(page, screen, read, fields))]
      : []),
  ])
  return [opened, ...(await Promise.all(tries))]
}

const all: [string, Promise<Try[]>][] = []
for (const [name, write] of Object.entries(writes).filter(isChosen)) {
  if (typeof write === 'string') continue
  const needs: Record<string, unknown> = {
    together: write.meanwhile,
    handover: write.who,
    leaving: !write.isSlight && (write.fill ?? write.enter),
  }
  const isOfUse = (fault: string) => !(fault in needs) || needs[fault]
  const kinds = tries.filter(fault => isPlayed(fault) && isOfUse(fault))
  if (kinds.length > 0)
    all.push([name, Promise.all(kinds.map(fault => attempt(name, write, fault, page => tryWrite(page, write, fault))))])
}
if (ofReads.some(isPlayed))
  for (const [name, screen] of Object.entries(screens).filter(isChosen)) all.push([name, tryScreen(name, screen)])

const fallsShort = ({ short }: Try) => short.length > 0
let count = 0
const doubtful: [string, Try][] = []
for (const [name, played] of all) {
  const results = await played
  count += results.length
  const bad = results.filter(fallsShort)
  console.log(bad.length > 0 ? `${name}: ${bad.length} to be tried again` : `${name} holds`)
  doubtful.push(...bad.map((attempt): [string, Try] => [name, attempt]))
}

// A machine with much to do is late at times. What falls short is tried once more, one after the other.
let failed = 0
for (const [name, first] of doubtful) {
  const second = await first.again()
  if (fallsShort(second)) failed++
  console.log(`${name}, ${first.fault}: ${(fallsShort(second) ? second : first).short.join('; ')}`)
  if (!fallsShort(second)) console.log('    … holds when it is tried alone')
}
await browser.close()

const gaps = words.length > 0 ? [] : findGaps(writes, screens)
for (const gap of gaps) console.log(gap)
console.log(`${count - failed} of ${count} tries hold`)
process.exit(failed === 0 && gaps.length === 0 ? 0 : 1)
