import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Pages below the one in front stay in the document. */
const way = (page: Page, name: string) =>
  page.getByRole('link', { name, exact: true }).filter({ visible: true }).first()
const paper = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()
const picture = (page: Page, name: string) => page.getByRole('img', { name })

test('a parent goes from the photos into a room and an album, looks at a picture, and finds the way back', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await page.getByRole('link', { name: 'Lounge' }).click()
  await way(page, 'Forest day.jpg').waitFor()
  const lists = asked.filter(url => /v1\/(folders|assets)\b/.test(url))
  assert.equal(lists.length, new Set(lists).size, 'nothing is asked for twice')

  await way(page, 'Rooms').click()
  await way(page, 'Baking bread').click()
  await way(page, 'Puddles.jpg').click()
  await picture(page, 'Puddles.jpg').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await way(page, 'Puddles.jpg').waitFor()

  await page.goBack()
  await paper(page, 'This week in Acorn.pdf').waitFor()
  await page.goBack()
  await way(page, 'Forest day.jpg').waitFor()
  await page.goBack()
  await page.waitForURL('**/my-child')
})

test('without an account, people find what is open to everybody, and nothing else', async () => {
  const page = await openBrowser(phone)
  await page.goto('/lounge?from=onboarding')
  await way(page, 'For everybody').click()
  const saved = page.waitForEvent('download')
  await paper(page, 'School handbook.pdf').click()
  assert.equal((await saved).suggestedFilename(), 'School handbook.pdf')
  await way(page, 'Our house').click()
  await way(page, 'Puddles.jpg').click()
  await picture(page, 'Puddles.jpg').waitFor()

  await page.goto(`/assets/${loungeId('Photos', 'Puddles.jpg')}`)
  await page.getByRole('heading', { name: 'You are not signed in.' }).waitFor()
  await page.goto(`/lounge/${loungeId('Photos')}?from=onboarding`)
  await page.getByRole('heading', { name: 'You are not signed in.' }).waitFor()
  await page.getByRole('button', { name: 'Back', exact: true }).click()
  await page.waitForURL('**/onboarding')
})

test('a link opens one picture to everybody, and a folder to those who have an account', async () => {
  const link = `providerId=${idOf('parent2@oakvane.test')}&mode=shares`
  const folder = `/lounge/${loungeId('Rooms', 'Cedar', 'Puppet show')}?rootFid=${loungeId('Rooms')}&${link}`
  const nobody = await openBrowser()
  await nobody.goto(`/assets/${loungeId('Rooms', 'Cedar', 'Puppet show', 'Puddles.jpg')}?${link}`)
  await picture(nobody, 'Puddles.jpg').waitFor()
  await nobody.goto(folder)
  await nobody.getByText('Please sign in to view this page.').waitFor()

  for (const [name, size] of [
    ['pickup', phone],
    ['teacher', desk],
  ] as const) {
    const page = await openBrowser(size)
    await page.goto(folder)
    await page.getByRole('button', { name: 'Sign In' }).click()
    await page.getByRole('textbox', { name: 'Email' }).fill(`${name}@oakvane.test`)
    await page.getByRole('textbox', { name: 'Password' }).fill('Oakvane!2026')
    await page.getByRole('button', { name: 'Sign In', exact: true }).click()
    await way(page, 'Behind the stage').click()
    // The album around it has pictures of the same names.
    await page.waitForURL(url => url.pathname.endsWith(loungeId('Rooms', 'Cedar', 'Puppet show', 'Behind the stage')))
    await way(page, 'On our way.jpg').click()
    await picture(page, 'On our way.jpg').waitFor()
    await page.getByRole('button', { name: 'Close' }).click()
    await way(page, 'Back to Lounge').click()
    await way(page, 'Newsletters').waitFor()
  }
})
