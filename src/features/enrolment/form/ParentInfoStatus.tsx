import { Pressable, View } from 'react-native'
import { UserMaritalStatus } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { UISwitch } from '@/ui/choices/UISwitch'
import { themed } from '@/ui/theme/theme'
import { stepButton } from '../parts/stepButton'

type ParentInfoStatusProps = {
  status: UserMaritalStatus
  onChange: (status: UserMaritalStatus) => void
  onContinue: () => void
  onCancel: () => void
}

const { MARRIED, DIVORCED, WIDOWED, SINGLE } = UserMaritalStatus

const alone = [
  { label: 'LABEL_DIVORCED', value: DIVORCED },
  { label: 'LABEL_WIDOWED', value: WIDOWED },
  { label: 'LABEL_SINGLE', value: SINGLE },
]

const useStyles = themed(theme => ({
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
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: theme.space(4) },
}))

/** The marital status of a family: married or not, and if not, why. */
export function ParentInfoStatus({ status, onChange, onContinue, onCancel }: ParentInfoStatusProps) {
  const styles = useStyles()
  const isMarried = status === MARRIED
  const toggle = () => onChange(isMarried ? SINGLE : MARRIED)
  return (
    <>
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
      <View style={styles.buttons}>
        <LuButton variant="outline" testID="cancelBtn" onPress={onCancel} style={stepButton}>
          BTN_CANCEL
        </LuButton>
        <LuButton testID="continueBtn" onPress={onContinue} style={stepButton}>
          BTN_CONTINUE
        </LuButton>
      </View>
    </>
  )
}
