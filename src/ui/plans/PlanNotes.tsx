import { Children, type ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'

/** As wide as the cards of a plan read well. */
export const planColumn: ViewStyle = { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 12, padding: 16 }

/** What a choice has led to. It stands below the cards and stays in sight however far they have been scrolled. */
export function PlanNotes({ children }: { children: ReactNode }) {
  const hasNotes = Children.toArray(children).length > 0
  return (
    <View aria-live="polite" style={[planColumn, { gap: 8, paddingVertical: hasNotes ? 8 : 0 }]}>
      {children}
    </View>
  )
}
