import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { LuContainer } from '@/ui/layout/LuContainer'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '100%',
    alignItems: 'center',
    gap: theme.space(4),
    paddingHorizontal: theme.space(6),
    paddingVertical: theme.space(10),
    backgroundColor: theme.color('white'),
  },
  wide: { width: '45%', borderRadius: theme.radius.lg },
}))

/** What the pages around a payment link lie on, for people who may never have seen the app. */
export function PaymentCard({ children }: { children: ReactNode }) {
  const theme = useTheme()
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  return (
    <LuContainer backgroundColor={isWide ? undefined : 'white'}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[styles.card, isWide && [styles.wide, theme.shadow(2)]]}>{children}</View>
      </ScrollView>
    </LuContainer>
  )
}
