import { View } from 'react-native'
import type { EventState } from '@/core/enums/events'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, useTheme } from '@/ui/theme/theme'

const grounds: Record<EventState, ColorToken> = {
  approved: 'success.200',
  requested: 'warning.200',
  rescheduled: 'secondary.200',
  rejected: 'error.200',
  // The tenant's `primary32`.
  canceled: 'gray32',
}

/** Where an event stands, beside its name. */
export function EventStateBadge({ state }: { state: EventState }) {
  const theme = useTheme()
  return (
    <View
      style={{
        paddingHorizontal: theme.space(2),
        paddingVertical: theme.space(1),
        borderRadius: theme.radius.sm,
        backgroundColor: theme.color(grounds[state]),
      }}
    >
      <UIText text={`LABEL_${state.toUpperCase()}`} size={12} weight="semiBold" />
    </View>
  )
}
