import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { openBrowser, openSchool, phone, signIn, site } from './school.mts'

const pages: Record<string, Page> = {}

openSchool(async () => {
  for (const name of ['parent', 'pickup', 'teacher', 'superadmin']) {
    pages[name] = await openBrowser()
    await signIn(pages[name], name)
    await pages[name].getByRole('heading', { level: 1 }).waitFor()
  }
  pages.nobody = await openBrowser()
})

const photos = loungeId('Photos')
const ownChildren = `/my-profile/${idOf('parent@oakvane.test')}/children`
const answers: [who: string, address: string, heading: string, end?: string][] = [
  ['superadmin', '/groups/new', 'Adding Groups'],
  ['superadmin', '/uam/teachers', 'Teachers'],
  ['superadmin', `/uam/anything/${idOf('teacher@oakvane.test')}`, 'Noa Steiner'],
  ['superadmin', '/uam/anything/5', 'This isn’t here any more'],
  ['teacher', '/uam', 'You are not authorized'],
  ['teacher', `/uam/teachers/${idOf('teacher@oakvane.test')}`, 'Noa Steiner'],
  ['teacher', `/uam/teachers/${idOf('ana.ferreira@oakvane.test')}`, 'You are not authorized'],
  ['teacher', '/groups', 'Groups'],
  ['teacher', '/groups/5', 'You are not authorized'],
  ['superadmin', '/lounge/7', 'Lounge'],
  ['superadmin', '/leads/form/parents', 'Registration Form', '/leads/form'],
  ['superadmin', '/leads/form/parents/add', 'Please provide us your name'],
  ['superadmin', '/my-child', 'You are not authorized'],
  ['pickup', '/my-calendar/participate', 'You are not authorized'],
  ['parent', '/my-child/42/general', 'This isn’t here any more'],
  ['parent', '/lounge/7', 'Lounge', '/my-lounge?folderId=7'],
  ['parent', '/assets', 'Lounge', `/my-lounge?folderId=${photos}&rootFid=${photos}`],
  ['parent', '/billing', 'My Bills', '/my-bills'],
  ['parent', '/calendar', 'My Calendar', '/my-calendar'],
  ['parent', '/attendance/qr', 'You are not authorized'],
  ['parent', '/get-web', 'My Child', '/my-child'],
  ['parent', '/sign-in', 'My Child', '/my-child'],
  ['nobody', '/lounge', 'Lounge'],
  ['nobody', '/lounge/7?mode=shares', 'You are not signed in.'],
  ['nobody', '/onboarding/form/parents', 'Registration Form', '/onboarding/form'],
  ['nobody', '/onboarding/form/review/payment', 'Registration Form', '/onboarding/form'],
  ['parent', `${ownChildren}/add/health`, 'Add Children', ownChildren],
  ['teacher', '/leads/form', 'You are not authorized'],
  ['nobody', '/assets/5', 'You are not signed in.'],
  ['nobody', '/get-app', 'Sign in to your account', '/sign-in'],
  ['nobody', '/no/such/path', 'You must not be here!'],
]

for (const [who, address, heading, end = address] of answers) {
  test(`${address} shows ${who} "${heading}"`, async () => {
    const page = pages[who]!
    await page.goto(address)
    await page.getByRole('heading', { name: heading, exact: true }).waitFor()
    await page.waitForURL(site + end)
  })
}

test('staff on a phone come back to the page about the website until they return home', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'teacher')
  await page.waitForURL('**/get-web')
  await page.goto('/groups')
  await page.waitForURL('**/get-web')
  await page.getByRole('button', { name: 'Return home' }).click()
  await page.waitForURL('**/sign-in')
})
