import * as DocumentPicker from 'expo-document-picker'
import { openStore } from '../../../test/school'
import { FilePickerUtils } from '../services/FilePickerUtils'
import { attachmentsApi } from './attachments'

// Forms and files here are those of a browser.
jest.mock('../services/localFile', () => jest.requireActual('../services/localFile.web'))

const { uploadFile, uploadFileToUrl } = attachmentsApi.endpoints

/** Picked files can be read; every other address gives `answer`. */
function answerWith(answer: () => Response) {
  const sent: Request[] = []
  globalThis.fetch = (async (input: string | Request, init?: RequestInit) => {
    if (typeof input === 'string' && /^(blob|file):/.test(input)) return new Response('content')
    sent.push(new Request(input, init))
    return answer()
  }) as typeof fetch
  return sent
}

test.each([
  [
    'a document',
    { uri: 'file:///1', name: 'Résumé été.pdf', mimeType: 'application/pdf' },
    'Resume ete.pdf',
    'application/pdf',
  ],
  [
    'a photo',
    { uri: 'file:///a/ABC-123.jpeg', fileName: 'IMG_1.HEIC', mimeType: 'image/jpeg' },
    'ABC-123.jpeg',
    'image/jpeg',
  ],
  [
    'a video in a browser',
    { uri: 'blob:http://a/1', fileName: 'Été.mov', type: 'video/quicktime' },
    'Ete.mov',
    'video/quicktime',
  ],
  ['a dropped file', new File(['content'], 'Été.txt', { type: 'text/plain' }), 'Été.txt', 'text/plain'],
])('%s becomes the one part of an upload form', async (_, item, name, type) => {
  answerWith(Response.error)
  const parts = [...(await FilePickerUtils.assetToFormData(item, 'avatar'))] as [string, File][]
  expect(parts.map(([field, file]) => [field, file.name, file.type])).toEqual([['avatar', name, type]])
  expect(await parts[0]?.[1].text()).toBe('content')
})

test('a file that the school finds too large is told so', async () => {
  const { store, notices } = openStore({})
  const sent = answerWith(() => Response.json({}, { status: 413 }))
  const form = await FilePickerUtils.assetToFormData({ uri: 'blob:http://a/1', name: 'a.png' }, 'file')
  await store.dispatch(uploadFile.initiate(form))
  expect(notices).toEqual(['error: ERROR_MAX_SIZE'])
  expect(sent[0]?.headers.get('Content-Type')).toMatch(/^multipart\/form-data; boundary=/)
})

test('a file goes to the storage with the storage’s own headers only', async () => {
  const { store, notices } = openStore({})
  const upload = (size?: number) =>
    store.dispatch(
      uploadFileToUrl.initiate({
        uploadUrl: 'https://storage.test/f1a2.png?sig=a%2Bb',
        body: { uri: 'blob:http://a/1', name: 'Été.png', type: 'image/png', size: size as number },
      }),
    )
  const sent = answerWith(() => new Response(null, { status: 201 }))
  expect(await upload(7)).toEqual({ data: null })
  const [request] = sent
  expect(`${request?.method} ${request?.url}`).toBe('PUT https://storage.test/f1a2.png?sig=a%2Bb&timeout=10800')
  expect(request?.credentials).toBe('omit')
  expect(await request?.text()).toBe('content')
  expect(Object.fromEntries(request?.headers ?? [])).toEqual({
    'x-ms-blob-type': 'BlockBlob',
    'x-ms-blob-content-type': 'image/png',
    'content-type': 'image/png',
    'x-ms-meta-name': 'Ete.png',
    'x-ms-meta-size': '7',
    'x-ms-meta-mime_type': 'image/png',
    'x-ms-version': '2019-12-12',
  })

  expect(await upload(undefined)).toEqual({ error: { status: 'FETCH_ERROR' } })
  expect(sent).toHaveLength(1)
  answerWith(() => new Response(null, { status: 403 }))
  expect(await upload(7)).toEqual({ error: { status: 403 } })
  expect(notices).toEqual([])
})

test('a cancelled pick and a broken picker call nobody', async () => {
  const onPick = jest.fn()
  const picker = jest.spyOn(DocumentPicker, 'getDocumentAsync')
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  picker.mockResolvedValueOnce({ canceled: true, assets: null })
  await FilePickerUtils.pickFiles(onPick)
  picker.mockRejectedValueOnce(new Error('broken'))
  await FilePickerUtils.pickFiles(onPick)
  expect(onPick).not.toHaveBeenCalled()
  expect(warn).toHaveBeenCalledTimes(1)
  warn.mockRestore()
})
