import type { HealthProfile } from '@/core/api/children'
import type { WriteOutcome } from '@/core/api/isRefused'
import { FormValidators } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { EditorForm } from '@/ui/forms/EditorForm'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { HealthConcernFields } from './HealthConcernFields'
import { storedActions, typedActions } from './healthRules'

type HealthConcernSheetProps = {
  childId: string
  /** Empty for a new one. */
  concern: Partial<HealthProfile>
  onSave: (concern: HealthProfile) => PromiseLike<WriteOutcome>
  onClose: () => void
}

/** The fields of one health concern. */
export function HealthConcernSheet({ childId, concern, onSave, onClose }: HealthConcernSheetProps) {
  return (
    <LuActionSheet isOpen onClose={onClose} keepsOnPressOutside hideDragIndicator label="LABEL_ADD_HEALTH_CONCERNS">
      <EditorForm<HealthProfile>
        at="panel"
        initialValues={{ ...concern, actions: typedActions(concern.actions) }}
        keptAs={`concern ${concern._id ?? ''} of ${childId}`}
        submitText={concern._id ? 'BTN_SAVE' : 'BTN_ADD'}
        onSave={values => onSave({ ...values, actions: storedActions(values.actions!, concern.actions) })}
        onSaved={onClose}
        onCancel={onClose}
      >
        <UIText text="LABEL_ADD_HEALTH_CONCERNS" heading={2} size={18} weight="semiBold" color="primary.700" />
        <UIText text="HINT_ADD_HEALTH_CONCERNS" size={12} color="black60" style={{ marginBottom: 8 }} />
        <HealthConcernFields actionsRule={FormValidators.required} />
      </EditorForm>
    </LuActionSheet>
  )
}
