import type { LoungeFolder } from '@/core/api/lounge'
import { completePlace, type LoungePlace, sortRootFolders } from './loungePlace'

const folder = (ref_id: string, category = ref_id): LoungeFolder => ({
  _id: `1${ref_id}`,
  ref_id,
  name: ref_id,
  category,
})

test('the tabs have their order, and whatever else the school has comes last', () => {
  const roots = ['faq', 'letters', 'photos', 'menus', 'rooms'].map(name => folder(name))
  expect(sortRootFolders(roots).map(({ ref_id }) => ref_id)).toEqual(['photos', 'rooms', 'faq', 'letters', 'menus'])
})

const roots = [folder('photos'), folder('documents'), folder('rooms')]
const groups = [folder('acorn', 'rooms'), folder('elm', 'rooms')]
const way = (ids: string) => ids.split(' ').map(_id => ({ _id, name: _id }))

test.each<[string, LoungePlace, string, LoungePlace]>([
  ['the lounge', {}, '', { rootFid: 'photos', folderId: 'photos' }],
  ['a root that has gone', { rootFid: 'old' }, '', { rootFid: 'photos', folderId: 'photos' }],
  ['a tab', { rootFid: 'documents' }, '', { rootFid: 'documents', folderId: 'documents' }],
  ['a folder by its id', { folderId: 'june' }, 'photos june', { rootFid: 'photos', folderId: 'june' }],
  ['a folder of another’s', { folderId: 'june' }, 'june', { folderId: 'june' }],
  ['a folder whose way isn’t known yet', { folderId: 'june' }, '', { folderId: 'june' }],
  ['the rooms', { rootFid: 'rooms' }, '', { rootFid: 'rooms', groupFid: 'acorn', folderId: 'acorn' }],
  ['the rooms by their id', { folderId: 'rooms' }, 'rooms', { rootFid: 'rooms', groupFid: 'acorn', folderId: 'acorn' }],
  [
    'the rooms from within one',
    { rootFid: 'rooms', groupFid: 'elm' },
    '',
    { rootFid: 'rooms', groupFid: 'elm', folderId: 'elm' },
  ],
  [
    'a room that has gone',
    { rootFid: 'rooms', groupFid: 'ash' },
    '',
    { rootFid: 'rooms', groupFid: 'acorn', folderId: 'acorn' },
  ],
  [
    'what lies in a room, by its id',
    { folderId: 'june' },
    'rooms elm june',
    { rootFid: 'rooms', groupFid: 'elm', folderId: 'june' },
  ],
])('%s is opened as a whole place', (_, address, ancestors, place) => {
  expect(completePlace(address, { roots, groups, ancestors: ancestors ? way(ancestors) : undefined })).toEqual(place)
})

test('until the school has answered, the place stays as the address tells it', () => {
  expect(completePlace({ rootFid: 'rooms' }, {})).toEqual({ rootFid: 'rooms' })
  expect(completePlace({ rootFid: 'rooms' }, { roots })).toEqual({ rootFid: 'rooms' })
})
