import { View } from 'react-native'
import type { WriteOutcome } from '@/core/api/isRefused'
import { useManifestQuery } from '@/core/api/tenant'
import { translate, written } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { SendButton } from '@/ui/entries/SendButton'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { AddressInputFields } from '@/ui/forms/AddressInputFields'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormSection } from '@/ui/forms/FormSection'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { stepButton } from '../parts/stepButton'
import type { AddressStep } from './addressStep'
import { CancelStep } from './CancelStep'

type ChildAddressProps = {
  /** Names the form, which keeps what was typed. */
  keptAs: string
  initialValues: AddressStep
  /** Of the parents, one of whom pays. */
  emails: string[]
  /** Why the last try to save has ended here. */
  warning?: string
  onSubmit: (step: AddressStep) => PromiseLike<WriteOutcome>
  onSubmitted: () => void
  onBack: () => void
  onCancel: () => void
}

const { required } = CommonValidators

/** It appears above the buttons, which would leave the screen for it. */
const warningStyle = { outlineStyle: 'none', scrollMarginBottom: 96 } as never

/** The postal address of a family, the parent who gets the invoices, and the word that all of it is true. */
export function ChildAddress({
  keptAs,
  initialValues,
  emails,
  warning,
  onSubmit,
  onSubmitted,
  onBack,
  onCancel,
}: ChildAddressProps) {
  const { data: manifest } = useManifestQuery()
  return (
    <EditorForm<AddressStep>
      initialValues={initialValues}
      onSave={onSubmit}
      keptAs={keptAs}
      onSaved={onSubmitted}
      buttons={
        <>
          <CancelStep onPress={onCancel} />
          <LuButton variant="outline" testID="backBtn" onPress={onBack} style={stepButton}>
            BTN_GO_BACK
          </LuButton>
          <SendButton testID="saveBtn" style={stepButton}>
            BTN_SAVE
          </SendButton>
        </>
      }
    >
      <FormSection title="QUEST_PARENT_ADDRESS" heading={1}>
        <AddressInputFields />
      </FormSection>
      <FormSection title="HINT_PREFERRED_EMAIL" heading={2}>
        {/* The parents may have got other addresses since one was chosen. */}
        <LuField name="invoice_email" validate={email => required(emails.includes(email))}>
          {input => (
            <LuDropdown
              {...input}
              label="LABEL_EMAIL_ADDRESS"
              testID="selectEmail"
              items={emails.map(email => ({ name: written(email), value: email }))}
            />
          )}
        </LuField>
      </FormSection>
      <LuField<boolean> name="toc_accepted" validate={required}>
        {({ value, onChange }) => (
          <LuCheckbox isChecked={value} onChange={onChange} testID="termsCheckbox">
            {translate('HINT_AGREE_TERMS', { manifestAppName: manifest?.app_name ?? '' })}
          </LuCheckbox>
        )}
      </LuField>
      {warning && (
        <View ref={takeFocus} role="alert" tabIndex={-1} style={warningStyle}>
          <UIInfoCard variant="warning" info={warning} />
        </View>
      )}
    </EditorForm>
  )
}
