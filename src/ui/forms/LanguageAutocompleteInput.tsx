import cross from 'lucide/dist/esm/icons/x.mjs'
import { useField } from 'react-final-form'
import { View } from 'react-native'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { NameAutocompleteInput } from '@/ui/fields/NameAutocompleteInput'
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
    placement="top left"
    onSelect={onSelect}
    showSelectionsBox
    renderSelections={() => <ChosenLanguages />}
  />
)

/** The form's "languages" as chips; a press takes one out. */
export function ChosenLanguages() {
  const { input } = useField<string[]>('languages', { parse: value => value })
  const chosen = input.value || []
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 8 }}>
      {chosen.map(language => (
        <LuChipItem
          key={language}
          testID={language}
          aria-label={`Remove ${language}`}
          variant="outline"
          rightIconName={cross}
          iconDisabled
          iconColor="black60"
          onSelectionChange={() => input.onChange(chosen.filter(other => other !== language))}
        >
          {language}
        </LuChipItem>
      ))}
    </View>
  )
}
