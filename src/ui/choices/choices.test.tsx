import { fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { LuTabs } from '@/ui/layout/LuTabs'
import { useScrollToIndex } from '@/ui/layout/useScrollToIndex'
import { renderApp } from '../../../test/render'
import { LuChipGroup } from './LuChipGroup'
import { LuChipItem } from './LuChipItem'
import { LuExpandable } from './LuExpandable'
import { LuExpandableItem } from './LuExpandableItem'

test('a group of chips reports them in the order of choice, and what it began with moves it no more', async () => {
  const choose = jest.fn()
  const group = (indexes: number[], singular = false) => (
    <LuChipGroup key={String(singular)} indexes={indexes} singular={singular} onSelectionChange={choose}>
      <LuChipItem>Milk</LuChipItem>
      <LuChipItem>Eggs</LuChipItem>
      <LuChipItem>Nuts</LuChipItem>
    </LuChipGroup>
  )
  const { rerender } = await render(group([2, 0]))
  await fireEvent.press(screen.getByText('Eggs'))
  await rerender(group([]))
  await fireEvent.press(screen.getByText('Nuts'))
  await rerender(group([0], true))
  await fireEvent.press(screen.getByText('Eggs'))
  await fireEvent.press(screen.getByText('Eggs'))
  expect(choose.mock.calls.flat()).toEqual([[2, 0, 1], [0, 1], [1], []])
})

test('tabs open where the screen says, and come back to it unless the screen follows', async () => {
  const tab = (key: string) => ({ key, title: key, component: () => <Text>{`About ${key}`}</Text> })
  const tabs = ['Leave', 'Health', 'Student Sign In'].map(tab)
  const pick = jest.fn()
  const { rerender } = await render(<LuTabs tabs={tabs} activeTabKey="Health" onChangeTabIndex={pick} />)
  await fireEvent.press(screen.getByTestId('StudentSign InTab'))
  expect(pick).toHaveBeenCalledWith(2)
  screen.getByText('About Health')

  await rerender(<LuTabs key="free" tabs={tabs} activeTabKey="Bills" />)
  screen.getByText('About Leave')
  await fireEvent.press(screen.getByText('Health'))
  screen.getByText('About Health')
})

test('an open card stays open where something has to be chosen', async () => {
  const change = jest.fn()
  await render(
    <LuExpandable index={1} onChange={change}>
      <LuExpandableItem title="1 Afternoon" />
      <LuExpandableItem title="2 Afternoons" compact timeRange="12:00 - 16:00">
        <Text>Which days?</Text>
      </LuExpandableItem>
    </LuExpandable>,
  )
  screen.getByText('12:00 - 16:00 | ')
  await fireEvent.press(screen.getByText('2 Afternoons'))
  screen.getByText('Which days?')
  await fireEvent.press(screen.getByTestId('1AfternoonAccordion'))
  expect(screen.queryByText('Which days?')).toBeNull()
  expect(change.mock.calls).toEqual([[0]])
})

test('a row scrolls by a little more than the share of each entry', async () => {
  const scrollTo = jest.fn()
  const scrollViewRef = { current: { scrollTo } as never }
  const row = (await renderHook(() => useScrollToIndex({ scrollViewRef, length: 4 }))).result.current
  row.scrollToIndex(2)
  row.handleUpdateViewWidth({ nativeEvent: { layout: { width: 400 } } } as never)
  row.scrollToIndex(2)
  row.scrollToIndex(undefined)
  expect(scrollTo.mock.calls.map(([{ x }]) => x)).toEqual([0.605, 242])
})

test('the head of the page about pickups names the school', async () => {
  await renderApp(<HeaderBanner title="LABEL_AUTHORIZED_PICKUPS" description="HINT_AUTHORIZED_PICKUPS_INFO" />, {
    'GET /manifest': { json: { name: 'OAKVANE', icons: [] } },
  })
  await screen.findByText(/should Oakvane not be able/)
})
