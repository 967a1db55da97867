import { fireEvent, screen } from '@testing-library/react-native'
import { renderApp } from '../../../test/render'
import { LuSelectCalendar } from './LuSelectCalendar'
import { LuTimePicker } from './LuTimePicker'
import { toDay } from './monthGrid'

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('on a phone the days are buttons, and those before the first date do nothing', async () => {
  const onSelectDate = jest.fn()
  await renderApp(
    <LuSelectCalendar selectedDates={['2025-02-04']} allowPast minDate="2025-02-03" onSelectDate={onSelectDate} />,
  )
  expect(screen.getByRole('button', { name: 'Tuesday 4 February 2025', selected: true })).toBeTruthy()
  await press('Sunday 2 February 2025')
  await press('Previous month')
  await press('Monday 3 February 2025')
  await press('Next month')
  await press('Saturday 1 March 2025')
  expect(onSelectDate.mock.calls.map(([date]) => toDay(date))).toEqual(['2025-02-03', '2025-03-01'])
})

test('on a phone the clock answers to the gestures of a screen reader', async () => {
  const onChange = jest.fn()
  await renderApp(<LuTimePicker value="11:59" onChange={onChange} />)
  await press('Time')
  for (const part of ['Hour', 'Minute']) {
    await fireEvent(screen.getByLabelText(part), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } })
  }
  await press('OKAY')
  expect(onChange.mock.calls).toEqual([['12:00']])
})
