/*
 * Shows the larger form building blocks, each in a live form next to a printout of the values it
 * holds. Example supplies that form, its array mutators and the printout, while the samples supply
 * only initial values and a render function. The pickers are the exception: they work on plain
 * state in their own component. Submitting does nothing with the values; the Save button is there
 * to trigger validation and bring out the error states.
 */
import arrayMutators from 'final-form-arrays'
import { type ReactNode, useState } from 'react'
import { Form, type FormRenderProps, useForm } from 'react-final-form'
import { View } from 'react-native'
import { PARENTAL_RELATIONSHIPS } from '@/core/enums/students'
import { FormValidators } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { AddressInputFields, fillAddress } from '@/ui/forms/AddressInputFields'
import { ChildSearchField } from '@/ui/forms/ChildSearchField'
import { DiscountRadioField } from '@/ui/forms/DiscountRadioField'
import { type FormFieldItem, FormUtils } from '@/ui/forms/FormUtils'
import { GroupsMultiSelect } from '@/ui/forms/GroupsMultiSelect'
import { ChosenLanguages, LanguageAutocompleteInput } from '@/ui/forms/LanguageAutocompleteInput'
import type { PickedPerson } from '@/ui/forms/PeopleSearchField'
import { useTheme } from '@/ui/theme/theme'
import { EditorFormSpecimen } from './EditorFormSpecimen'
import { Specimen } from './Specimen'

const { required, phone, email, compose } = FormValidators

/**
 * Each record becomes one field, and its formName is the path at which the form stores the value.
 * The stage field is disabled, so it can only show the initial value it is given. The address
 * record has no formName, since it merely groups subFields that each have one. A path such as
 * addresses[0].city makes the form hold an array with one object: { addresses: [{ city }] }.
 */
const parentFields: FormFieldItem[] = [
  { formName: 'first_name', label: 'LABEL_FIRST_NAME', validate: required },
  { formName: 'dob', label: 'LABEL_DATE_OF_BIRTH', type: 'date', dateMaxDate: true, validate: required },
  {
    formName: 'relation',
    label: 'LABEL_RELATIONSHIP',
    type: 'select',
    items: PARENTAL_RELATIONSHIPS,
    validate: required,
  },
  {
    formName: 'phone',
    label: 'LABEL_MOBILE_NUMBER',
    type: 'tel',
    formatValue: PhoneUtils.formatPhoneNumber,
    validate: compose(required, phone),
  },
  { formName: 'personal_email', label: 'LABEL_PERSONAL_EMAIL', type: 'emailAddress', validate: email },
  { formName: 'stage', label: 'LABEL_AGE_GROUP', disabled: true },
  {
    type: 'multiple-input',
    label: 'LABEL_ADDRESS',
    subFields: [
      { formName: 'addresses[0].city', label: 'LABEL_CITY', validate: required },
      { formName: 'addresses[0].country', label: 'LABEL_COUNTRY', type: 'country', validate: required },
    ],
  },
]

/**
 * Maps each part of an address to its place in the form. The form library reads dots and brackets
 * alike, so addresses.0.city is the same place as addresses[0].city, and a typed city joins the
 * initial country in the first address.
 */
const childAddress = {
  street: 'addresses.0.street',
  street_no: 'addresses.0.street_no',
  zip_code: 'addresses.0.zip_code',
  city: 'addresses.0.city',
  country: 'addresses.0.country',
}

