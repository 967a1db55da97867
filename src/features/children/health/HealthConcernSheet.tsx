import type { HealthProfile } from '@/core/api/children'
import type { WriteOutcome } from '@/core/api/isRefused'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { AttachmentField } from '@/ui/files/AttachmentField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { HealthChipCategories } from './HealthChipCategories'
import { storedActions, typedActions } from './healthRules'

const { arrayMinLength, compose, required } = FormValidators

type HealthConcernSheetProps = {
  /** Empty for a new one. */
  concern: Partial<HealthProfile>
  onSave: (concern: HealthProfile) => PromiseLike<WriteOutcome>
  onClose: () => void
}

/** The fields of one health concern. Whoever closes the sheet drops what was typed. */
export function HealthConcernSheet({ concern, onSave, onClose }: HealthConcernSheetProps) {
  return (
    <LuActionSheet isOpen onClose={onClose} keepsOnPressOutside hideDragIndicator label="LABEL_ADD_HEALTH_CONCERNS">
      <EditorForm<HealthProfile>
        at="panel"
        initialValues={{ ...concern, actions: typedActions(concern.actions) }}
        submitText={concern._id ? 'BTN_SAVE' : 'BTN_ADD'}
        onSave={values => onSave({ ...values, actions: storedActions(values.actions!, concern.actions) })}
        onSaved={onClose}
        onCancel={onClose}
      >
        <UIText text="LABEL_ADD_HEALTH_CONCERNS" heading={2} size={18} weight="semiBold" color="primary.700" />
        <UIText text="HINT_ADD_HEALTH_CONCERNS" size={12} color="black60" style={{ marginBottom: 8 }} />
        <LuField name="name" validate={required}>
          {input => <LuInput {...input} label="LABEL_HEALTH_ISSUES_NAME" testID="healthConcern" />}
        </LuField>
        <UIText text="QUEST_CATEGORY_HEALTH_CONCERN" weight="semiBold" />
        <LuField<string[] | ''> name="categories" validate={compose(required, arrayMinLength)}>
          {({ value, onChange, onBlur }) => (
            <HealthChipCategories
              value={value}
              onChange={names => {
                onChange(names)
                // Chips can't be left like a text entry: the last one taken away brings the error at once.
                onBlur()
              }}
            />
          )}
        </LuField>
        <UIText text="LABEL_ACTIONS_PERFORMED" weight="semiBold" />
        <LuField name="actions" validate={required}>
          {input => <LuTextArea {...input} aria-label={translate('LABEL_ACTIONS_PERFORMED')} testID="healthActions" />}
        </LuField>
        <AttachmentField />
      </EditorForm>
    </LuActionSheet>
  )
}
