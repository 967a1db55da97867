import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import pencil from 'lucide/dist/esm/icons/pencil-line.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import tag from 'lucide/dist/esm/icons/tag.mjs'
import { View } from 'react-native'
import type { EventRow } from '@/core/api/events'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { ownEmail } from '@/core/utils/ownEmail'
import { UIText } from '@/ui/basics/UIText'
import { Attachments } from '@/ui/files/Attachments'
import { IconFact } from '@/ui/layout/IconFact'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { RequestingChild } from './RequestingChild'

const useStyles = themed(theme => ({
  details: { gap: theme.space(5) },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(4) },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 260 },
  type: { alignSelf: 'flex-start', paddingHorizontal: theme.space(2), paddingVertical: 2, borderRadius: 2 },
}))

/** Who asks for what, and when. */
export function EventRequestDetails({ event }: { event: EventRow }) {
  const styles = useStyles()
  const { name, description, event_type, requester_profile: requester, requested_schedule, attachments = [] } = event
  return (
    <View style={styles.details}>
      <UIText text="LABEL_EVENT_REQUESTED_BY" heading={3} size={16} weight="semiBold" color="black60" />
      {requester && (
        <View style={styles.row}>
          <View style={styles.half}>
            <Person name={requester.name} photo={requester.avatar?.url} about={ownEmail(requester.email)} />
          </View>
          {requester.child_profile && (
            <View style={styles.half}>
              <RequestingChild child={requester.child_profile} />
            </View>
          )}
        </View>
      )}
      <View style={styles.row}>
        <IconFact icon={tag} label="LABEL_EVENT_TYPE" style={styles.half}>
          <View style={[styles.type, { backgroundColor: ColorUtils.seedColor(event_type?.name) }]}>
            <UIText color="black">{event_type?.name}</UIText>
          </View>
        </IconFact>
        <IconFact icon={pencil} label="LABEL_EVENT_NAME" style={styles.half}>
          {name}
        </IconFact>
      </View>
      <IconFact icon={calendar} label="LABEL_DATE">
        {requested_schedule || '-'}
      </IconFact>
      <IconFact icon={note} label="LABEL_NOTES">
        {description || '-'}
      </IconFact>
      <Attachments attachments={attachments} />
    </View>
  )
}
