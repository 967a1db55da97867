import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { DialogBox, type DialogBoxProps } from './DialogBox'
import { OverlayBody } from './OverlayBody'
import { OverlayFooter } from './OverlayFooter'

type LuDialogProps = Omit<DialogBoxProps, 'children'> &
  Partial<Pick<DialogBoxProps, 'children'>> & {
    primaryBtnText: string
    secondaryBtnText?: string
    onPressPrimary?: () => unknown
    /** Brings the secondary button. */
    onPressSecondary?: () => unknown
    isPrimaryButtonLoading?: boolean
    /** Stays in sight above the buttons, however long the rest is. */
    note?: ReactNode
  }

/** The box of a dialog, for those who bring the layer that it lies on. */
export function LuDialog({
  primaryBtnText,
  secondaryBtnText = '',
  onPressPrimary,
  onPressSecondary,
  isPrimaryButtonLoading,
  note,
  children,
  ...box
}: LuDialogProps) {
  return (
    <DialogBox {...box}>
      <OverlayBody style={{ flexGrow: 1 }} contentContainerStyle={{ padding: 24 }}>
        {children}
      </OverlayBody>
      {note && <View style={{ paddingHorizontal: 24, paddingVertical: 12 }}>{note}</View>}
      <OverlayFooter>
        {onPressSecondary && (
          <LuButton variant="outline" testID={testIdOf(secondaryBtnText)} onPress={onPressSecondary}>
            {secondaryBtnText}
          </LuButton>
        )}
        <LuButton testID={testIdOf(primaryBtnText)} isLoading={isPrimaryButtonLoading} onPress={onPressPrimary}>
          {primaryBtnText}
        </LuButton>
      </OverlayFooter>
    </DialogBox>
  )
}

/** "Save as draft" gives "Saveas draftBtn": the tests of the screens know the buttons by this. */
const testIdOf = (text: string) => `${translate(text).replace(' ', '')}Btn`
