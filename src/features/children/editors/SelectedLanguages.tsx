import { ScrollView } from 'react-native'
import { ChosenLanguages } from '@/ui/forms/LanguageAutocompleteInput'

/** Leaves room for the line around the chip that has the focus. */
const edge = 4

/** The languages of the form around it, side by side; a press takes one out. */
export const SelectedLanguages = () => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={{ margin: -edge }}
    contentContainerStyle={{ padding: edge }}
  >
    <ChosenLanguages />
  </ScrollView>
)
