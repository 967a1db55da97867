import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import type { WriteOutcome } from '@/core/api/isRefused'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { SendButton } from '@/ui/entries/SendButton'
import { LuField } from '@/ui/fields/LuField'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { EditorForm } from '@/ui/forms/EditorForm'
import { NoticeBox } from '@/ui/overlays/NoticeBox'
import { themed } from '@/ui/theme/theme'

type Note = { note?: string }

type StatusToCompletedModalProps = {
  open: boolean
  /** Whose visit it is, and when. */
  about: string
  isToCome: boolean
  onClose: () => void
  /** Sends the note on. Whoever has opened the dialog closes it, once the school has done it: a refusal loses no note. */
  handleSubmit: (values: Note) => PromiseLike<WriteOutcome | undefined>
}

const longest = 500

const useStyles = themed(theme => ({
  box: { width: 505, padding: theme.space(6), borderRadius: theme.radius.sm },
  question: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), paddingRight: theme.space(8) },
  words: { flex: 1 },
}))

/** Asks before a visit counts as over, and for what is worth remembering of it. */
export function StatusToCompletedModal({ open, about, isToCome, onClose, handleSubmit }: StatusToCompletedModalProps) {
  const styles = useStyles()
  const warning = isToCome && 'This visit is still to come.'
  const consequence = 'The family then gets an email that thanks it for its visit. This can’t be undone.'
  const question = [translate('QUEST_TOUR_STATUS_TO_COMPLETED'), about, warning, consequence]
  return (
    <NoticeBox
      open={open}
      onClose={onClose}
      label={ArrayUtils.joinTruthyStrings(question)}
      height={390}
      style={styles.box}
    >
      <EditorForm<Note>
        keptAs={`note on ${about}`}
        onSave={handleSubmit}
        buttons={
          <>
            <LuButton variant="outline" testID="btnCancel" onPress={onClose}>
              BTN_NO_CANCEL
            </LuButton>
            <SendButton testID="btnOkay">BTN_YES_SURE</SendButton>
          </>
        }
      >
        {({ values: { note = '' } }) => (
          <>
            <View style={styles.question}>
              <LuIcon name={info} size={28} color="gray.600" />
              <UIText text="QUEST_TOUR_STATUS_TO_COMPLETED" weight="semiBold" style={styles.words} />
            </View>
            <View>
              <UIText weight="semiBold">{about}</UIText>
              {warning && <UIText color="error.700">{warning}</UIText>}
              <UIText color="black60">{consequence}</UIText>
            </View>
            <UIText text="HINT_WRITE_NOTE" />
            <LuField name="note">
              {input => (
                <LuTextArea
                  {...input}
                  placeholder="LABEL_NOTES"
                  numberOfLines={7}
                  maxLength={longest}
                  testID="tourNote"
                />
              )}
            </LuField>
            <UIText size={12} color="black60" align="right">
              {translate('LABEL_CHARACTERS_LEFT', { count: note.length, max: longest })}
            </UIText>
          </>
        )}
      </EditorForm>
    </NoticeBox>
  )
}
