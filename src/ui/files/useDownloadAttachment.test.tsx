import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File } from 'expo-file-system'
import { Album, Asset } from 'expo-media-library'
import { LuStorageService } from '@/core/services/LuStorageService'
import { LuButton } from '@/ui/basics/LuButton'
import { toasts } from '@/ui/overlays/toasts'
import { renderApp } from '../../../test/render'
import { useDownloadAttachment } from './useDownloadAttachment'

jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: async () => ({ granted: true }),
  Album: { get: jest.fn(), create: jest.fn() },
  Asset: { create: jest.fn() },
}))

const own = 'http://localhost:8080/storage/1'
const foreign = 'https://files.test/1'
const request = { bexio_invoice_id: '7', url: '', blob: '7', disposition: 'attachment' } as const

// What is said stays until it has been read here.
const { show } = toasts
jest.spyOn(toasts, 'show').mockImplementation(toast => show(toast))

function Download({ name, extension }: { name: string; extension?: string }) {
  const { downloadAttachment } = useDownloadAttachment()
  return <LuButton onPress={() => downloadAttachment({ ...request, name }, extension)}>Download</LuButton>
}

/** Downloads a file of that name and content, and tells what was said and under which name it was kept. */
async function download(name: string, extension: string | undefined, address = own, content = 'content') {
  for (const { id } of toasts.list()) toasts.close(id)
  const fetched = jest.spyOn(File, 'downloadFileAsync').mockImplementation(async (_, file) => {
    void (file as File).write(content)
    return file as File
  })
  const preview = jest.spyOn(File.prototype, 'preview').mockResolvedValue()
  await renderApp(<Download name={name} extension={extension} />, {
    'POST /attachment/create_download': { json: { download_url: address } },
  })
  await fireEvent.press(screen.getAllByRole('button', { name: 'Download' }).at(-1)!)
  await waitFor(() => expect(toasts.list().map(({ msg }) => msg)).toEqual([expect.stringMatching(/File has|Failed/)]))
  const [, file, options] = fetched.mock.calls.at(-1)!
  return { said: toasts.list()[0]!.msg, file: file as File, headers: options?.headers, preview }
}

test('a document opens, and the session goes along to the school only', async () => {
  await LuStorageService.setItem('token', 'Bearer 1')
  const invoice = await download('../INV\n-7', undefined)
  expect(invoice.said).toBe('File has been saved to your device.')
  expect(invoice.file.uri).toMatch(/\/lmf\/\d{4}\.\.INV-7\.pdf$/)
  expect(invoice.headers).toEqual({ Authorization: 'Bearer 1' })
  await waitFor(() => expect(invoice.preview).toHaveBeenCalled())

  expect((await download('INV-8', 'pdf', foreign)).headers).toEqual({})
})

test('a picture goes into the album "Download", which the first one creates', async () => {
  const first = await download('Mia', 'png')
  await waitFor(() => expect(Album.create).toHaveBeenCalledWith('Download', [first.file.uri]))
  jest.mocked(Album.get).mockResolvedValue('album' as never)
  const second = await download('Noah', 'png')
  await waitFor(() => expect(Asset.create).toHaveBeenCalledWith(second.file.uri, 'album'))
  expect(Album.create).toHaveBeenCalledTimes(1)
})

test('an empty file is a failure and isn’t kept', async () => {
  const { said, file } = await download('INV-7', 'pdf', own, '')
  expect(said).toBe('Failed to download file. Try again later.')
  expect(file.exists).toBe(false)
})
