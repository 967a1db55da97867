import assert from 'node:assert/strict'
import { before, describe, test } from 'node:test'
import type { Page } from 'playwright-core'
import { openSchool, openSection, phone } from './school.mts'

openSchool()

describe('notes and drawings', () => {
  let page: Page
  before(async () => {
    page = await openSection('notes', phone)
  })

  test('a shortened name is read out whole, and a tooltip shows it', async () => {
    const short = page.getByText('Anna-Lena...mgartner')
    assert.match(await short.locator('..').ariaSnapshot(), /^- text: Anna-Lena Baumgartner$/)
    await short.hover()
    await page.getByRole('tooltip', { name: 'Anna-Lena Baumgartner' }).waitFor()
  })

  test('formatted text comes as lists, and only its web pages open beside the app', async () => {
    const request = page.getByRole('group', { name: 'UITruncateText' })
    await request.getByRole('listitem').getByText('a picture book about the forest').waitFor()
    const target = (name: string) => request.getByRole('link', { name }).getAttribute('target')
    assert.equal(await target('our reading page'), '_blank')
    assert.equal(await target('044 555 01 99'), null)
  })

  test('the pictures in the corners of a card let presses through', async () => {
    await page.goto('/gallery?section=drawings')
    const edit = page.getByRole('button', { name: 'Edit' })
    await page.locator('img').last().waitFor()
    const { width, height } = (await edit.boundingBox())!
    await edit.click({ position: { x: width - 4, y: height / 2 } })
    await page.getByRole('button', { name: 'Edited 1 times' }).waitFor()
  })
})
