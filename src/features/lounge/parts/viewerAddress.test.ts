import type { LoungeListQuery } from '@/core/api/lounge'
import { readAssetsQuery, viewerAddress } from './viewerAddress'

test('a picture’s address names the list in which it was found; what can’t be read counts as none', () => {
  const list: LoungeListQuery = { mode: 'private', folder_id: 'june', query: 'a&b', filter: { created: null } }
  const { pathname, searchParams } = new URL(viewerAddress('7', list, { mode: 'private' }), 'http://app')
  expect([pathname, [...searchParams.keys()]]).toEqual(['/assets/7', ['mode', 'assetsQueryPayload']])
  expect(readAssetsQuery(searchParams.get('assetsQueryPayload')!)).toEqual(list)
  for (const damaged of [undefined, '', '{', 'null', '{"mode":"toString","folder_id":""}', '{"mode":"private"}'])
    expect(readAssetsQuery(damaged)).toBeUndefined()
})
