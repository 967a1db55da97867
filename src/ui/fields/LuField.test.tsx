import { fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { Text } from 'react-native'
import { renderApp } from '../../../test/render'
import { LuField } from './LuField'
import { LuInput } from './LuInput'

test('an emptied text travels as an empty one, and a field that is as before counts as unchanged', async () => {
  const submit = jest.fn()
  await renderApp(
    <Form onSubmit={submit} initialValues={{ name: 'Mia', nickname: undefined }}>
      {({ handleSubmit, dirtyFields }) => (
        <>
          <LuField name="name">{input => <LuInput {...input} label="Name" />}</LuField>
          <LuField name="nickname">{input => <LuInput {...input} label="Nickname" />}</LuField>
          <Text>{`Changed: ${Object.keys(dirtyFields!)}`}</Text>
          <Text onPress={() => handleSubmit()}>Save</Text>
        </>
      )}
    </Form>,
  )
  await fireEvent.changeText(screen.getByLabelText('Name'), '')
  await fireEvent.changeText(screen.getByLabelText('Nickname'), 'M')
  await fireEvent.changeText(screen.getByLabelText('Nickname'), '')
  expect(screen.getByText('Changed: name')).toBeTruthy()
  await fireEvent.press(screen.getByText('Save'))
  expect(submit.mock.calls[0][0]).toMatchObject({ name: '' })
})

test('a number of a record shows as text', async () => {
  await renderApp(
    <Form onSubmit={() => {}} initialValues={{ capacity: 12 }}>
      {() => <LuField name="capacity">{input => <LuInput {...input} label="Capacity" />}</LuField>}
    </Form>,
  )
  expect(screen.getByDisplayValue('12')).toBeTruthy()
})

function Steps() {
  const [isShown, show] = useState(true)
  return (
    <>
      {isShown && <LuField name="name">{input => <LuInput {...input} label="Name" />}</LuField>}
      <Text onPress={() => show(!isShown)}>Other step</Text>
    </>
  )
}

test('a field that is drawn again still holds what was typed', async () => {
  await renderApp(
    <Form onSubmit={() => {}} initialValues={{ name: 'Mia' }}>
      {() => <Steps />}
    </Form>,
  )
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Lena')
  await fireEvent.press(screen.getByText('Other step'))
  expect(screen.queryByLabelText('Name')).toBeNull()
  await fireEvent.press(screen.getByText('Other step'))
  expect(screen.getByDisplayValue('Lena')).toBeTruthy()
})
