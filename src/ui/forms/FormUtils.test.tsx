import { fireEvent, screen } from '@testing-library/react-native'
import type { FormApi } from 'final-form'
import type { ReactNode } from 'react'
import { Form } from 'react-final-form'
import { Dimensions, Text } from 'react-native'
import { nameValue } from '@/core/texts/nameValue'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { renderApp } from '../../../test/render'
import { AddressInputFields, fillAddress } from './AddressInputFields'
import { FormUtils } from './FormUtils'

const { required } = CommonValidators
let form: FormApi

beforeEach(() => Dimensions.set({ window: { width: 390, height: 844, scale: 2, fontScale: 1 } }))

const renderForm = (fields: ReactNode, initialValues = {}) =>
  renderApp(
    <Form onSubmit={() => {}} initialValues={initialValues}>
      {props => {
        form = props.form
        return (
          <>
            {fields}
            <Text onPress={() => props.handleSubmit()}>Save</Text>
          </>
        )
      }}
    </Form>,
  )

async function pickCountry(name: string) {
  await fireEvent.press(screen.getByRole('button', { name: 'Country' }))
  await fireEvent.press(screen.getByText(name))
  await fireEvent.press(screen.getByRole('button', { name: 'Done' }))
}

test('a form written as records asks for what it needs and holds what is given', async () => {
  await renderForm(
    [
      { formName: 'nickname', label: 'Nickname', validate: required, formatValue: (text: string) => text.trim() },
      { formName: 'sex', label: 'LABEL_SEX', type: 'select' as const, items: [{ name: 'Female', value: 'female' }] },
      {
        type: 'multiple-input' as const,
        label: 'LABEL_ADDRESS',
        subFields: [
          { formName: 'addresses[0].country', label: 'LABEL_COUNTRY', type: 'country' as const, validate: required },
        ],
      },
    ].map(FormUtils.renderField),
  )
  await fireEvent(screen.getByLabelText('Nickname'), 'blur')
  expect(screen.getAllByText('This field is required')).toHaveLength(1)
  await fireEvent.press(screen.getByText('Save'))
  expect(screen.getAllByText('This field is required')).toHaveLength(2)

  await fireEvent.changeText(screen.getByLabelText('Nickname'), 'Mia ')
  await fireEvent.press(screen.getByRole('button', { name: 'Sex' }))
  await fireEvent.press(screen.getByText('Female'))
  await pickCountry('Albania')
  expect(form.getState().values).toEqual({ nickname: 'Mia', sex: 'female', addresses: [{ country: 'Albania' }] })
  expect(screen.queryByText('This field is required')).toBeNull()
})

test.each([
  ['toddler', 'Toddler'],
  ['Sunflowers', 'Sunflowers'],
  ['', ''],
  [undefined, ''],
])('a disabled field reads %j as %j', (value, words) => expect(nameValue(value)).toBe(words))

test('an address lives under the names of its form, and a found one replaces all of it', async () => {
  const names = {
    street: 'addresses.0.street',
    street_no: 'addresses.0.street_no',
    zip_code: 'addresses.0.zip_code',
    city: 'addresses.0.city',
    country: 'addresses.0.country',
  }
  await renderForm(<AddressInputFields addressFieldNames={names} />, { addresses: [{}] })
  await fireEvent.changeText(screen.getByLabelText('Street'), 'Seestrasse')
  await pickCountry('Algeria')
  expect(form.getState().values).toEqual({ addresses: [{ street: 'Seestrasse', country: 'Algeria' }] })

  fillAddress(form, { zip_code: '8002', city: 'Zurich' }, names)
  expect(form.getState().values).toEqual({
    addresses: [{ street: '', street_no: '', zip_code: '8002', city: 'Zurich', country: '' }],
  })
})
