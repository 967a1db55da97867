import { openStore, type Sent } from '../../../test/school'
import { childrenApi } from './children'

const { allHealthCategories } = childrenApi.endpoints

const pages = ['ab', 'bc', 'd', 'e', 'f', 'g', 'h']
const pageOf = ({ query }: Sent) => Number(new URLSearchParams(query).get('page'))

test.each([
  ['page after page', undefined, 1],
  ['some pages at once where the school tells how many there are', pages.length, 5],
])('a whole list is read %s, once each, though records come in meanwhile', async (_, last_page, expected) => {
  let open = 0
  let most = 0
  const { store } = openStore({
    async 'GET /categories'(request) {
      const page = pageOf(request)
      most = Math.max(most, ++open)
      // The later pages are answered first.
      await new Promise(done => setTimeout(done, 10 * (pages.length - page)))
      open--
      const categories = [...pages[page - 1]!].map(_id => ({ _id }))
      return { json: { categories, meta: { next: page < pages.length ? page + 1 : null, last_page } } }
    },
  })
  const { data } = await store.dispatch(allHealthCategories.initiate())
  expect(data?.map(({ _id }) => _id).join('')).toBe('abcdefgh')
  expect(most).toBe(expected)
})

test('half of a list is none', async () => {
  const answer = (request: Sent) =>
    pageOf(request) === 3 ? { status: 500 } : { json: { categories: [{ _id: 'a' }], meta: { next: 2, last_page: 3 } } }
  const { store } = openStore({ 'GET /categories': answer })
  expect((await store.dispatch(allHealthCategories.initiate())).isError).toBe(true)
})
