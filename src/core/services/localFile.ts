import { Directory, File, Paths, UploadType } from 'expo-file-system'
import { randomId } from '../utils/randomId'

/** What a form holds in place of a file's content. */
type FormPart = { uri: string; name: string; type: string }

/** A file on the device as a part of a form. */
export async function formPart(uri: string, name: string, type: string): Promise<Blob> {
  return { uri, name, type } satisfies FormPart as unknown as Blob
}

/** Sends a form with its file from where that lies: a film doesn't fit into the app's memory. */
export async function sendForm(request: Request, form: FormData): Promise<Response> {
  const parts = [...form.entries()] as unknown as [string, string | FormPart][]
  const texts = parts.filter(([, value]) => typeof value === 'string') as [string, string][]
  const [sent] = parts.filter(([, value]) => typeof value !== 'string') as [string, FormPart][]
  if (!sent) return fetch(request)
  const [fieldName, part] = sent
  const { file, remove } = await named(part)
  try {
    const { body, status, headers } = await file.upload(request.url, {
      uploadType: UploadType.MULTIPART,
      fieldName,
      mimeType: part.type || undefined,
      parameters: Object.fromEntries(texts),
      headers: Object.fromEntries(request.headers),
      signal: request.signal,
      // In the background a phone would send a film that is too large again and again.
      sessionType: 'foreground',
    })
    return new Response(body, { status, headers })
  } finally {
    remove()
  }
}

/** The file under the name of its part, as it is sent by the name that it has on the device. */
async function named({ uri, name }: FormPart) {
  const file = new File(uri)
  // As `fetch` writes it: the headers of a form take few letters.
  const sentName = encodeURIComponent(name)
  if (uri.startsWith('file:') && file.name === sentName) return { file, remove() {} }
  const folder = new Directory(Paths.cache, 'sent', randomId())
  folder.create({ intermediates: true })
  const copy = new File(folder, sentName)
  await file.copy(copy)
  return { file: copy, remove: () => folder.delete() }
}

/** Puts a file's content to an address outside the school; answers with the HTTP status. */
export async function putFile(address: string, uri: string, headers: Record<string, string>): Promise<number> {
  // Sent from where it lies: a video doesn't fit into the app's memory.
  const { status } = await new File(uri).upload(address, { httpMethod: 'PUT', headers })
  return status
}
