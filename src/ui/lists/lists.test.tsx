import '@shopify/flash-list/jestSetup'
import { fireEvent, screen } from '@testing-library/react-native'
import { ScrollView, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { renderApp } from '../../../test/render'
import { drawsTheSame } from './drawsTheSame'
import { growRows } from './growRows'
import { LuTable } from './LuTable'
import { useOnScrollEnd } from './useOnScrollEnd'
import { usePagination } from './usePagination'

test.each([
  ['the first page', 1, { total: 57 }, [1, 10, 6]],
  ['the last page', 6, { total: 57 }, [51, 57, 6]],
  ['an empty list', 1, { total: 0 }, [0, 0, 0]],
  ['a list still on its way', 3, undefined, [0, 0, 0]],
])('%s tells which of its items are in view', (_, page, meta, expected) => {
  expect(Object.values(usePagination(page, 10, meta))).toEqual(expected)
})

test('a long list comes in parts, and what is there stays when records come or go', () => {
  const records = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => ({ _id: String(from + i) }))
  const data = records(0, 500)
  const first = growRows(data, [])
  expect(first).toHaveLength(30)
  expect(growRows(data, first)).toHaveLength(60)
  const withNewcomer = [{ _id: 'new' }, ...data.slice(1)]
  expect(growRows(withNewcomer, data)).toBe(withNewcomer)
  expect(growRows(records(500, 1000), data)).toHaveLength(30)
})

test('a table of the phone scrolls its rows under the titles, and shows a dash for nothing', async () => {
  const columns = [
    { title: 'LABEL_NAME', width: 200, cell: (child: { _id: string }) => child._id },
    { title: 'LABEL_HOURS_ATTENDED', width: 200, cell: () => 0 },
    { title: 'LABEL_REASON', width: 200, cell: () => undefined },
  ]
  await renderApp(<LuTable label="Children" columns={columns} data={[{ _id: 'mia' }]} scrolls />)
  expect(screen.getByText('NAME')).toBeTruthy()
  for (const text of ['mia', '0', '-']) expect(await screen.findByText(text)).toBeTruthy()
})

test('a record that can’t be drawn gives way to a line, and the others stand', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const columns = [{ title: 'LABEL_NAME', width: 200, cell: ({ name }: { _id: string; name: string }) => name.trim() }]
  const damaged = { _id: '2' } as { _id: string; name: string }
  await renderApp(<LuTable label="Children" columns={columns} data={[{ _id: '1', name: 'Mia' }, damaged]} />)
  expect(await screen.findByText('Mia')).toBeTruthy()
  expect(screen.getByText('This entry can’t be shown.')).toBeTruthy()
})

test('a cell counts as changed when anything that it draws has changed', () => {
  const rooms = ['Acorn']
  const draw = (name: string, more?: object) => ({
    children: (
      <View style={[styles]} {...more}>
        <UIText>{name}</UIText>
        {rooms}
      </View>
    ),
  })
  const styles = {}
  expect(drawsTheSame(draw('Mia'), draw('Mia'))).toBe(true)
  expect(drawsTheSame(draw('Mia'), draw('Mia B.'))).toBe(false)
  expect(drawsTheSame(draw('Mia', { id: 'a' }), draw('Mia', { testID: 'a' }))).toBe(false)
  expect(drawsTheSame(draw('Mia', { onLayout() {} }), draw('Mia', { onLayout() {} }))).toBe(false)
})

test('a list asks for more each time its end is reached, and once while one stays there', async () => {
  const askForMore = jest.fn()
  await renderApp(<EndlessList askForMore={askForMore} />)
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: { layoutMeasurement: { height: 400 }, contentOffset: { y }, contentSize: { height: 1000 } },
    })
  for (const y of [579, 580, 600, 300, 590]) await scrollTo(y)
  expect(askForMore).toHaveBeenCalledTimes(2)
})

const EndlessList = ({ askForMore }: { askForMore: () => void }) => (
  <ScrollView testID="list" {...useOnScrollEnd(askForMore)} />
)
