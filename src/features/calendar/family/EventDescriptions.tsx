import baby from 'lucide/dist/esm/icons/baby.mjs'
import banknote from 'lucide/dist/esm/icons/banknote.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import message from 'lucide/dist/esm/icons/message-circle.mjs'
import userGroup from 'lucide/dist/esm/icons/user-group.mjs'
import users from 'lucide/dist/esm/icons/users.mjs'
import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import type { Event } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { EventPicture } from '@/features/calendar/parts/EventPicture'
import { BookingBadge, EventStateBadge } from '@/features/calendar/parts/EventStateBadge'
import { type Schedule, schedulesOf } from '@/features/calendar/parts/schedules'
import { UIText } from '@/ui/basics/UIText'
import { Attachments } from '@/ui/files/Attachments'
import { IconSection } from '@/ui/layout/IconSection'
import { themed } from '@/ui/theme/theme'
import type { OwnPart } from './ownPart'

const useStyles = themed(theme => ({
  event: { gap: theme.space(4) },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: theme.space(3) },
  name: { flexShrink: 1 },
  picture: { overflow: 'hidden', borderRadius: theme.radius.md },
  type: {
    alignSelf: 'flex-start',
    maxWidth: 200,
    paddingHorizontal: theme.space(3),
    paddingVertical: theme.space(1),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
}))

type EventDescriptionsProps = { eventDetails: Event; part: Pick<OwnPart, 'seesRequest' | 'isPaid' | 'booking'> }

/** All that a family is told about an event. */
export function EventDescriptions({ eventDetails: event, part }: EventDescriptionsProps) {
  const styles = useStyles()
  const { data: known } = useAgeGroupStagesQuery()
  const { name, state, description, event_type, requester_profile, groups = [], age_groups = [] } = event
  const { payment_required, payment_amount, attachments = [], cancel_reason } = event
  const { own, proposed } = schedulesOf(event)
  const child = requester_profile?.child_profile?.name
  const stages = age_groups.map(id => nameValue(known?.stages.find(({ _id }) => _id === id)?.name))

  return (
    <View style={styles.event}>
      <View style={styles.header}>
        <UIText heading={1} size={16} weight="semiBold" style={styles.name}>
          {name}
        </UIText>
        {part.seesRequest ? state && <EventStateBadge state={state} /> : <BookingBadge state={part.booking?.state} />}
      </View>
      <View style={styles.picture}>
        <EventPicture event={event} />
      </View>
      {!!description && <UIText>{description}</UIText>}
      {event_type && (
        <View style={styles.type}>
          <UIText size={12} weight="semiBold" color="primary.800" numberOfLines={1}>
            {event_type.name}
          </UIText>
        </View>
      )}

      {!!child && (
        <IconSection icon={baby} title="LABEL_CHILD">
          <UIText>{child}</UIText>
        </IconSection>
      )}
      {groups.length > 0 && (
        <IconSection icon={users} title="LABEL_GROUP">
          <UIText>{groups.map(group => group.name).join(', ')}</UIText>
        </IconSection>
      )}
      {age_groups.length > 0 && (
        <IconSection icon={userGroup} title="LABEL_AGE_GROUP">
          <UIText>{known ? stages.join(', ') : ''}</UIText>
        </IconSection>
      )}
      {state && <When title={proposed ? 'LABEL_PREVIOUS_DATE' : 'LABEL_DATE'} schedule={own} />}
      {proposed && <When title="LABEL_PROPOSED_DATE" schedule={proposed} />}
      {part.seesRequest && !!cancel_reason && (proposed || state === EventState.REJECTED) && (
        <IconSection icon={message} title="LABEL_REASON">
          <UIText>{cancel_reason}</UIText>
        </IconSection>
      )}
      {payment_required && (
        <IconSection icon={banknote} title="LABEL_COST">
          {part.isPaid ? (
            // The price may have changed since, and the school doesn’t tell what was paid.
            <UIText text="LABEL_PAID" weight="semiBold" color="success.700" />
          ) : (
            !!payment_amount && (
              <UIText>
                {`${payment_amount} `}
                <UIText weight="semiBold" color="error.700">
                  ({nameValue('unpaid')})
                </UIText>
              </UIText>
            )
          )}
        </IconSection>
      )}
      {attachments.length > 0 && <Attachments attachments={attachments} />}
    </View>
  )
}

function When({ title, schedule }: { title: string; schedule: Schedule }) {
  const { start_date, end_date = start_date, start_time, end_time } = schedule
  return (
    <IconSection icon={calendar} title={title}>
      <View style={{ gap: 4 }}>
        <UIText weight="semiBold">{start_date ? spellDays(start_date, end_date!) : '-'}</UIText>
        {start_time && <UIText>{DateUtils.formatTimeRange(start_time, end_time)}</UIText>}
      </View>
    </IconSection>
  )
}

const spellDays = (first: string, last: string) =>
  first === last ? DateUtils.formatLongDate(first) : DateUtils.formatDateRange(first, last)
