import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { desk, openBrowser, openSchool, signIn, site } from './school.mts'

openSchool()

type Upload = { name: string; mimeType: string; buffer: Buffer }
const text = (name: string, size = 10): Upload => ({ name, mimeType: 'text/plain', buffer: Buffer.alloc(size, 'a') })
let photo: Upload

async function openFiles() {
  const page = await openBrowser({ ...desk, acceptDownloads: true })
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  await page.goto('/gallery?section=files')
  await page.getByRole('heading', { name: 'Files', exact: true }).waitFor()
  photo ??= await draw(page)
  return page
}

/** A photo of three to two with a see-through corner, as PNG. */
async function draw(page: Page): Promise<Upload> {
  const data = await page.evaluate(() => {
    const canvas = document.createElement('canvas')
    canvas.width = 1200
    canvas.height = 800
    const context = canvas.getContext('2d')!
    context.fillStyle = 'teal'
    context.fillRect(100, 0, 1100, 800)
    return canvas.toDataURL('image/png')
  })
  return { name: 'Été.png', mimeType: 'image/png', buffer: Buffer.from(data.split(',')[1]!, 'base64') }
}

async function choose(page: Page, button: string, files: Upload[]) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: button, exact: true }).click()
  await (await chooser).setFiles(files)
}

async function drop(page: Page, onto: string, files: Upload[]) {
  const sent = files.map(({ buffer, ...file }) => ({ ...file, data: buffer.toString('base64') }))
  const dataTransfer = await page.evaluateHandle(files => {
    const dropped = new DataTransfer()
    for (const { name, mimeType, data } of files) {
      const bytes = Uint8Array.from(atob(data), letter => letter.charCodeAt(0))
      dropped.items.add(new File([bytes], name, { type: mimeType }))
    }
    return dropped
  }, sent)
  const area = page.getByRole('group', { name: onto }).getByRole('button', { name: 'Choose file' }).first()
  for (const event of ['dragover', 'drop']) await area.dispatchEvent(event, { dataTransfer })
}

/** What the school has stored of the next upload. */
async function nextUpload(page: Page) {
  const { upload } = await (await page.waitForResponse('**/attachment/upload')).json()
  const answer = await fetch(upload.url)
  const bytes = Buffer.from(await answer.arrayBuffer())
  return { name: upload.file_name, type: answer.headers.get('content-type'), isJpeg: bytes.readUInt16BE() === 0xffd8 }
}

test('a picture goes up as JPEG where pictures are asked for, and everything else unchanged', async () => {
  const page = await openFiles()
  let upload = nextUpload(page)
  await choose(page, 'Upload a picture', [photo])
  assert.deepEqual(await upload, { name: 'Ete.png', type: 'image/jpeg', isJpeg: true })

  await page.getByRole('button', { name: 'Choose what to upload' }).click()
  upload = nextUpload(page)
  await choose(page, 'Photos and Videos', [photo])
  assert.deepEqual(await upload, { name: 'Ete.png', type: 'image/jpeg', isJpeg: true })

  await page.getByRole('button', { name: 'Choose what to upload' }).click()
  upload = nextUpload(page)
  await choose(page, 'Photos and Videos', [{ ...text('Sommerfest.mp4'), mimeType: 'video/mp4' }])
  assert.deepEqual(await upload, { name: 'Sommerfest.mp4', type: 'video/mp4', isJpeg: false })

  await page.getByRole('button', { name: 'Choose what to upload' }).click()
  upload = nextUpload(page)
  await choose(page, 'Browse', [photo])
  assert.deepEqual(await upload, { name: 'Ete.png', type: 'image/png', isJpeg: false })
  await page.getByText('Uploading').waitFor({ state: 'detached' })
})

test('a file that is too large is told and left out, the others are kept in their order', async () => {
  const page = await openFiles()
  await choose(page, 'Upload files', [text('first.txt'), text('large.txt', 5 * 1024 * 1024 + 1), text('third.txt')])
  await page.getByRole('alert').getByText('File size is larger than 5MB').waitFor()
  await page.getByText('Stored: first.txt, third.txt').waitFor()
})

test('what is no picture doesn’t pass for one, and what was there before stays', async () => {
  const page = await openFiles()
  await choose(page, 'Upload files', [text('first.txt')])
  await page.getByText('Stored: first.txt').waitFor()
  await choose(page, 'Upload a picture', [text('notes.txt')])
  await page.getByRole('alert').getByText('Failed to update').waitFor()
  await page.getByText('Uploading').waitFor({ state: 'detached' })
  assert.equal(await page.getByText('Stored: first.txt').count(), 1)
})

test('a form keeps the files that are dropped on it, until they are removed', async () => {
  const page = await openFiles()
  const field = page.getByRole('group', { name: 'AttachmentField' })
  const rows = field.getByRole('button', { name: 'Remove Attachment' })
  // Those of the other form.
  await rows.nth(1).waitFor()
  await drop(page, 'AttachmentField', [text('large.txt', 5 * 1024 * 1024 + 1)])
  await page.getByRole('alert').getByText('File size is larger than 5MB').waitFor()
  await page.getByText('Uploading').waitFor({ state: 'detached' })
  assert.equal(await rows.count(), 2, 'a refused file adds nothing')

  await drop(page, 'AttachmentField', [text('a.txt'), text('b.txt')])
  await rows.nth(3).waitFor()
  await rows.first().click()
  await rows.nth(3).waitFor({ state: 'detached' })
  assert.equal(await rows.first().getAttribute('aria-label'), 'Remove Attachment 1')
})

