import { View } from 'react-native'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { QrCode } from '@/ui/basics/QrCode'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type DoorCodeProps = {
  /** Absent until it has been read. */
  code?: string
  isError: boolean
  retry: () => unknown
}

const useStyles = themed(theme => ({
  // The margin belongs to the code: without it cameras don't find it.
  frame: {
    width: 245,
    height: 245,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.300'),
    backgroundColor: theme.color('white'),
  },
}))

/** The code that families scan at the school's door. */
export function DoorCode({ code, isError, retry }: DoorCodeProps) {
  const styles = useStyles()
  return (
    <View style={styles.frame}>
      {code ? (
        <QrCode value={code} size={197} label="QR code to scan at the door" />
      ) : isError ? (
        <>
          <UIText align="center">The code didn’t load.</UIText>
          <LuButton variant="outline" onPress={retry}>
            BTN_TRY_AGAIN
          </LuButton>
        </>
      ) : (
        <Loader leftPosition="25%" />
      )}
    </View>
  )
}
