import trash from 'lucide/dist/esm/icons/trash.mjs'
import { View } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'
import { type BoxProps, QuestionBox } from './QuestionBox'

type DeleteConfirmationModalProps = BoxProps & {
  /** What is to go, for the question that is asked without a `description`. */
  title?: string
  description?: string
  /** Whom or what the question is about. */
  about?: Words
  /** What else goes with it. */
  consequence?: Words
  icon?: IconShape
  btnText?: { primary?: string; secondary?: string }
  primaryBtnColor?: ColorToken
  disableSubmit?: boolean
  isLoading?: boolean
  /** The caller closes the dialog when it wants to. */
  onConfirmedClose: () => unknown
}

const useStyles = themed(theme => ({
  box: { padding: theme.space(6), borderRadius: theme.radius.md },
  body: { alignItems: 'center', gap: 18 },
  words: { gap: theme.space(2) },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: theme.space(4), width: '100%' },
  button: { flex: 1, maxWidth: 240, paddingHorizontal: theme.space(2) },
}))

/** Both answers stand in lower case, unlike the buttons of a form. */
const Label = ({ color, children }: { color: ColorToken; children: string }) => (
  <UIText weight="semiBold" color={color} align="center" style={{ textTransform: 'lowercase' }}>
    {children}
  </UIText>
)

/** Asks before anything is deleted, cancelled or otherwise undone. */
export function DeleteConfirmationModal({
  title = '',
  description,
  about,
  consequence,
  icon = trash,
  btnText,
  primaryBtnColor = 'error.500',
  disableSubmit,
  isLoading,
  onConfirmedClose,
  ...box
}: DeleteConfirmationModalProps) {
  const styles = useStyles()
  const question = description ? translate(description) : translate('QUEST_DELETE', { title })
  return (
    <QuestionBox
      {...box}
      label={ArrayUtils.joinTruthyStrings([question, about, consequence].map(text => translate(text)))}
      style={styles.box}
    >
      <View style={styles.body}>
        <LuIcon name={icon} size={40} color="gray.400" />
        <View style={styles.words}>
          <UIText size={16} align="center">
            {question}
          </UIText>
          {about && <UIText text={about} weight="semiBold" align="center" />}
          {consequence && <UIText text={consequence} size={12} color="black60" align="center" />}
        </View>
        <View style={styles.buttons}>
          {!box.undismissible && (
            <LuButton
              variant="outline"
              borderColor="gray.300"
              color="black60"
              testID="cancelBtn"
              onPress={box.onClose}
              style={styles.button}
            >
              <Label color="black60">{translate(btnText?.secondary ?? 'BTN_NO_CANCEL')}</Label>
            </LuButton>
          )}
          <LuButton
            backgroundColor={primaryBtnColor}
            testID="confirmBtn"
            isDisabled={disableSubmit}
            isLoading={isLoading}
            onPress={onConfirmedClose}
            style={styles.button}
          >
            <Label color="white">{translate(btnText?.primary ?? 'BTN_YES_SURE')}</Label>
          </LuButton>
        </View>
      </View>
    </QuestionBox>
  )
}
