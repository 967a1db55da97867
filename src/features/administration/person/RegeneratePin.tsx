import refresh from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { useRegenerateAttendancePinCodeMutation } from '@/core/api/users'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuTooltip } from '@/ui/menus/LuTooltip'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  button: {
    width: 28,
    height: 28,
    // In line with the facts above and below.
    marginVertical: -4,
    alignItems: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
}))

/** Gives a person another PIN for the kiosk. The old one no longer opens it. */
export function RegeneratePin({ userId }: { userId: string }) {
  const styles = useStyles()
  const [regenerate] = useRegenerateAttendancePinCodeMutation()
  return (
    <LuTooltip label="HINT_REGENERATE_PIN">
      <LuTouchableOpacity aria-label="HINT_REGENERATE_PIN" onPress={() => regenerate({ userId })} style={styles.button}>
        <LuIcon name={refresh} color="primary.500" />
      </LuTouchableOpacity>
    </LuTooltip>
  )
}
