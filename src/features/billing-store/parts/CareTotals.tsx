import type { ReactNode } from 'react'
import { View } from 'react-native'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  totals: { gap: theme.space(2), paddingTop: theme.space(3), borderTopWidth: 1, borderColor: theme.color('black12') },
  total: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(3) },
  label: { flexShrink: 1 },
}))

/** What the care that has been picked comes to, in days, hours or money. */
export function CareTotals({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={styles.totals}>{children}</View>
}

type CareTotalProps = { label: string; color?: UITextProps['color']; children: ReactNode }

/** One figure; or what stands in its place while it isn't known. */
export function CareTotal({ label, color, children }: CareTotalProps) {
  const styles = useStyles()
  return (
    <View style={styles.total}>
      <UIText text={label} style={styles.label} />
      {typeof children === 'string' ? (
        <UIText weight="semiBold" color={color}>
          {children}
        </UIText>
      ) : (
        children
      )}
    </View>
  )
}
