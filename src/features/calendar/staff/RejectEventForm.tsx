import type { ReactNode } from 'react'
import { type EventRow, useUpdateEventMutation } from '@/core/api/events'
import { FormValidators } from '@/core/utils/FormValidators'
import { ScheduleFields } from '@/features/calendar/parts/ScheduleFields'
import { useSeenEvent } from '@/features/calendar/parts/useSeenEvent'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { Note } from '@/ui/notes/Note'
import { type Rejection, rejectionBody } from './rejection'

type RejectEventFormProps = {
  event: EventRow
  onCancel: () => void
  onRejected: () => void
  /** What is known of the request, above the fields. */
  children: ReactNode
}

/** Says no to a request, and perhaps proposes another date. */
export function RejectEventForm({ event, onCancel, onRejected, children }: RejectEventFormProps) {
  const [updateEvent] = useUpdateEventMutation()
  const isSeen = useSeenEvent(event)
  return (
    <EditorForm<Rejection>
      at="panel"
      label="LABEL_SET_EVENT_REJECTED"
      submitText="BTN_CONFIRM"
      keptAs={`rejection of ${event.ref_id}`}
      onSave={async values =>
        (await isSeen()) ? updateEvent({ id: event.ref_id, body: rejectionBody(values) }) : undefined
      }
      onSaved={onRejected}
      onCancel={onCancel}
      style={{ gap: 20 }}
    >
      {({ values: { isReschedule } }) => (
        <>
          {children}
          <Note label="HINT_SUGGEST_DATE" info="HINT_RESCHEDULE_EVENT" />
          <LuField name="cancel_reason" validate={FormValidators.required}>
            {input => <LuInput {...input} label="LABEL_REASON" />}
          </LuField>
          <LuField<boolean> name="isReschedule">
            {({ value, onChange }) => (
              <LuCheckbox isChecked={Boolean(value)} onChange={onChange}>
                HINT_EVENT_RESCHEDULE
              </LuCheckbox>
            )}
          </LuField>
          {isReschedule && <ScheduleFields prefix="propose_" days={event.event_type?.available_dates} />}
        </>
      )}
    </EditorForm>
  )
}
