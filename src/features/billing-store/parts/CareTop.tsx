import store from 'lucide/dist/esm/icons/store.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { themed } from '@/ui/theme/theme'

type CareTopProps = {
  buttonText: string
  /** Brings the button, for those who may book for families. */
  onAvail?: () => void
  /** What the kind of care is for. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 48,
  },
}))

/** Stands above the office's lists of one kind of care. */
export function CareTop({ buttonText, onAvail, children }: CareTopProps) {
  const styles = useStyles()
  return (
    <View style={styles.top}>
      {children}
      {onAvail && (
        <LuButton variant="outline" LeftIconName={store} testID="availExtraCareBtn" onPress={onAvail}>
          {buttonText}
        </LuButton>
      )}
    </View>
  )
}
