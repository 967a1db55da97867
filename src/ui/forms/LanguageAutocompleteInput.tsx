import { useField } from 'react-final-form'
import { useKeptField } from '@/ui/entries/useKeptField'
import { NameAutocompleteInput } from '@/ui/fields/NameAutocompleteInput'
import { ChosenChips } from '@/ui/people/ChosenChips'
import { languages } from './languages'

type LanguageAutocompleteInputProps = {
  /** Appends the language to the form's "languages". */
  onSelect: (language: string) => void
  /** What is in "languages" already. */
  hiddenLanguages: readonly string[]
}

/** Adds to the languages that a child speaks. */
export const LanguageAutocompleteInput = ({ onSelect, hiddenLanguages }: LanguageAutocompleteInputProps) => (
  <NameAutocompleteInput
    names={languages}
    hidden={hiddenLanguages}
    placeholder="Search language"
    testID="searchLanguageInput"
    placement="top left"
    onSelect={onSelect}
    showSelectionsBox
    renderSelections={() => <ChosenLanguages />}
  />
)

/** The form's "languages" as chips; a press takes one out. */
export function ChosenLanguages() {
  useKeptField('languages')
  const { input } = useField<string[]>('languages', { parse: value => value })
  const chosen = input.value || []
  return (
    <ChosenChips
      items={chosen.map(language => ({ id: language, name: language }))}
      onRemove={language => input.onChange(chosen.filter(other => other !== language))}
    />
  )
}
