import { ActivityIndicator, Platform, View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { Overlay } from '@/ui/overlays/Overlay'
import { themed, useTheme } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  box: {
    padding: theme.space(5),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
}))

/** Holds the page still while a dialog is on its way. The page dims only with the dialog itself. Phones have it at hand. */
export function DialogLoading({ onClose }: { onClose: () => void }) {
  const theme = useTheme()
  const styles = useStyles()
  if (Platform.OS !== 'web') return null
  return (
    <Overlay isOpen onClose={onClose} label="LABEL_LOADING" veil="clear">
      <View style={styles.box}>
        <ActivityIndicator color={theme.color('primary.500')} />
      </View>
    </Overlay>
  )
}

type DialogFailedProps = { retry: () => void; onClose: () => void; reason?: string }

/** Stands in for a dialog that didn't arrive, or that fails. */
export const DialogFailed = ({
  retry,
  onClose,
  reason = 'This couldn’t be loaded. Please check your connection.',
}: DialogFailedProps) => (
  <Overlay isOpen onClose={onClose}>
    <LuDialog headingText="LABEL_OOPS" primaryBtnText="BTN_TRY_AGAIN" onPressPrimary={retry} onPressCloseIcon={onClose}>
      <UIText text={reason} />
    </LuDialog>
  </Overlay>
)
