import { randomUUID } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname } from 'node:path'
import type { Attachment } from '../src/core/api/attachments.ts'
import { printInvoice } from './bills.mts'
import { Refusal, readBytes } from './rest.mts'
import { school } from './school.mts'
import { settings } from './settings.mts'

/** What a browser shows and never runs; everything else that people upload is only handed out to be saved. */
const harmless = /^(image\/(png|jpeg|gif|webp|avif|bmp|heic)|video\/\w+|application\/pdf)$/

/** Where a browser finds a stored file, to show it. */
export const addressOf = (blob: string) => `${settings.site}/storage/${encodeURIComponent(blob)}`

export function storeFile(file: File): Attachment {
  const name = readName(file.name)
  const blob = randomUUID() + extname(name)
  school.files.set(blob, { name, type: file.type, content: file })
  return { url: addressOf(blob), blob, file_name: name }
}

/** Phones write a name as it stands in an address, browsers as it is: "50 % off.pdf" can only be that. */
function readName(name: string) {
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

const findFile = (blob: string) => school.files.get(blob) ?? printInvoice(blob)

/** Where a stored file can be fetched, to be saved unless it is to be shown. */
export function downloadAddress(blob: unknown, disposition = 'attachment') {
  if (!findFile(String(blob))) throw new Refusal(404, 'There is no such file.')
  return `${addressOf(String(blob))}?disposition=${disposition}`
}

/** The names under which files may still be put into the storage, by the ticket of their address. */
const expected = new Map<string, string>()

export function uploadAddress() {
  const [blob, ticket] = [randomUUID(), randomUUID()]
  expected.set(ticket, blob)
  return `${addressOf(blob)}?ticket=${ticket}`
}

/** The storage beside the school: it knows no sessions and hands a file to whoever knows its name. */
export async function answerStorage(request: IncomingMessage, response: ServerResponse, url: URL) {
  const blob = decodeURIComponent(url.pathname.replace('/storage/', ''))
  if (request.method === 'PUT') {
    const ticket = url.searchParams.get('ticket') ?? ''
    if (expected.get(ticket) !== blob) throw new Refusal(403, 'Nobody asked for this file.')
    school.files.set(blob, await readUpload(request))
    expected.delete(ticket)
    return response.writeHead(201).end()
  }

  const file = findFile(blob)
  if (!file) throw new Refusal(404, 'There is no such file.')
  if (!file.content) throw new Refusal(500, 'The file is damaged.')
  const isShown = harmless.test(file.type) && url.searchParams.get('disposition') !== 'attachment'
  response.writeHead(200, {
    'content-type': harmless.test(file.type) ? file.type : 'application/octet-stream',
    'content-disposition': `${isShown ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(file.name)}`,
    'x-content-type-options': 'nosniff',
    'cache-control': 'no-cache',
  })
  response.end(await file.content.bytes())
}

async function readUpload(request: IncomingMessage) {
  const { headers } = request
  for (const name of ['authorization', 'cookie', 'x-tenant-id'])
    if (headers[name]) throw new Refusal(400, `The storage must not learn "${name}".`)

  const content = await readBytes(request)
  const type = headers['content-type'] ?? ''
  const name = headers['x-ms-meta-name']
  const fixed = {
    'x-ms-blob-type': 'BlockBlob',
    'x-ms-blob-content-type': type,
    'x-ms-meta-size': String(content.length),
    'x-ms-meta-mime_type': type,
    'x-ms-version': '2019-12-12',
  }
  for (const [name, value] of Object.entries(fixed))
    if (headers[name] !== value) throw new Refusal(400, `"${name}" should be "${value}".`)
  if (!name) throw new Refusal(400, 'The file has no name.')
  return { name: String(name), type, content: new Blob([content]) }
}
