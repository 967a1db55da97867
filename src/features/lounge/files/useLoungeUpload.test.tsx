import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import * as DocumentPicker from 'expo-document-picker'
import type { LoungeFolder } from '@/core/api/lounge'
import { putFile } from '@/core/services/localFile'
import { LuButton } from '@/ui/basics/LuButton'
import { toasts } from '@/ui/overlays/toasts'
import { renderApp } from '../../../../test/render'
import type { Answer } from '../../../../test/school'
import { useLoungeUpload } from './useLoungeUpload'

jest.mock('@/core/services/localFile', () => ({
  ...jest.requireActual('@/core/services/localFile'),
  putFile: jest.fn(),
}))

const photos: LoungeFolder = { _id: '1', ref_id: 'photos', name: 'Photos', category: 'photos' }

/** A button for each batch. */
function Uploads({ folder, batches }: { folder: LoungeFolder; batches: string[][] }) {
  const { handleUploadFiles } = useLoungeUpload()
  return batches.map(names => (
    <LuButton key={names[0]} onPress={() => handleUploadFiles(folder)}>
      Upload
    </LuButton>
  ))
}

/** Uploads batches of files of these names side by side, in a school that answers the record of each as told. */
async function upload(folder: LoungeFolder, batches: string[][], record: (blob: string) => Answer = () => ({})) {
  for (const { id } of toasts.list()) toasts.close(id)
  const picker = jest.spyOn(DocumentPicker, 'getDocumentAsync')
  for (const names of batches) {
    const assets = names.map(name => ({ uri: `blob:${name}`, name, mimeType: 'image/png', size: 7, lastModified: 0 }))
    picker.mockResolvedValueOnce({ canceled: false, assets })
  }
  // Nothing of these has reached the storage.
  jest
    .mocked(putFile)
    .mockReset()
    .mockImplementation(async (_, uri) => (uri.includes('lost') ? 503 : 201))
  let count = 0
  const { sent } = await renderApp(<Uploads folder={folder} batches={batches} />, {
    'GET /authenticated': { json: { authenticated: true } },
    'GET /users/current': { json: { user: { _id: 'noa', role: { name: 'teacher' }, profile: {} } } },
    'GET /permission_set/access_matrices': { json: { permission_set: { permissions: [] } } },
    'GET /assets/upload_api': () => ({ json: { upload_url: `https://storage.test/a/${++count}.png?sig=a/b` } }),
    'POST /assets': ({ body }) => record((body as Record<string, string>)['assets[blob_name]']!),
  })
  await waitFor(() => expect(sent).toHaveLength(3))
  for (const button of screen.getAllByRole('button')) await fireEvent.press(button)
  await waitFor(() => {
    expect(jest.mocked(putFile).mock.calls.length).toBeGreaterThanOrEqual(batches.length)
    expect(toasts.list().filter(({ variant }) => variant === 'loading')).toEqual([])
  })
  return {
    records: sent.filter(({ method }) => method === 'POST').map(({ body }) => body as Record<string, string>),
    said: toasts.list().map(({ msg }) => msg),
  }
}

test('two batches at once are kept apart, and each file is recorded with what its folder says', async () => {
  const room = { ...photos, ref_id: 'faq', category: 'faq', group: { _id: 'acorn' } }
  const { records, said } = await upload(room, [['a.png', 'b.png'], ['c.png']])
  expect(records.map(record => record['assets[blob_name]']).sort()).toEqual(['1.png', '2.png', '3.png'])
  expect(records[0]).toEqual({
    'assets[category]': 'faq',
    'assets[blob_name]': expect.anything(),
    'assets[folder_id]': 'faq',
    'assets[group_id]': 'acorn',
    'assets[user_id]': 'noa',
    'assets[public]': 'true',
  })
  expect(said).toEqual([])
})

test('a file that got lost is skipped, a refused one ends the upload, and both are named at the end', async () => {
  const record = (blob: string) =>
    blob === '3.png' ? { status: 403, json: { error: { message: 'The folder is closed.' } } } : {}
  const { records, said } = await upload(photos, [['lost.png', 'a.png', 'b.png', 'c.png']], record)
  expect(records.map(record => record['assets[blob_name]'])).toEqual(['2.png', '3.png'])
  expect(records[0]).not.toHaveProperty('assets[group_id]')
  expect(said).toEqual(['The folder is closed. Not uploaded: "lost.png", "b.png", "c.png".'])
})
