import { Pressable, View } from 'react-native'
import { UserMaritalStatus } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { UISwitch } from '@/ui/choices/UISwitch'
import { SendButton } from '@/ui/entries/SendButton'
import { LuField } from '@/ui/fields/LuField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { themed } from '@/ui/theme/theme'
import { stepButton } from '../parts/stepButton'
import { CancelStep } from './CancelStep'

type ParentInfoStatusProps = {
  /** Names the form, which keeps what was chosen. */
  keptAs: string
  status: UserMaritalStatus
  onSubmit: (status: UserMaritalStatus) => void
  onCancel: () => void
}

const { MARRIED, DIVORCED, WIDOWED, SINGLE } = UserMaritalStatus

const alone = [
  { label: 'LABEL_DIVORCED', value: DIVORCED },
  { label: 'LABEL_WIDOWED', value: WIDOWED },
  { label: 'LABEL_SINGLE', value: SINGLE },
]

const useStyles = themed(theme => ({
  choice: { gap: theme.space(4) },
  box: { borderWidth: 1, borderRadius: theme.radius.md, borderColor: theme.color('black12') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 52,
    paddingHorizontal: theme.space(4),
  },
  word: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderColor: theme.color('black12') },
}))

/** The marital status of a family, which goes on with it or stays as it was. */
export function ParentInfoStatus({ keptAs, status, onSubmit, onCancel }: ParentInfoStatusProps) {
  return (
    <EditorForm<{ status: UserMaritalStatus }>
      initialValues={{ status }}
      // The way to "Divorced" leads over "Single", which would take the second parent away at once.
      onSave={() => ({ data: null })}
      keptAs={keptAs}
      onSaved={chosen => onSubmit(chosen.status)}
      buttons={
        <>
          <CancelStep isPlain onPress={onCancel} />
          <SendButton testID="continueBtn" style={stepButton}>
            BTN_CONTINUE
          </SendButton>
        </>
      }
    >
      <LuField<UserMaritalStatus> name="status">
        {({ value, onChange }) => <StatusChoice status={value} onChange={onChange} />}
      </LuField>
    </EditorForm>
  )
}

type StatusChoiceProps = { status: UserMaritalStatus; onChange: (status: UserMaritalStatus) => void }

/** Married or not, and if not, why. */
function StatusChoice({ status, onChange }: StatusChoiceProps) {
  const styles = useStyles()
  const isMarried = status === MARRIED
  const toggle = () => onChange(isMarried ? SINGLE : MARRIED)
  return (
    <View style={styles.choice}>
      <UIText heading={1} size={16} weight="semiBold">{`☝️ ${translate('LABEL_SINGLE_PARENT_MARRIED')}`}</UIText>
      <View style={styles.box}>
        {[
          { label: 'LABEL_MARRIED', value: isMarried },
          { label: 'LABEL_SINGLE', value: !isMarried },
        ].map(({ label, value }) => (
          <View key={label} style={[styles.row, label === 'LABEL_SINGLE' && styles.line]}>
            {/* Only for the finger and the mouse: the switch goes by this word already. */}
            <Pressable aria-hidden tabIndex={-1} onPress={toggle} style={styles.word}>
              <UIText text={label} />
            </Pressable>
            <UISwitch aria-label={label} value={value} onValueChange={toggle} />
          </View>
        ))}
      </View>
      {!isMarried && (
        <LuGroupRadio
          aria-label="LABEL_SINGLE_PARENT_MARRIED"
          direction="column"
          options={alone}
          value={status}
          onChange={onChange}
          style={styles.box}
          renderItem={({ radio, children, option }) => (
            <Pressable {...radio} style={[styles.row, option.value !== DIVORCED && styles.line]}>
              <UIText text={option.label} />
              {children}
            </Pressable>
          )}
        />
      )}
    </View>
  )
}
