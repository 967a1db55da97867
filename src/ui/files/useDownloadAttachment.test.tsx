import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File } from 'expo-file-system'
import { Asset, requestPermissionsAsync } from 'expo-media-library'
import { LuStorageService } from '@/core/services/LuStorageService'
import { LuButton } from '@/ui/basics/LuButton'
import { toasts } from '@/ui/overlays/toasts'
import { renderApp } from '../../../test/render'
import { useDownloadAttachment } from './useDownloadAttachment'

jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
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
  jest.clearAllMocks()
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
  await waitFor(() =>
    expect(toasts.list().map(({ msg }) => msg)).toEqual([expect.stringMatching(/File has|Failed|may not/)]),
  )
  const [, file, options] = fetched.mock.calls.at(-1) ?? []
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

test('a picture is saved once it is among the photos, to which the app may only add', async () => {
  const { said, file, preview } = await download('Mia', 'JPG')
  expect(said).toBe('File has been saved to your device.')
  expect(requestPermissionsAsync).toHaveBeenCalledWith(true)
  expect(Asset.create).toHaveBeenCalledWith(file.uri)
  expect(preview).not.toHaveBeenCalled()

  jest.mocked(Asset.create).mockRejectedValueOnce(new Error('The disk is full'))
  expect((await download('Mia', 'png')).said).toBe('Failed to download file. Try again later.')

  jest.mocked(requestPermissionsAsync).mockResolvedValueOnce({ granted: false } as never)
  const refused = await download('Mia', 'png')
  expect(refused.said).toMatch('This app may not add to your photos.')
  expect(refused.file).toBeUndefined()
})

test('an empty file is a failure and isn’t kept', async () => {
  const { said, file } = await download('INV-7', 'pdf', own, '')
  expect(said).toBe('Failed to download file. Try again later.')
  expect(file.exists).toBe(false)
})
