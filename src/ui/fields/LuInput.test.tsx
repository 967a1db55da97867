import { fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dimensions, Text } from 'react-native'
import { renderApp } from '../../../test/render'
// A first load can take longer than a test waits.
import './DialCodeInput'
import { LuInput } from './LuInput'

test('on a phone one picks the calling code in a panel, which stays until it is closed', async () => {
  Dimensions.set({ window: { width: 390, height: 844, scale: 2, fontScale: 1 } })
  await renderApp(<Phone />)
  await fireEvent.changeText(screen.getByLabelText('Phone'), '0791234567')
  await fireEvent.press(await screen.findByLabelText(/Country Code/))
  await fireEvent.press(screen.getByText('France (+33)'))
  expect(screen.getByText('Reported +33791234567')).toBeTruthy()
  await fireEvent.press(screen.getByText('Switzerland (+41)'))
  await fireEvent.press(screen.getByRole('button', { name: 'Done' }))
  expect(screen.queryByText('France (+33)')).toBeNull()
  expect(screen.getByText('Reported +41791234567')).toBeTruthy()
})

function Phone() {
  const [value, setValue] = useState('')
  return (
    <>
      <LuInput type="tel" label="Phone" value={value} onChange={setValue} />
      <Text>{`Reported ${value}`}</Text>
    </>
  )
}

test('a field that opens a choice is a button with a value, and its text can’t be changed', async () => {
  const open = jest.fn()
  await renderApp(<LuInput disabled onPress={open} label="Starts on" value="12 Oct 2026" />)
  await fireEvent.press(screen.getByRole('button', { name: 'Starts on', value: { text: '12 Oct 2026' } }))
  expect(open).toHaveBeenCalledTimes(1)
})
