/*
 * Lays out the text fields of the kit in their various states: plain inputs, phone numbers, a
 * small validated form, notes, search and autocomplete. The inputs get their value from outside,
 * so small wrapper components each hold the state for one sample and feed changes back into it.
 * Some wrappers also print what a control reported, which makes visible the value its owner
 * receives, as opposed to the text on screen. The autocomplete samples filter fixed lists by the
 * query the control hands back.
 */
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import magnifier from 'lucide/dist/esm/icons/search.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { type AutocompleteItem, firstMatches } from '@/ui/fields/autocomplete'
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { Specimen } from './Specimen'

/**
 * Values are numbered by position, from t0 to t11, and the second entry alone has a picture, so
 * the list shows avatars with and without one. The objects are built once for the module, and
 * Teachers depends on that: it compares entries by identity, which would fail if they were rebuilt
 * on every render.
 */
const teachers: AutocompleteItem[] = [
  'Anna Bühler',
  'Beat Zgraggen',
  'Chiara Rossi',
  'Daniel Meier',
  'Elif Yılmaz',
  'Fabienne Rochat',
  'Gian Caduff',
  'Hannah Keller',
  'Ivo Ammann',
  'Jana Novak',
  'Karim Haddad',
  'Lea Baumgartner',
].map((label, i) => ({ label, value: `t${i}`, imageUrl: i === 1 ? '/favicon.svg' : undefined }))

/**
 * Label and value are equal, so the string kept as the selected country can be shown as it is.
 */
const countries = ['Austria', 'France', 'Germany', 'Italy', 'Liechtenstein', 'Switzerland'].map(label => ({
  label,
  value: label,
}))

export default function FieldsSection() {
  // Handlers that do nothing are passed where a sample only has to show the look of a field with a
  // pressable icon or a pressable body. Pressing them changes no state here.
  return (
    <>
      <Specimen title="LuInput">
        <Line label="First name" />
        <Line label="First name" text="Mia" />
        <Line label="Email" type="emailAddress" text="mara@oakvane.test" />
        <Line label="Capacity" type="number" hint="Children" />
        <Line label="Date of birth" type="date" hint="DD/MM/YYYY" />
        <Line label="Password" type="password" text="secret" isPassword />
        <Line label="Amount" type="number" text="120" showActionHint actionHintLabel="CHF" />
        <Line label="Street" rightIcon={magnifier} onIconPress={() => {}} />
        <Line label="Starts on" text="12 Oct 2026" disabled onPress={() => {}} rightIcon={calendar} />
        <Line label="Group" text="Sunflowers" disabled rightIcon={calendar} />
        <Line label="Group" disabled />
      </Specimen>

      <Specimen title="LuInput for phone numbers">
        <Line label="Phone number" type="tel" />
        <Line label="Mobile number" type="tel" text="+41 79 123 45 67" />
        <Line label="Office" type="tel" text="+41 44 123 45 67" disabled />
      </Specimen>

      <Specimen title="LuField" note="Binds a control to its form and shows what is wrong with it">
        <SmallForm />
      </Specimen>

      <Specimen title="LuTextArea">
        <Note />
        <Note text="Mia slept badly and may be tired. Please let her rest after lunch." />
        <Note text="Only staff can change this note." disable />
      </Specimen>

      <Specimen title="LuSearchInput">
        <Search />
        <Wide>
          <LuSearchInput placeholder="Search for children" isDisabled onChange={() => {}} />
        </Wide>
      </Specimen>

      <Specimen title="LuAutocompleteInput">
        <Teachers />
        <Country />
      </Specimen>

      <Specimen title="FloatingLabelInput" note="What every field is drawn with, in its own look">
        <Raw label="Amount" maskType="currency" currency="CHF " />
        <Raw label="Short message" maxLength={40} showCountdown countdownLabel="left" />
        <Raw label="Card number" mask="9999 9999 9999" staticLabel labelStyles={{ backgroundColor: 'white' }} />
      </Specimen>
    </>
  )
}

/**
 * Fixes the samples at 320 wide for easy comparison, while maxWidth lets them shrink on a narrower
 * screen instead of overflowing.
 */
const Wide = ({ children }: { children: ReactNode }) => <View style={{ width: 320, maxWidth: '100%' }}>{children}</View>

/**
 * Accepts whatever LuInput accepts, plus a starting text. The value and onChange props come after
 * the spread, so a caller cannot replace them and detach the input from its state.
 */
function Line({ text = '', ...field }: { text?: string } & ComponentProps<typeof LuInput>) {
  // The text is read on the first render only; a later change of that prop would not reach the
  // field.
  const [value, setValue] = useState(text)
  // The reported value is printed just for phone fields that can be edited. A number can be
  // displayed in one form and handed to onChange in another, and this line shows the second.
  return (
    <Wide>
      <LuInput {...field} value={value} onChange={setValue} />
      {field.type === 'tel' && !field.disabled && (
        <UIText size={12} color="black60" style={{ marginTop: 4 }}>
          {`Reported: ${value}`}
        </UIText>
      )}
    </Wide>
  )
}

