import { View } from 'react-native'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { written } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { FormSection } from '@/ui/forms/FormSection'
import { ShortNote } from '@/ui/notes/ShortNote'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { ChosenChips } from '@/ui/people/ChosenChips'
import { parentEmails } from './parentEmails'

const atLeastOne = FormValidators.minLength(1, 'At least one custodian should be added')

/** Which of the parents have custody of the child, by their e-mails. */
export function CustodyField() {
  const emails = parentEmails(useAppSelector(leadFormSelectors.selectParents))
  return (
    <FormSection title="Who has custody of the child?">
      <ShortNote
        emoji="🖋️"
        description="By selecting the custodian email(s), you confirm that the corresponding parent to the email are the custodial parents and have all of the legal rights over the child"
      />
      {emails.length === 0 && <UIInfoCard variant="warning" info="HINT_REGISTER_PARENT" />}
      <LuField<string[]> name="custody_emails" validate={atLeastOne}>
        {({ value, onChange, onBlur }) => {
          const left = emails.filter(email => !value.includes(email))
          return (
            <View style={{ gap: 12 }}>
              <LuDropdown
                label="Add Custodian"
                disabled={left.length === 0}
                items={left.map(email => ({ name: written(email), value: email }))}
                onChange={email => onChange([...value, email])}
                onBlur={onBlur}
              />
              {value.length > 0 && (
                <ChosenChips
                  items={value.map(email => ({ id: email, name: email }))}
                  onRemove={email => onChange(value.filter(other => other !== email))}
                />
              )}
            </View>
          )
        }}
      </LuField>
    </FormSection>
  )
}
