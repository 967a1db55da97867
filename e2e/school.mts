import { type ChildProcess, execFileSync, spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'
import { after, before } from 'node:test'
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'

const password = 'Oakvane!2026'

let school: ChildProcess | undefined
let browser: Browser | undefined
/** Where the school of this test file answers. */
export let site = ''

/**
 * Starts a school and a browser for the tests of one file, and then whatever they share. With SITE set the tests play
 * against what runs there, such as `npm run dev`.
 */
export function openSchool(prepare?: () => Promise<void>) {
  before(async () => {
    site = process.env.SITE ?? (await startSchool())
    browser = await chromium.launch({ executablePath: findChromium() })
    await prepare?.()
  })
  after(async () => {
    await browser?.close()
    school?.kill()
  })
}

async function startSchool() {
  const port = await freePort()
  school = spawn(process.execPath, ['sandbox/index.mts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  await once(school.stdout!, 'data')
  return `http://localhost:${port}`
}

async function freePort() {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as { port: number }
  server.close()
  await once(server, 'close')
  return port
}

function findChromium() {
  return process.env.CHROMIUM ?? execFileSync('node', ['tools/chromium.mjs'], { encoding: 'utf8' }).trim()
}

export const phone = { viewport: { width: 390, height: 844 } }
export const desk = { viewport: { width: 1440, height: 900 } }

/** A person's own browser, with nothing stored. */
export async function openBrowser(options: BrowserContextOptions = desk) {
  const context = await browser!.newContext({ baseURL: site, ...options })
  const page = await context.newPage()
  page.setDefaultTimeout(10_000)
  return page
}

export async function signIn(page: Page, name: string) {
  await page.goto('/sign-in')
  await fillSignIn(page, `${name}@oakvane.test`)
}

export async function fillSignIn(page: Page, email: string, secret = password) {
  await page.getByRole('textbox', { name: 'Email' }).fill(email)
  await page.getByRole('textbox', { name: 'Password' }).fill(secret)
  await page.getByRole('button', { name: 'Sign In', exact: true }).click()
}
