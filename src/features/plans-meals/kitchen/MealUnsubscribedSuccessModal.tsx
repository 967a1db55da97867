import { View } from 'react-native'
import picture from '@/assets/images/last-meal.svg'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'

type MealUnsubscribedSuccessModalProps = {
  isOpen: boolean
  onClose: () => void
  studentName: string
  /** In words; the school may leave it out. */
  endDate?: string
}

/** Tells the office until when a child gets lunch. */
export function MealUnsubscribedSuccessModal({ studentName, endDate, ...dialog }: MealUnsubscribedSuccessModalProps) {
  return (
    <LuModal {...dialog} headingText="LABEL_MEAL_SUBS_CANCELLED" size="sm">
      <View style={{ alignItems: 'center', gap: 16 }}>
        <UIImage source={picture} width={56} height={56} />
        <UIText color="black60" align="center">
          {endDate ? translate('HINT_CHOSEN_UNSUBSCRIBE_STUDENT_MEAL', { studentName, endDate }) : studentName}
        </UIText>
        <LuButton testID="gotItButton" onPress={dialog.onClose} style={{ minWidth: 160 }}>
          BTN_GOT_IT
        </LuButton>
      </View>
    </LuModal>
  )
}
