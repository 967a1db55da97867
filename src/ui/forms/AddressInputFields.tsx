import type { FormApi } from 'final-form'
import { useForm } from 'react-final-form'
import type { Address } from '@/core/api/tenant'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { AddressSearchField } from './AddressSearchField'
import { CountryAutocompleteInput } from './CountryAutocompleteInput'

/** The form field that holds each part of an address. */
export type AddressFieldNames = Record<keyof Address, string>

const ownNames: AddressFieldNames = {
  street: 'street',
  street_no: 'street_no',
  zip_code: 'zip_code',
  city: 'city',
  country: 'country',
}

const lines = [
  { part: 'street', label: 'LABEL_STREET', testID: 'streetInput' },
  { part: 'street_no', label: 'LABEL_STREET_NUMBER', testID: 'streetNoInput' },
  { part: 'zip_code', label: 'LABEL_ZIP_CODE', testID: 'zipInput' },
  { part: 'city', label: 'LABEL_CITY', testID: 'cityInput' },
] as const

type AddressInputFieldsProps = { addressFieldNames?: AddressFieldNames }

/** A postal address in the form around it, every part of it required. */
export function AddressInputFields({ addressFieldNames: names = ownNames }: AddressInputFieldsProps) {
  const form = useForm()
  return (
    <>
      <AddressSearchField onAddressChanged={address => fillAddress(form, address, names)} />
      {lines.map(({ part, label, testID }) => (
        <LuField key={part} name={names[part]} validate={CommonValidators.required}>
          {input => <LuInput {...input} label={label} testID={testID} />}
        </LuField>
      ))}
      <LuField name={names.country} validate={CommonValidators.required}>
        {({ value, onChange, onBlur }) => (
          <CountryAutocompleteInput value={value} onSelect={onChange} onBlur={onBlur} />
        )}
      </LuField>
    </>
  )
}

/** Puts a found address in place of the whole old one: what it lacks is empty afterwards. */
export function fillAddress(form: Pick<FormApi, 'batch' | 'change'>, address: Address, names = ownNames) {
  form.batch(() => {
    for (const part of Object.keys(ownNames) as (keyof Address)[]) form.change(names[part], address[part] ?? '')
  })
}