/**
 * containerStyles stands before the spread and is thus a default that a sample may override,
 * whereas value and onChangeText stand after it and always win.
 */
function Raw(field: ComponentProps<typeof FloatingLabelInput>) {
  const [value, setValue] = useState('')
  return (
    <Wide>
      <FloatingLabelInput containerStyles={undefined} {...field} value={value} onChangeText={setValue} />
    </Wide>
  )
}

function SmallForm() {
  // Stays undefined until the first valid submit, which keeps the result line hidden. The setter
  // itself serves as onSubmit: it stores the values, its first argument, and returns undefined,
  // which the form library takes as success.
  const [sent, setSent] = useState<object>()
  // Storing the result renders this component again with a new initialValues object. The form
  // compares it shallowly with the previous one, finds the same two strings and keeps what was
  // typed; a nested object or array here would reset the form. The arrow around handleSubmit on
  // the button keeps the press event from being passed along.
  return (
    <Form onSubmit={setSent} initialValues={{ name: 'Mia', phone: '+41 44 123 45 67' }}>
      {({ handleSubmit }) => (
        <View style={{ width: 320, maxWidth: '100%', gap: 4 }}>
          <LuField name="name">{input => <LuInput {...input} label="Nickname" handleSubmit={handleSubmit} />}</LuField>
          <LuField name="phone" validate={FormValidators.phone}>
            {input => <LuInput {...input} type="tel" label="Emergency number" handleSubmit={handleSubmit} />}
          </LuField>
          <LuButton onPress={() => handleSubmit()}>Send</LuButton>
          {sent && <UIText size={12}>{`Sent: ${JSON.stringify(sent)}`}</UIText>}
        </View>
      )}
    </Form>
  )
}

function Note({ text = '', disable }: { text?: string; disable?: boolean }) {
  // As in Line, the text only seeds the state, after which typing alone changes it.
  const [value, setValue] = useState(text)
  return (
    <Wide>
      <LuTextArea placeholder="Notes for the teachers" value={value} onChange={setValue} disable={disable} />
    </Wide>
  )
}

function Search() {
  // Collects every report instead of the latest one, so the line below shows how often the search
  // box speaks up and with what. An empty text appears as a pair of quotes with nothing between
  // them.
  const [reports, setReports] = useState<string[]>([])
  return (
    <Wide>
      <LuSearchInput placeholder="Search for teachers" onChange={text => setReports(all => [...all, text])} />
      <UIText size={12} color="black60" style={{ marginTop: 4 }}>
        {`Reported: ${reports.map(text => `“${text}”`).join(' ')}`}
      </UIText>
    </Wide>
  )
}

function Teachers() {
  const [query, setQuery] = useState('')
  // Holds the very objects of the teachers list, not copies. Both the removal here and the filter
  // of the suggestions compare by identity.
  const [chosen, setChosen] = useState<AutocompleteItem[]>([])
  // One element is used twice, inside the control through renderSelections and again below it, so
  // both places show the same chips and removing a teacher in one clears it in the other.
  const chosenTeachers = (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 8 }}>
      {chosen.map(teacher => (
        <LuChipItem
          key={teacher.value}
          variant="outline"
          rightIconName={x}
          iconDisabled
          onSelectionChange={() => setChosen(all => all.filter(one => one !== teacher))}
        >
          {teacher.label}
        </LuChipItem>
      ))}
    </View>
  )
  // Chosen teachers are taken out before the query is matched, so nobody is offered a second time
  // and the chip keys stay unique. With t1 chosen, eleven teachers remain to be searched; removing
  // its chip brings it back.
  return (
    <Wide>
      <LuAutocompleteInput
        placeholder="Add teachers"
        items={firstMatches(
          teachers.filter(teacher => !chosen.includes(teacher)),
          query,
        )}
        onQueryChange={setQuery}
        onSelectItem={(_, teacher) => setChosen(all => [...all, teacher])}
        itemsHaveAvatars
        showSelectionsBox
        renderSelections={() => chosenTeachers}
      />
      {chosenTeachers}
    </Wide>
  )
}

function Country() {
  const [query, setQuery] = useState('')
  // Selection and query are separate states: typing narrows the suggestions, but the country
  // changes only when an item is selected.
  const [country, setCountry] = useState('Switzerland')
  return (
    <Wide>
      <LuAutocompleteInput
        singleSelection
        placeholder="Country"
        selectedValue={country}
        items={firstMatches(countries, query)}
        onQueryChange={setQuery}
        onSelectItem={setCountry}
      />
    </Wide>
  )
}
