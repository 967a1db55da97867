import { skipToken } from '@reduxjs/toolkit/query'
import { useIsFocused, useLocalSearchParams } from 'expo-router'
import { View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { useCreateEventMutation, useEventQuery, useEventTypesQuery, useUpdateEventMutation } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { DescripPrefilledEvents, TimedEvents } from '@/core/enums/events'
import { translate, written } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { fullName } from '@/core/utils/fullName'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { FoldedText } from '@/ui/basics/FoldedText'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import type { FormWrite } from '@/ui/entries/formSession'
import { type DropdownItem, LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { EditorForm } from '@/ui/forms/EditorForm'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'
import { themed } from '@/ui/theme/theme'
import {
  childrenToChoose,
  type RequestForm,
  type RequestParams,
  startRequest,
  toRequestBody,
  toRequestForm,
} from './requestRules'

const { compose, required } = CommonValidators

const notBeforeStart = (end: unknown, form?: object) =>
  String(end) < ((form as Partial<RequestForm>).start_time ?? '') ? 'End time cannot be before start time' : undefined

const isOneOf = (names: Record<string, string>, name?: string) => Object.values(names).includes(name ?? '')

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  form: { width: '100%', maxWidth: 640, padding: theme.space(4) },
  section: { gap: theme.space(2) },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(4) },
  time: { flexGrow: 1, flexBasis: 140 },
}))

/** Asks the school for an event, or changes what was asked for while the school hasn't answered. */
export default function RequestEventForm() {
  const styles = useStyles()
  const { eventId, ...type } = useLocalSearchParams<RequestParams & { eventId?: string }>()
  return (
    <View style={styles.page}>
      <PageTitle>{eventId ? 'LABEL_EDIT_REQUESTED_EVENT' : 'LABEL_REQUEST_EVENT'}</PageTitle>
      {/* The page lives on behind others, and reads anew what has changed meanwhile. */}
      {useIsFocused() &&
        (eventId ? (
          <ChangedRequest key={eventId} id={eventId} typeId={type.eventTypeId} />
        ) : (
          <NewRequest type={type} />
        ))}
    </View>
  )
}

function NewRequest({ type }: { type: RequestParams }) {
  const { eventTypeId, referenceName } = type
  const parentId = useUserAuthority().currentUser?._id
  const types = useEventTypesQuery(undefined, readOnReturn)
  const family = useMyChildrenQuery(parentId ? { parentId } : skipToken)
  const [createEvent] = useCreateEventMutation()

  if (!types.currentData || !family.currentData) return <MissingAnswers reads={[types, family]} />

  const eventType = types.currentData.find(({ _id }) => _id === eventTypeId)
  const children = childrenToChoose(family.currentData.children, referenceName)
  return (
    <RequestFields
      key={eventTypeId}
      start={{
        ...startRequest(type, isOneOf(DescripPrefilledEvents, referenceName)),
        selectedChild: children.length === 1 ? children[0]!._id : undefined,
      }}
      referenceName={referenceName}
      days={eventType?.available_dates}
      family={children.map(({ _id, basic_profile }) => ({
        name: written(fullName(basic_profile)),
        value: _id,
        avatar: basic_profile.avatar?.url,
      }))}
      onSave={form => createEvent(toRequestBody(form, eventType?._id))}
    />
  )
}

function ChangedRequest({ id, typeId }: { id: string; typeId?: string }) {
  const types = useEventTypesQuery(undefined, readOnReturn)
  const read = useEventQuery({ id }, readOnReturn)
  const event = useOpeningAnswer(read)?.event
  const [updateEvent] = useUpdateEventMutation()

  if (!types.currentData || !event) {
    // What lay in store may be older than what the school has answered meanwhile.
    return <MissingAnswers reads={[types, { ...read, currentData: event }]} />
  }

  const eventType = types.currentData.find(({ _id }) => _id === (typeId || event.event_type?._id))
  const child = event.requester_profile?.child_profile
  return (
    <RequestFields
      isChange
      start={toRequestForm(event)}
      referenceName={event.reference_name}
      days={eventType?.available_dates}
      family={child ? [{ name: written(child.name), value: child._id }] : []}
      onSave={form => updateEvent({ id, body: toRequestBody(form, eventType?._id) })}
    />
  )
}

type RequestFieldsProps = {
  start: Partial<RequestForm>
  referenceName?: string
  /** Those for which the type can be asked, past ones among them. */
  days?: string[]
  family: DropdownItem<string>[]
  /** The child stays. */
  isChange?: boolean
  onSave: FormWrite<RequestForm>['onSave']
}

function RequestFields({ start, referenceName, days = [], family, isChange = false, onSave }: RequestFieldsProps) {
  const styles = useStyles()
  const router = useExtendedRouter()
  const today = useToday()
  const isTimed = isOneOf(TimedEvents, referenceName)
  // The calendar opens on the first of them.
  const ahead = days.filter(day => day >= today)
  return (
    <PageScroll>
      <EditorForm<RequestForm>
        label={start.name}
        initialValues={start}
        submitText={isChange ? 'BTN_UPDATE' : 'BTN_ADD'}
        testID="requestEventBtn"
        waitsForValid
        keptAs={`request for ${start.id}`}
        onSave={onSave}
        onSaved={({ start_date, start_time }) =>
          router.push(`/my-calendar?${new URLSearchParams({ eventDate: start_date, eventStartTime: start_time })}`)
        }
        onCancel={router.back}
        style={styles.form}
      >
        <UIText text="HINT_REQUEST_EVENT_DETAILS" size={12} color="black60" />
        <UIText heading={1} size={24} weight="semiBold">
          {start.name}
        </UIText>
        {isOneOf(DescripPrefilledEvents, referenceName) ? (
          <FoldedText more="LABEL_SEE_MORE" less="LABEL_HIDE">
            {start.description}
          </FoldedText>
        ) : (
          <View style={styles.section}>
            <UIText text="LABEL_EVENT_DESCRIPTION" weight="semiBold" />
            <LuField name="description" validate={required}>
              {input => (
                <LuTextArea {...input} aria-label={translate('LABEL_EVENT_DESCRIPTION')} testID="eventDescription" />
              )}
            </LuField>
          </View>
        )}
        <LuField
          name="start_date"
          validate={required}
          error={ahead.length === 0 && !start.start_date ? 'This type of event has no days ahead.' : undefined}
        >
          {input => <LuDatePicker {...input} label="LABEL_START_DATE" enabledDatesString={ahead} />}
        </LuField>
        <View style={styles.times}>
          <LuField name="start_time" validate={required} style={styles.time}>
            {/* A type without times leaves them to the family. */}
            {input => (
              <LuTimePicker {...input} label="LABEL_START_TIME" disabled={isTimed && Boolean(start.start_time)} />
            )}
          </LuField>
          <LuField name="end_time" validate={compose(required, notBeforeStart)} style={styles.time}>
            {input => <LuTimePicker {...input} label="LABEL_END_TIME" disabled={isTimed && Boolean(start.end_time)} />}
          </LuField>
        </View>
        <View style={styles.section}>
          <UIText text="LABEL_CHILD" weight="semiBold" />
          <UIText text="HINT_PICK_CHILD_EVENT" size={12} color="black60" />
          <LuField name="selectedChild" validate={required}>
            {input => (
              <LuDropdown
                {...input}
                items={family}
                label="LABEL_SELECT_CHILD"
                testID="childDropdown"
                placement="top"
                disabled={isChange}
              />
            )}
          </LuField>
        </View>
      </EditorForm>
    </PageScroll>
  )
}
