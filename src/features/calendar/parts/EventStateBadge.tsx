import { View } from 'react-native'
import { BookingState, type EventState } from '@/core/enums/events'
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
export const EventStateBadge = ({ state }: { state: EventState }) => (
  <Badge text={`LABEL_${state.toUpperCase()}`} ground={grounds[state]} />
)

/** Whether somebody who is invited comes; nothing until they have said so. */
export function BookingBadge({ state }: { state?: BookingState }) {
  if (state === BookingState.ACCEPTED) return <Badge text="Coming" ground="success.200" />
  if (state === BookingState.REJECTED) return <Badge text="Not coming" ground="error.200" />
  return null
}

function Badge({ text, ground }: { text: string; ground: ColorToken }) {
  const theme = useTheme()
  return (
    <View
      style={{
        paddingHorizontal: theme.space(2),
        paddingVertical: theme.space(1),
        borderRadius: theme.radius.sm,
        backgroundColor: theme.color(ground),
      }}
    >
      <UIText text={text} size={12} weight="semiBold" />
    </View>
  )
}
