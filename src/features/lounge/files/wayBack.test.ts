import type { LoungeListQuery } from '@/core/api/lounge'
import { wayBack } from './wayBack'

const own: LoungeListQuery = { mode: 'private', folder_id: 'album' }
const shared: LoungeListQuery = { mode: 'private_share', folder_id: 'album' }

test.each<[string, Parameters<typeof wayBack>[1], string]>([
  ['a link that somebody has sent', { mode: 'shares', folderId: 'album' }, '/my-lounge'],
  ['the public lounge', { mode: 'public', folderId: 'album', list: { ...own, mode: 'public' } }, '/my-lounge'],
  ['a folder', { mode: 'private', folderId: 'album', rootFid: 'photos', list: own }, '/my-lounge/album'],
  ['a file that never came', { mode: 'private', list: own }, '/my-lounge'],
  ['a shared album', { folderId: 'album', rootFid: 'shared', list: shared }, '/my-lounge/album?rootFid=shared'],
  [
    'a picture that was shared by itself',
    { folderId: 'closed', rootFid: 'shared', list: { ...shared, folder_id: '' } },
    '/my-lounge?rootFid=shared',
  ],
])('the way back from %s', (_, shown, address) => {
  expect(wayBack('/my-lounge', shown)).toBe(address)
})
