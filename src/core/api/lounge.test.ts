import { openStore, type Sent } from '../../../test/school'
import { type LoungeListQuery, loungeApi } from './lounge'

const { assets, createAsset, deleteAsset } = loungeApi.endpoints
const photos: LoungeListQuery = { mode: 'private', folder_id: 'photos', filter: { mime_type: 'image' } }
const read = ({ query }: Sent) => Object.fromEntries(new URLSearchParams(query))

test('a list grows page by page, and after a write all of it is read again', async () => {
  let files = ['e', 'd', 'c', 'b', 'a']
  const { store, sent } = openStore({
    'DELETE /assets/d': () => {
      files = files.filter(id => id !== 'd')
      return {}
    },
    'GET /assets': request => {
      const page = Number(read(request).page)
      const shown = files.slice((page - 1) * 2, page * 2).map(ref_id => ({ ref_id }))
      return { json: { assets: shown, meta: { next: page * 2 < files.length ? page + 1 : null } } }
    },
  })
  const list = store.dispatch(assets.initiate(photos))
  await list
  await store.dispatch(assets.initiate(photos, { direction: 'forward' }))
  const shown = () =>
    assets
      .select(photos)(store.getState())
      .data?.pages.map(page => page.assets.map(({ ref_id }) => ref_id).join(''))
  expect(shown()).toEqual(['ed', 'cb'])

  await store.dispatch(deleteAsset.initiate({ assetId: 'd' }))
  await Promise.all(store.dispatch(loungeApi.util.getRunningQueriesThunk()))
  expect(shown()).toEqual(['ec', 'ba'])
  expect(read(sent[0]!)).toEqual({
    folder_id: 'photos',
    query: '',
    page: '1',
    per_page: '24',
    sort_by: '{"created_at":"desc"}',
    filter: '{"created":null,"stage":null,"mime_type":"image"}',
  })
})

test('a file whose record was never confirmed is looked for by its name in the storage', async () => {
  const { store } = openStore({
    'GET /authenticated': {},
    'GET /assets': { json: { assets: [{ ref_id: '1' }, { ref_id: '2' }], meta: {} } },
    'GET /assets/1': { json: { url: 'https://storage.test/other?sig=1' } },
    'GET /assets/2': { json: { url: 'https://storage.test/photo-7?sig=1' } },
  })
  const send = async (blob_name: string) => {
    const file = { blob_name, category: 'photos', folder_id: 'photos', group_id: null, user_id: 'noa', public: false }
    return (await store.dispatch(createAsset.initiate({ assets: file }))).error
  }
  expect(await Promise.all([send('photo-7'), send('photo-8')])).toEqual([undefined, { status: 'NOT_ARRIVED' }])
})
