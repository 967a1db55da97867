import { translate } from '@/core/texts/translate'
import { FormValidators, type Validator } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { AttachmentField } from '@/ui/files/AttachmentField'
import { HealthChipCategories } from './HealthChipCategories'

const { arrayMinLength, compose, required } = FormValidators

type HealthConcernFieldsProps = {
  /** Where the form around it holds the concern, such as "health_profiles[0]."; nothing for a form of its own. */
  path?: string
  /** What is asked of the text that says what to do. */
  actionsRule: Validator
}

/** What a family tells of one health concern. */
export const HealthConcernFields = ({ path = '', actionsRule }: HealthConcernFieldsProps) => (
  <>
    <LuField name={`${path}name`} validate={required}>
      {input => <LuInput {...input} label="LABEL_HEALTH_ISSUES_NAME" testID="healthConcern" />}
    </LuField>
    <UIText text="QUEST_CATEGORY_HEALTH_CONCERN" weight="semiBold" />
    <LuField<string[] | ''> name={`${path}categories`} validate={compose(required, arrayMinLength)}>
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
    <LuField name={`${path}actions`} validate={actionsRule}>
      {input => <LuTextArea {...input} aria-label={translate('LABEL_ACTIONS_PERFORMED')} testID="healthActions" />}
    </LuField>
    <AttachmentField attachmentFieldName={`${path}attachments`} />
  </>
)
