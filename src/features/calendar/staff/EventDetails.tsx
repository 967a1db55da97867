import banknote from 'lucide/dist/esm/icons/banknote.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import door from 'lucide/dist/esm/icons/door-open.mjs'
import tag from 'lucide/dist/esm/icons/tag.mjs'
import text from 'lucide/dist/esm/icons/text-align-start.mjs'
import users from 'lucide/dist/esm/icons/users.mjs'
import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import type { Event } from '@/core/api/events'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { EventStateBadge } from '@/features/calendar/parts/EventStateBadge'
import { describeSchedule, schedulesOf } from '@/features/calendar/parts/schedules'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { Attachments } from '@/ui/files/Attachments'
import { IconFact } from '@/ui/layout/IconFact'
import { EventHeading } from './EventHeading'
import { RequestingChild } from './RequestingChild'

/** All that the office knows of an event but its guests. Families have their own in `family`. */
export function EventDetails({ event }: { event: Event }) {
  const { name, state, description, event_type, requester_profile, groups, age_groups, payment_amount } = event
  const { attachments = [] } = event
  const { own, proposed } = schedulesOf(event)
  return (
    <View style={{ gap: 20 }}>
      <EventHeading name={name}>
        <EventStateBadge state={state} />
      </EventHeading>
      <RequestingChild child={requester_profile?.child_profile} />
      <IconFact icon={tag} label="LABEL_EVENT_TYPE">
        {event_type?.name}
      </IconFact>
      <IconFact icon={text} label={StringUtils.capitalizeFirstLetter(translate('LABEL_DESCRIPTION'))}>
        {description || '-'}
      </IconFact>
      <IconFact icon={clock} label={proposed ? 'LABEL_PREVIOUS_SCHEDULE' : 'LABEL_SCHEDULE'}>
        {describeSchedule(own)}
      </IconFact>
      {proposed && (
        <IconFact icon={clock} label="LABEL_PROPOSED_SCHEDULE">
          {describeSchedule(proposed)}
        </IconFact>
      )}
      {age_groups?.length !== 0 && (
        <IconFact icon={users} label="LABEL_AGE_GROUP">
          <AgeGroupNames ids={age_groups} />
        </IconFact>
      )}
      {groups?.length !== 0 && (
        <IconFact icon={door} label="LABEL_ROOM">
          {groups?.map(group => group.name).join(', ')}
        </IconFact>
      )}
      {payment_amount !== 0 && (
        <IconFact icon={banknote} label="LABEL_COST">
          {payment_amount}
        </IconFact>
      )}
      {attachments.length > 0 && <Attachments attachments={attachments} />}
    </View>
  )
}

function AgeGroupNames({ ids = [] }: { ids?: string[] }) {
  const { data, isError, refetch } = useAgeGroupStagesQuery()
  if (!data && isError) return <RetryButton onPress={refetch} />
  const names = ids.map(id => nameValue(data?.stages.find(({ _id }) => _id === id)?.name))
  return <UIText>{names.filter(Boolean).join(', ')}</UIText>
}