test('a banner is cropped by mouse and keyboard, and stays when the dialog is dismissed or another is refused', async () => {
  const page = await openFiles()
  const group = page.getByRole('group', { name: 'BannerField' })
  const frame = page.getByRole('application')
  await drop(page, 'BannerField', [photo])
  await frame.waitFor()
  await page.keyboard.press('Escape')
  await frame.waitFor({ state: 'detached' })
  await group.getByRole('button', { name: 'Choose file' }).waitFor()

  await drop(page, 'BannerField', [photo])
  await frame.focus()
  for (const key of ['-', 'ArrowLeft', 'ArrowDown']) await page.keyboard.press(key)
  const { x, y, width: framed, height: tall } = (await frame.boundingBox())!
  await page.mouse.move(x + framed, y + tall)
  await page.mouse.down()
  await page.mouse.move(x + framed / 2, y + tall)
  await page.mouse.up()
  const upload = nextUpload(page)
  await page.getByRole('button', { name: 'Crop', exact: true }).press('Enter')
  const { name, isJpeg } = await upload
  assert.match(name, /^cropped-\d{13}\.jpg$/)
  assert.ok(isJpeg)
  const banner = group.locator('img')
  await banner.waitFor()
  const [width, height] = await banner.evaluate(async (image: HTMLImageElement) => {
    await image.decode()
    return [image.naturalWidth, image.naturalHeight] as const
  })
  assert.ok(width > 500 && width < 600, `half of nearly the whole width, not ${width}`)
  assert.ok(width / height >= 3.29 && width / height <= 3.41, `${width} × ${height}`)

  const address = await banner.getAttribute('src')
  await page.route('**/attachment/upload', route => route.fulfill({ status: 413 }))
  const chooser = page.waitForEvent('filechooser')
  await group.getByRole('button', { name: 'Change the picture' }).click()
  await (await chooser).setFiles([photo])
  await page.getByRole('button', { name: 'Crop', exact: true }).click()
  await page.getByRole('alert').getByText('File size is larger than 5MB').waitFor()
  assert.equal(await banner.getAttribute('src'), address)
  await group.getByRole('button', { name: 'Remove the picture' }).click()
  await group.getByRole('button', { name: 'Choose file' }).waitFor()
})

test('files are added to a list that can be shortened meanwhile', async () => {
  const page = await openFiles()
  const list = page.getByRole('group', { name: 'AttachmentList' })
  let send = () => {}
  const waits = new Promise<void>(resolve => {
    send = resolve
  })
  await page.route('**/attachment/upload', route => waits.then(() => route.continue()))
  await choose(page, 'Add attachments', [text('a.txt'), text('b.txt')])
  await list.getByRole('button', { name: /Remove.*Menu of the week/ }).click()
  send()
  await list.getByText('b.txt').waitFor()
  await list.getByText('a.txt').waitFor()
  await list.getByText('Packing list for the forest camp.pdf').waitFor()
  assert.equal(await list.getByText('Menu of the week.pdf').count(), 0)
})

test('an invoice is saved or shown; a broken download is told and saves nothing', async () => {
  const page = await openFiles()
  const downloads: string[] = []
  page.on('download', download => downloads.push(download.suggestedFilename()))
  for (const broken of ['Download a damaged file', 'Download an empty file']) {
    await page.getByRole('button', { name: broken }).click()
    const told = page.getByRole('alert').getByText('Failed to download file. Try again later.')
    await told.waitFor()
    await told.waitFor({ state: 'detached' })
  }
  assert.deepEqual(downloads, [])

  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Download the invoice' }).click()
  await page.getByText('File has been saved to your device.').waitFor()
  assert.match((await saved).suggestedFilename(), /^\d{4}INV-7\.pdf$/)
  assert.match(await readFile(await (await saved).path(), 'latin1'), /^%PDF.*INV-7/s)

  const told = page.getByText('File has been saved to your device.')
  await told.waitFor({ state: 'detached' })

  // A browser without a viewer for documents saves this one, too, and closes the tab again.
  const shown = new Promise<string>(show => {
    page.once('download', download => show(download.url()))
    page.once('popup', tab => tab.on('framenavigated', frame => frame.url().startsWith('blob:') && show(frame.url())))
  })
  await page.getByRole('button', { name: 'View the invoice' }).click()
  assert.match(await shown, /^blob:/)
  assert.equal(await told.count(), 0)
})

test('the storage runs nothing that people upload, and takes only what the school asked for', async () => {
  const page = await openFiles()
  const uploaded = nextUpload(page)
  await choose(page, 'Upload files', [
    { name: 'page.html', mimeType: 'text/html', buffer: Buffer.from('<script>alert(1)</script>') },
  ])
  assert.equal((await uploaded).type, 'application/octet-stream')

  const token = await page.evaluate(() => localStorage.getItem('token')!)
  const session = { 'X-TENANT-ID': 'oakvane', Authorization: token }
  const { upload_url } = await (await fetch(`${site}/api/v1/assets/upload_api`, { headers: session })).json()
  const headers = {
    'x-ms-blob-type': 'BlockBlob',
    'x-ms-blob-content-type': 'text/plain',
    'Content-Type': 'text/plain',
    'x-ms-meta-name': 'a.txt',
    'x-ms-meta-size': '7',
    'x-ms-meta-mime_type': 'text/plain',
    'x-ms-version': '2019-12-12',
  }
  const put = async (address: string, headers: Record<string, string>) =>
    (await fetch(address, { method: 'PUT', headers, body: 'content' })).status
  assert.equal(await put(upload_url, { ...headers, ...session }), 400, 'the session has no business there')
  assert.equal(await put(upload_url, { ...headers, 'x-ms-meta-size': '8' }), 400)
  assert.equal(await put(upload_url, headers), 201)
  assert.equal(await put(upload_url, headers), 403, 'an address serves once')
})
