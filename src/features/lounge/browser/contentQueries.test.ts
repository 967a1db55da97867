import type { LoungeFolder } from '@/core/api/lounge'
import { contentQueries } from './contentQueries'

const root = (category: string): LoungeFolder => ({ _id: '1', ref_id: category, name: category, category })
const shared = root('shared_with_me')

test.each([
  ['a folder', { mode: 'private', folderId: 'june', root: root('photos') }, 'private june true true'],
  [
    'what others have shared',
    { mode: 'private', folderId: 'shared_with_me', root: shared },
    'private_share  none false',
  ],
  ['a folder of it', { mode: 'private', folderId: 'june', root: shared }, 'private_share june true true'],
  ['the public lounge', { mode: 'public' }, 'public  true true'],
  ['a link', { mode: 'shares', folderId: 'june', providerId: 'noa' }, 'shares june true true noa'],
  ['a damaged link', { mode: 'shares', folderId: 'june' }, 'shares june true true '],
] as const)('%s is listed through its own door', (_, open, expected) => {
  const { folders, images } = contentQueries(open, { query: 'cake', created: '7' })
  const told = [folders.mode, folders.folder_id, folders.filter?.shared_parent ?? 'none', images.filter?.shared_parent]
  expect([...told, ...('provider_id' in images ? [images.provider_id] : [])].join(' ')).toBe(expected)
  expect(images).toMatchObject({ query: 'cake', filter: { created: '7', mime_type: 'image' } })
})
