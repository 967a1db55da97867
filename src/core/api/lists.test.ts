import { openStore, type Sent } from '../../../test/school'
import { childrenApi } from './children'

const { allHealthCategories } = childrenApi.endpoints

test('a whole list is read to its end, once each, though records come in meanwhile; half of one is none', async () => {
  const pages = ['ab', 'bc', 'd']
  let lastAnswers = true
  const answer = ({ query }: Sent) => {
    const page = Number(new URLSearchParams(query).get('page'))
    if (page === 3 && !lastAnswers) return { status: 500 }
    const categories = [...pages[page - 1]!].map(_id => ({ _id }))
    return { json: { categories, meta: { next: page < 3 ? page + 1 : null } } }
  }
  const { store } = openStore({ 'GET /categories': answer })
  const read = () => store.dispatch(allHealthCategories.initiate(undefined, { forceRefetch: true }))

  expect((await read()).data?.map(({ _id }) => _id).join('')).toBe('abcd')
  lastAnswers = false
  expect((await read()).isError).toBe(true)
})
