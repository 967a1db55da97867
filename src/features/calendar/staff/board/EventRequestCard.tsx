import { Pressable, View } from 'react-native'
import type { EventRow } from '@/core/api/events'
import { translate } from '@/core/texts/translate'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { describeSchedule, schedulesOf } from '@/features/calendar/parts/schedules'
import { isLit, LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

type EventRequestCardProps = {
  event: EventRow
  /** Nothing can be decided any more. */
  isOver: boolean
  onPress: (event: EventRow) => void
  // Both bring a button.
  onApprove?: (event: EventRow) => void
  onReject?: (event: EventRow) => void
}

const useStyles = themed(theme => ({
  card: { borderRadius: theme.radius.md, backgroundColor: theme.color('white') },
  ground: {
    position: 'absolute',
    inset: 0,
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
    // The edge of the column would cut a ring around it.
    outlineOffset: -2,
  },
  lit: { borderColor: theme.color('primary.500') },
  // Presses pass through to the ground.
  words: { gap: theme.space(2), padding: theme.space(3), pointerEvents: 'none' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(2) },
  chip: { flexShrink: 1, paddingHorizontal: theme.space(2), paddingVertical: 2, borderRadius: theme.radius.sm },
  over: { flexShrink: 0, backgroundColor: theme.color('error.100') },
  fact: { gap: 2 },
  buttons: {
    flexDirection: 'row',
    gap: theme.space(2),
    padding: theme.space(3),
    paddingTop: 0,
    pointerEvents: 'box-none',
  },
  button: { flex: 1 },
}))

/** An event on the board: who asks for what, and when. The whole card leads to its panel, the buttons into it. */
export function EventRequestCard({ event, isOver, onPress, onApprove, onReject }: EventRequestCardProps) {
  const styles = useStyles()
  const { name, created_at, event_type, requester_profile: requester } = event
  const { own, proposed } = schedulesOf(event)
  // A family may ask for the same on several days.
  const day = own.start_date && DateUtils.formatDateRange(own.start_date, own.end_date ?? own.start_date)
  const title = [name, requester?.name, day].filter(Boolean).join(', ')
  return (
    <View role="listitem" style={styles.card}>
      <Pressable
        role="button"
        aria-label={title}
        onPress={() => onPress(event)}
        style={state => [styles.ground, isLit(state) && styles.lit]}
      />
      <View style={styles.words}>
        <UIText size={12} color="black60">{`Created at: ${DateUtils.formatLongDate(created_at)}`}</UIText>
        <View style={styles.line}>
          <View style={[styles.chip, { backgroundColor: ColorUtils.seedColor(event_type?.name) }]}>
            <UIText size={12} weight="semiBold" color="black">
              {event_type?.name}
            </UIText>
          </View>
          {isOver && (
            <View style={[styles.chip, styles.over]}>
              <UIText text="LABEL_EXPIRED" size={12} weight="semiBold" color="error.800" />
            </View>
          )}
        </View>
        {/* Requests are called like their type. */}
        {name !== event_type?.name && <UIText weight="semiBold">{name}</UIText>}
        {requester && (
          <View style={styles.fact}>
            <Label text="LABEL_REQUESTED_BY" />
            <Person size="xs" name={requester.name} photo={requester.avatar?.url} />
          </View>
        )}
        <View style={styles.fact}>
          <Label
            text={proposed ? 'LABEL_PREVIOUS_SCHEDULE' : requester ? 'LABEL_REQUESTED_SCHEDULE' : 'LABEL_SCHEDULE'}
          />
          <UIText>{describeSchedule(own)}</UIText>
        </View>
        {proposed && (
          <View style={styles.fact}>
            <Label text="LABEL_PROPOSED_SCHEDULE" />
            <UIText>{describeSchedule(proposed)}</UIText>
          </View>
        )}
      </View>
      {!isOver && onApprove && onReject && (
        <View style={styles.buttons}>
          <LuButton
            size="sm"
            variant="subtle"
            colorScheme="error"
            aria-label={`${translate('BTN_REJECT')} ${title}`}
            onPress={() => onReject(event)}
            style={styles.button}
          >
            BTN_REJECT
          </LuButton>
          <LuButton
            size="sm"
            variant="subtle"
            colorScheme="success"
            aria-label={`${translate('BTN_APPROVE')} ${title}`}
            onPress={() => onApprove(event)}
            style={styles.button}
          >
            BTN_APPROVE
          </LuButton>
        </View>
      )}
    </View>
  )
}

const Label = ({ text }: { text: string }) => <UIText size={12} color="black60">{`${translate(text)}:`}</UIText>
