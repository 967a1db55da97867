import { useConnection } from '@/core/services/connection'
import { useTheme } from '@/ui/theme/theme'
import { ConnectionLost } from './ConnectionLost'
import { Overlay } from './Overlay'

export function ConnectionNotice() {
  const theme = useTheme()
  return (
    <Overlay
      isOpen={useConnection() === false}
      role="alertdialog"
      veilStyle={{ backgroundColor: theme.color('turquoiseBlue') }}
    >
      <ConnectionLost />
    </Overlay>
  )
}
