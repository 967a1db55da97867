import type { ReactNode } from 'react'
import { type DimensionValue, ScrollView, View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { Overlay } from '@/ui/overlays/Overlay'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type PickerDialogProps = {
  /** What is chosen here. */
  label: string
  onCancel: () => void
  /** OKAY stays busy until this has ended. */
  onConfirm: () => unknown
  isIncomplete?: boolean
  closesOnPressOutside?: boolean
  children: ReactNode
}

const useStyles = themed(theme => ({
  box: {
    flexShrink: 1,
    maxHeight: '96%',
    borderRadius: theme.radius.lg,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
  content: { padding: theme.space(3), gap: theme.space(3) },
  buttons: { flexDirection: 'row', gap: theme.space(3), padding: theme.space(3), paddingTop: 0 },
  button: { flex: 1 },
}))

/** The box in which a date or a time is chosen. */
export function PickerDialog({
  label,
  onCancel,
  onConfirm,
  isIncomplete,
  closesOnPressOutside = false,
  children,
}: PickerDialogProps) {
  const styles = useStyles()
  const maxWidth = useResponsiveValue<DimensionValue>({ base: '92%', md: 370 })
  return (
    <Overlay isOpen onClose={onCancel} keepsOnPressOutside={!closesOnPressOutside} label={label} veil="light">
      <View style={[styles.box, { maxWidth }]}>
        <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
        <View style={styles.buttons}>
          <LuButton testID="btnCancel" variant="outline" onPress={onCancel} style={styles.button}>
            BTN_CANCEL
          </LuButton>
          <LuButton testID="btnOkay" isDisabled={isIncomplete} onPress={onConfirm} style={styles.button}>
            OKAY
          </LuButton>
        </View>
      </View>
    </Overlay>
  )
}
