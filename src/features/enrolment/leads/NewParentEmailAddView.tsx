import { useForm } from 'react-final-form'
import { View } from 'react-native'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { ChosenChips } from '@/ui/people/ChosenChips'
import { whenChecked } from './whenChecked'

type NewParentEmailAddViewProps = {
  /** Told how the list changes: others may have changed it meanwhile. */
  onAddEmail: (change: (emails: string[]) => string[]) => void
  addedEmails: string[]
}

const name = 'email_address'

/** Collects the addresses of families that have no account yet. It belongs into a form, which keeps what is typed. */
export function NewParentEmailAddView({ onAddEmail, addedEmails }: NewParentEmailAddViewProps) {
  const form = useForm<{ email_address?: string }>()

  async function add() {
    await whenChecked(form)
    const { value: address, error } = form.getFieldState(name)!
    // Shows what is wrong.
    if (error) return form.blur(name)
    if (!address) return
    onAddEmail(emails => [...emails, address])
    form.change(name, '')
    form.resetFieldState(name)
  }

  return (
    <View style={{ gap: 8 }}>
      <NewEmailField
        name={name}
        label="LABEL_EMAIL_ADDRESS"
        testID="emailAddress"
        isOptional
        showActionHint
        actionHintLabel="Press Enter"
        customLabelColor="black38"
        borderColor="black38"
        handleSubmit={add}
      />
      <ChosenChips
        items={addedEmails.map((email, i) => ({
          id: String(i),
          name: email,
          picture: <AcronymLogo text={email} size={24} />,
        }))}
        // Whoever has added an address twice doesn't want it once.
        onRemove={id => onAddEmail(emails => emails.filter(email => email !== addedEmails[Number(id)]))}
      />
    </View>
  )
}
