import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import type { Validator } from '@/core/utils/CommonValidators'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { type DropdownItem, LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput, type LuInputProps } from '@/ui/fields/LuInput'
import { CountryAutocompleteInput } from './CountryAutocompleteInput'

type BoundItem = {
  /** The form field's path, such as "addresses[0].street". */
  formName: string
  /** A text key. */
  label?: string
  validate?: Validator
}

type DateItem = BoundItem & {
  type: 'date'
  disabled?: boolean
  /** Past days can be chosen unless this is false. */
  dateAllowPast?: boolean
  /** Ends the choice with today. */
  dateMaxDate?: boolean
  minDate?: ComponentProps<typeof LuDatePicker>['minDate']
}

type SelectItem = BoundItem & { type: 'select'; items?: DropdownItem<unknown>[] }

type CountryItem = BoundItem & { type: 'country' }

type GroupItem = { type: 'multiple-input'; label?: string; subFields?: FormFieldItem[] }

type TextItem = BoundItem &
  Pick<LuInputProps, 'disabled' | 'autoCorrect' | 'spellCheck'> & {
    type?: Exclude<LuInputProps['type'], 'date'>
    /** Shown while the field is disabled and empty. */
    defaultValue?: string
    /** Goes over every change before it reaches the form. */
    formatValue?: (text: string) => string
  }

/** A record that holds one value. */
export type SingleFieldItem = DateItem | SelectItem | CountryItem | TextItem

/** A field of a form as a record, so that a form can be written as a list. */
export type FormFieldItem = SingleFieldItem | GroupItem

export const FormUtils = {
  /** Draws a record's field, bound to the form around it and with its error under it. Made for `items.map`. */
  renderField: (item: FormFieldItem) => (
    <FormField key={item.type === 'multiple-input' ? item.label : item.formName} {...item} />
  ),
}

function FormField(item: FormFieldItem) {
  switch (item.type) {
    case 'date':
      return <DateField {...item} />
    case 'select':
      return (
        <LuField<unknown> name={item.formName} validate={item.validate}>
          {input => <LuDropdown {...input} label={item.label} testID={item.formName} items={item.items ?? []} />}
        </LuField>
      )
    case 'country':
      return (
        <LuField name={item.formName} validate={item.validate}>
          {({ value, onChange, onBlur }) => (
            <CountryAutocompleteInput value={value} onSelect={onChange} onBlur={onBlur} />
          )}
        </LuField>
      )
    case 'multiple-input':
      return <FieldGroup {...item} />
    default:
      return <TextField {...item} />
  }
}

function DateField({ formName, label, validate, disabled, dateAllowPast = true, dateMaxDate, minDate }: DateItem) {
  const today = useToday()
  return (
    <LuField name={formName} validate={validate}>
      {input => (
        <LuDatePicker
          {...input}
          label={label}
          testID="date"
          disabled={disabled}
          allowPast={dateAllowPast}
          maxDate={dateMaxDate ? today : undefined}
          minDate={minDate}
        />
      )}
    </LuField>
  )
}

const FieldGroup = ({ label, subFields = [] }: GroupItem) => (
  <View role="group" aria-label={translate(label)} style={{ width: '100%', gap: 8 }}>
    <UIText text={label} />
    {subFields.map(FormUtils.renderField)}
  </View>
)

function TextField({ formName, label, validate, defaultValue, formatValue = text => text, ...entry }: TextItem) {
  return (
    <LuField name={formName} validate={validate}>
      {input => (
        <LuInput
          {...input}
          {...entry}
          label={label}
          testID={formName}
          value={entry.disabled ? nameValue(input.value || defaultValue) : input.value}
          onChange={text => input.onChange(formatValue(text))}
        />
      )}
    </LuField>
  )
}
