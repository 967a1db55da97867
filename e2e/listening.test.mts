import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Waits until the focus is on what has this role and begins with this name. */
const focusOn = (page: Page, role: 'heading' | 'link' | 'textbox', name: string) =>
  page.getByRole(role, { name }).and(page.locator(':focus')).waitFor()

test('whoever listens to the app or works by keyboard goes on at the head of the page to which a link has led', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.getByRole('link', { name: /Ida Brunner/ }).press('Enter')
  await focusOn(page, 'heading', 'Ida Brunner')
  await page.getByRole('link', { name: /Attendance/ }).press('Enter')
  await focusOn(page, 'heading', 'Ida Brunner, Attendance')

  const office = await openBrowser(desk)
  await signIn(office, 'teacher')
  await office.getByRole('link', { name: 'Attendance' }).press('Enter')
  // The focus stays on the rail, so the page has to say what it is.
  await office.locator('[aria-live]', { hasText: 'Attendance' }).waitFor({ state: 'attached' })
  await focusOn(office, 'link', 'Attendance')
  await office.getByRole('link', { name: /^Ida Brunner/ }).press('Enter')
  await focusOn(office, 'heading', 'Ida Brunner')
  await office.goBack()
  await focusOn(office, 'link', 'Ida Brunner')
})

test('each step of a registration is told', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form')
  await page.getByRole('link', { name: /Parental/ }).press('Enter')
  await focusOn(page, 'heading', 'Please specify whether')
  await page.getByRole('button', { name: 'Continue' }).press('Enter')
  await focusOn(page, 'heading', 'Please provide us your name')
})
