import x from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import {
  type EventType,
  type EventTypeBody,
  eventsApi,
  useCreateEventTypeMutation,
  useUpdateEventTypeMutation,
} from '@/core/api/events'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { TimedEvents } from '@/core/enums/events'
import { DateUtils } from '@/core/utils/DateUtils'
import { FormValidators } from '@/core/utils/FormValidators'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { BannerField } from '@/ui/files/BannerField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormOverlay } from '@/ui/overlays/FormOverlay'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { themed } from '@/ui/theme/theme'

const { compose, required } = FormValidators
const timed: (string | undefined)[] = Object.values(TimedEvents)

type CreateEventTypeProps = {
  isOpen: boolean
  onClose: () => void
  /** The type to change; a new one without it. */
  eventType?: EventType
}

const useStyles = themed(theme => ({
  box: {
    width: 720,
    maxWidth: '94%',
    maxHeight: '94%',
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
  section: { gap: theme.space(2) },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(4) },
  half: { flexGrow: 1, flexBasis: 200 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3) },
}))

/** Adds a kind of event, or changes one. */
export function CreateEventType({ isOpen, onClose, eventType }: CreateEventTypeProps) {
  const styles = useStyles()
  const user = useUserAuthority().currentUser
  const [create] = useCreateEventTypeMutation()
  const [update] = useUpdateEventTypeMutation()
  const readTypes = useReadAnew(eventsApi.endpoints.eventTypes)

  function save(values: EventType) {
    const body: EventTypeBody = { event_type: { ...values, user_id: user!._id } }
    return eventType ? update({ id: eventType._id, body }) : create(body)
  }

  return (
    <FormOverlay isOpen={isOpen} onClose={onClose} keepsOnPressOutside>
      <View style={styles.box}>
        <OverlayHeader title="LABEL_EVENT_TYPE" onClose={onClose} closeTestID="EventModalClose" />
        <EditorForm<EventType>
          at="panel"
          initialValues={eventType}
          keptAs={`event type ${eventType?._id ?? ''}`}
          latest={() => latestOf(readTypes(), types => types.find(({ _id }) => _id === eventType?._id))}
          onSave={save}
          onSaved={onClose}
          onCancel={onClose}
          testID="btnSave"
          style={{ gap: 20 }}
        >
          <LuField name="name" validate={required}>
            {input => <LuInput {...input} label="LABEL_EVENT_TYPE" />}
          </LuField>
          <View style={styles.section}>
            <UIText text="LABEL_EVENT_DESCRIPTION" weight="semiBold" />
            <LuField name="description" validate={required}>
              {input => <LuTextArea {...input} testID="EventDescriptionField" aria-label="Event description" />}
            </LuField>
          </View>
          <View style={styles.section}>
            <UIText text="LABEL_UPLOAD_EVENT_BANNER" weight="semiBold" />
            <LuField<Partial<Attachment> | null>
              name="banner"
              validate={banner => required((banner as EventType['banner'])?.url)}
            >
              {({ value, onChange }) => <BannerField value={value} onChange={onChange} />}
            </LuField>
          </View>
          <LuField<string[]> name="available_dates" validate={hasDate}>
            {input => <AvailableDates {...input} />}
          </LuField>
          {timed.includes(eventType?.reference_name) && (
            <View style={styles.row}>
              <LuField name="start_time" validate={required} style={styles.half}>
                {input => <LuTimePicker {...input} label="LABEL_START_TIME" />}
              </LuField>
              <LuField name="end_time" validate={compose(required, endsAfterStart)} style={styles.half}>
                {input => <LuTimePicker {...input} label="LABEL_END_TIME" />}
              </LuField>
            </View>
          )}
        </EditorForm>
      </View>
    </FormOverlay>
  )
}

const hasDate = (dates: unknown) =>
  (dates as string[] | undefined)?.length ? undefined : 'ERROR_ADD_AT_LEAST_ONE_DATE'

const endsAfterStart = (end: unknown, values?: object) =>
  String(end) < ((values as EventType).start_time ?? '') ? 'End time cannot be before start time' : undefined

type AvailableDatesProps = {
  value: string[]
  onChange: (dates: string[]) => void
  onFocus: () => void
  onBlur: () => void
}

/** The days for which families can ask. Past ones stay unseen until others are picked. */
function AvailableDates({ value, onChange, onFocus, onBlur }: AvailableDatesProps) {
  const styles = useStyles()
  const today = useToday()
  const dates = value || []
  const ahead = dates.filter(date => date >= today)
  return (
    <View style={styles.section}>
      <UIText text="HINT_SET_EVENT_AVAILABILITY" weight="semiBold" color="black60" />
      <LuDatePicker
        multi
        label="LABEL_AVAILABLE_DATES"
        value={ahead}
        minDate={today}
        onChange={onChange}
        onFocus={onFocus}
        onBlur={onBlur}
      />
      <View style={styles.chips}>
        {ahead.map(date => (
          <LuChipItem
            key={date}
            variant="outline"
            rightIconName={x}
            iconDisabled
            onSelectionChange={() => onChange(dates.filter(other => other !== date))}
          >
            {DateUtils.formatDate(date)}
          </LuChipItem>
        ))}
      </View>
    </View>
  )
}
