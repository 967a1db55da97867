import assert from 'node:assert/strict'
import { test } from 'node:test'
import { openBrowser, openSchool, phone } from './school.mts'

openSchool()

test('the first visit costs at most 480 KB until the sign-in page stands', async t => {
  const page = await openBrowser(phone)
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  let bytes = 0
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength
  })
  await page.goto('/', { waitUntil: 'networkidle' })
  await page.getByRole('button', { name: 'Sign In', exact: true }).waitFor()
  t.diagnostic(`${Math.round(bytes / 1000)} KB on the wire`)
  assert.ok(bytes > 100_000, 'the count works')
  assert.ok(bytes <= 480_000, `${bytes} bytes`)
})