export default function FormsSection() {
  // Keep state out of this component. The initial values are written inline, and those with nested
  // arrays, such as languages, are new at every render and fail the form's shallow comparison, so
  // rendering again would reset the form and drop what was typed. Pickers holds its own state and
  // does not disturb them. The push! in the language sample relies on Example adding the array
  // mutators.
  return (
    <>
      <EditorFormSpecimen />

      <Specimen title="FormUtils" note="A form written as a list of records, one of each kind">
        <Example initialValues={{ stage: 'toddler' }}>
          {() => (
            <>
              {parentFields.map(FormUtils.renderField)}
              <Save />
            </>
          )}
        </Example>
      </Specimen>

      <Pickers />

      <Specimen title="AddressInputFields">
        <Example initialValues={{ street: 'Bahnhofstrasse', street_no: '7' }}>
          {({ form }) => (
            <>
              <AddressInputFields />
              <LuButton
                variant="outline"
                onPress={() => fillAddress(form, { zip_code: '8002', city: 'Zurich', country: 'Switzerland' })}
              >
                Play a found address
              </LuButton>
              <Save />
            </>
          )}
        </Example>
      </Specimen>

      <Specimen title="AddressInputFields with names of its form">
        <Example initialValues={{ addresses: [{ country: 'Switzerland' }] }}>
          {() => <AddressInputFields addressFieldNames={childAddress} />}
        </Example>
      </Specimen>

      <Specimen title="LanguageAutocompleteInput">
        <Example initialValues={{ languages: ['Swiss German', 'English'] }}>
          {({ form, values }) => (
            <>
              <LanguageAutocompleteInput
                hiddenLanguages={values.languages as string[]}
                onSelect={language => form.mutators.push!('languages', language)}
              />
              <ChosenLanguages />
            </>
          )}
        </Example>
      </Specimen>

      <Specimen title="DiscountRadioField">
        <Example initialValues={{ discount_type: 0 }}>
          {() => (
            <>
              <UIText text="HINT_SELECT_STAFF_TUITION_DISCOUNT" />
              <LuField<number> name="discount_type">{input => <DiscountRadioField {...input} />}</LuField>
            </>
          )}
        </Example>
      </Specimen>
    </>
  )
}

/**
 * Has to be rendered inside a Form, because useForm takes the form from context and throws when
 * there is none. That is why it is placed within the children of Example.
 */
const Save = () => <LuButton onPress={useForm().submit}>BTN_SAVE</LuButton>

/**
 * Deliberately loose, as every sample has different fields. A sample that needs a precise type has
 * to cast, as the language one does with values.languages.
 */
type Values = Record<string, unknown>
/**
 * The children are a function, not nodes, so that a sample can reach the form and its current
 * values while it renders.
 */
type ExampleProps = { initialValues: Values; children: (form: FormRenderProps<Values>) => ReactNode }

/** A form, and beside it what it holds. */
function Example({ initialValues, children }: ExampleProps) {
  // The form below has no subscription, so it renders on every change and the printout follows
  // each keystroke. JSON.stringify leaves out undefined values, so a field without a value is
  // missing from the printout: the FormUtils sample begins with the stage alone.
  const theme = useTheme()
  return (
    <Form<Values> onSubmit={() => {}} initialValues={initialValues} mutators={{ ...arrayMutators }}>
      {form => (
        <>
          <View style={{ width: 400, maxWidth: '100%', gap: 8 }}>{children(form)}</View>
          <View
            style={{
              width: 400,
              maxWidth: '100%',
              padding: 16,
              borderRadius: theme.radius.md,
              backgroundColor: theme.color('whiteSmoke'),
            }}
          >
            <UIText size={12}>{JSON.stringify(form.values, null, 2)}</UIText>
          </View>
        </>
      )}
    </Form>
  )
}

function Pickers() {
  // Holds ids, not groups. Adding and removing build a new array, so with ['a', 'b'] the removal
  // of 'a' sets ['b'] and React sees a changed value.
  const [groups, setGroups] = useState<string[]>([])
  // Starts with a person who was not found by a search, which shows that the field can display and
  // remove a choice it did not find itself. Removal goes by _id, so the ids must be unique.
  const [children, setChildren] = useState<PickedPerson[]>([{ _id: 'former', name: 'Ada, picked last year' }])
  return (
    <Specimen title="GroupsMultiSelect and ChildSearchField" note="Only staff find somebody here.">
      <View style={{ width: 340 }}>
        <GroupsMultiSelect
          value={groups}
          onSelectGroup={id => setGroups([...groups, id])}
          onRemoveGroup={id => setGroups(groups.filter(other => other !== id))}
        />
      </View>
      <View style={{ width: 340 }}>
        <ChildSearchField
          label="LABEL_PARENTS_OF_CHILDREN_OPTIONAL"
          value={children}
          onSelectParent={child => setChildren([...children, child])}
          onRemoveParent={id => setChildren(children.filter(({ _id }) => _id !== id))}
        />
      </View>
    </Specimen>
  )
}
