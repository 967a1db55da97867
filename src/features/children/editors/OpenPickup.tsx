import { useForm } from 'react-final-form'
import { View } from 'react-native'
import { PICKUP_RELATIONSHIPS } from '@/core/enums/students'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorArea } from '@/ui/forms/EditorForm'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { PhoneField } from '@/ui/forms/PhoneField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { themed } from '@/ui/theme/theme'

type OpenPickupProps = {
  name: string
  /** Where the form around it holds this person, such as "guardians[0]". */
  path: string
  isNew: boolean
  /** Holds what was typed at an earlier visit. */
  isResumed?: boolean
  onCancel: () => void
}

const { required } = CommonValidators

const useStyles = themed(theme => ({
  box: {
    gap: theme.space(5),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: 2,
    borderColor: theme.color('primary.500'),
  },
}))

/** The fields of one pickup person. The e-mail address is the account's and stands once the person is invited. */
export function OpenPickup({ name, path, isNew, isResumed, onCancel }: OpenPickupProps) {
  const styles = useStyles()
  const form = useForm()
  const profile = `${path}.profile_attributes`
  return (
    <View role="group" aria-label={name} style={styles.box}>
      {/* Where a keyboard is at hand, the form passes the focus on to its first field. */}
      <View ref={takeFocus} tabIndex={-1}>
        <UIText heading={3} size={16} weight="semiBold" numberOfLines={1}>
          {name}
        </UIText>
      </View>
      <EditorArea
        isResumed={isResumed}
        onSend={form.submit}
        submitText={isNew ? 'BTN_ADD' : 'BTN_SAVE'}
        onCancel={onCancel}
      >
        <CardGrid columns={{ base: 1, lg: 2 }}>
          <LuField name={`${profile}.first_name`} validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name={`${profile}.last_name`} validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
          <LuField name={`${profile}.relation`} validate={required}>
            {input => (
              <LuDropdown {...input} label="LABEL_RELATIONSHIP" testID="selectRelation" items={PICKUP_RELATIONSHIPS} />
            )}
          </LuField>
          {isNew && <NewEmailField name={`${path}.email`} />}
          <PhoneField name={`${profile}.phone`} />
        </CardGrid>
      </EditorArea>
    </View>
  )
}
