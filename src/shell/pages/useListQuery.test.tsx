import { act, renderHook } from '@testing-library/react-native'
import { forgetPage } from '@/shell/router/kept'
import { useListQuery } from './useListQuery'

jest.mock('expo-router', () => ({ usePathname: () => '/attendance/leaves' }))
let mockToday = ''
jest.mock('@/ui/basics/useToday', () => ({ useToday: () => mockToday }))

const startOn = (date: string) => ({ date, room: null as string | null })
const open = (keptAs?: string) => renderHook(() => useListQuery({ filters: startOn, keptAs }))

/** Narrows a list to a room, and to a day if there is one, and looks at the third page of it. */
async function narrow({ result }: Awaited<ReturnType<typeof open>>, date = mockToday) {
  await act(() => result.current.pages.onPageChange(2))
  await act(() => result.current.changeFilters({ room: '5', date }))
  expect(result.current.params.page).toBe(1)
  await act(() => result.current.searchField.onQueryChange('ida'))
  await act(() => result.current.pages.onPageChange(3))
  // A search field tells of its text again, which changes nothing.
  await act(() => result.current.searchField.onQueryChange('ida'))
}

beforeEach(() => {
  mockToday = '2026-03-02'
  forgetPage('/attendance/leaves')
})

test('who returns finds the list as it was left; a new visit and a panel begin anew', async () => {
  const first = await open('leaves')
  const fresh = first.result.current.params
  await narrow(first)
  const left = { page: 3, query: 'ida', per_page: 10, filter: { date: '2026-03-02', room: '5' } }
  await first.unmount()

  expect((await open('leaves')).result.current.params).toEqual(left)
  expect((await open('other')).result.current.params).toEqual(fresh)
  expect((await open()).result.current.params).toEqual(fresh)
  forgetPage('/attendance/leaves?view=table')
  expect((await open('leaves')).result.current.params).toEqual(fresh)
})

test.each([
  ['today is the new day', undefined, { page: 1, filter: { date: '2026-03-03', room: '5' } }],
  ['a day that was chosen stays', '2026-02-27', { page: 3, filter: { date: '2026-02-27', room: '5' } }],
])('overnight %s, in an open list and in one that is returned to', async (_, chosen, expected) => {
  const list = await open('leaves')
  await narrow(list, chosen)
  mockToday = '2026-03-03'
  expect((await open('leaves')).result.current.params).toMatchObject(expected)
  await list.rerender(undefined)
  expect(list.result.current.params).toMatchObject(expected)
})
