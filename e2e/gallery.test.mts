import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { AxeResults } from 'axe-core'
import { desk, openBrowser, openSchool, phone } from './school.mts'

openSchool()

for (const [device, window] of Object.entries({ phone, desk })) {
  test(`everything in the gallery can be read and used by everybody, with a ${device}`, async () => {
    const page = await openBrowser(window)
    const failures: string[] = []
    page.on('pageerror', error => failures.push(String(error)))
    await page.goto('/gallery')
    const sections = page.getByRole('navigation', { name: 'Sections' }).getByRole('link')
    await sections.first().waitFor()
    const names = await sections.allInnerTexts()
    assert.ok(names.length > 10)

    await page.evaluate(await readFile('node_modules/axe-core/axe.min.js', 'utf8'))
    for (const name of names) {
      await sections.filter({ hasText: name }).click()
      await page.getByRole('heading', { level: 1, name }).waitFor()
      await page.getByRole('heading', { level: 2 }).first().waitFor()
      const { violations }: AxeResults = await page.evaluate('axe.run(document, { resultTypes: ["violations"] })')
      for (const { id, impact, nodes } of violations) {
        if (impact === 'serious' || impact === 'critical') failures.push(`${name}: ${id} at ${nodes[0]?.html}`)
      }
    }
    assert.deepEqual(failures, [])
  })
}
