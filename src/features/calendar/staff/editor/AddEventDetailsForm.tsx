import { useState } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { type Event, type EventType, useEventTypesQuery } from '@/core/api/events'
import { EventState } from '@/core/enums/events'
import { translate, written } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { ScheduleFields } from '@/features/calendar/parts/ScheduleFields'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { ColorChips } from '@/ui/choices/ColorChips'
import { YesNoRadio } from '@/ui/choices/YesNoRadio'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { AttachmentList } from '@/ui/files/AttachmentList'
import { BannerField } from '@/ui/files/BannerField'
import { ChildSearchField } from '@/ui/forms/ChildSearchField'
import { FormSection } from '@/ui/forms/FormSection'
import { GroupsMultiSelect } from '@/ui/forms/GroupsMultiSelect'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { AgeGroupSelect } from './AgeGroupSelect'
import { asksForPayment, audienceFields, type EventValues, isMoved, textsToTake } from './eventForm'
import { StaffSearchField } from './StaffSearchField'

const { compose, number, required } = FormValidators

/** What an event is, when it takes place, whom it is for and what it costs; fields of the form around it. */
export function AddEventDetailsForm({ event }: { event?: Event }) {
  const form = useForm<EventValues>()
  const { values } = useFormState<EventValues>({ subscription: { values: true } })
  const { data: types, isError, refetch } = useEventTypesQuery()
  // The type of a known event may have been deleted since.
  const type = types?.find(({ _id }) => _id === values.event_type_id) ?? event?.event_type

  function choose(id: string) {
    if (id === values.event_type_id) return
    const chosen: EventType = types!.find(({ _id }) => _id === id)!
    form.batch(() => {
      form.change('event_type_id', id)
      if (event) return
      for (const [name, value] of Object.entries(textsToTake(values, type, chosen)))
        form.change(name as keyof EventValues, value)
    })
  }

  return (
    <>
      <FormSection title="LABEL_EVENT_TYPE">
        {isError && !types ? (
          <RetryButton onPress={refetch} />
        ) : (
          <LuField name="event_type_id" validate={required} style={{ minHeight: 44 }}>
            {({ value }) => (
              <ColorChips
                aria-label="LABEL_EVENT_TYPE"
                options={(types ?? []).map(({ _id, name }) => ({ value: _id, label: written(name) }))}
                value={value}
                onChange={choose}
              />
            )}
          </LuField>
        )}
      </FormSection>
      <LuField name="name" validate={required}>
        {input => <LuInput {...input} label="LABEL_EVENT_NAME" />}
      </LuField>
      <FormSection title="LABEL_EVENT_DESCRIPTION">
        <LuField name="description" validate={required}>
          {input => <LuTextArea {...input} aria-label={translate('LABEL_EVENT_DESCRIPTION')} />}
        </LuField>
      </FormSection>
      <FormSection title="LABEL_UPLOAD_EVENT_BANNER">
        <BannerField value={values.banner} onChange={banner => form.change('banner', banner)} />
      </FormSection>
      <FormSection title="LABEL_SCHEDULE">
        {!values.event_type_id && (
          <UIText size={12} color="black60">
            Choose the type of the event first: it has its own days.
          </UIText>
        )}
        <ScheduleFields days={type?.available_dates} after="event_type_id" />
        {event?.state === EventState.REQUESTED && isMoved(event, values) && (
          <UIInfoCard
            variant="warning"
            info={`${event.requester_profile?.name} isn’t asked whether this suits them. To ask first, go back, press “Reject” and propose the new date.`}
          />
        )}
      </FormSection>
      <AttachmentList />
      <UIText text="HINT_CHOOSE_WHO_CAN_JOIN" heading={3} size={16} weight="semiBold" style={{ marginTop: 8 }} />
      <Audience key={type?._id} typeName={type?.name} />
      {asksForPayment(type?.name, values) && <Payment />}
    </>
  )
}

/** Whom the event is for. A field that was emptied here stays, for whoever changes their mind. */
function Audience({ typeName }: { typeName?: string }) {
  const { change } = useForm<EventValues>()
  const { values } = useFormState<EventValues>({ subscription: { values: true } })
  const { staffs, children, group_ids, age_groups } = values
  const fields = audienceFields(typeName, values)
  const [fieldsAtFirst] = useState(fields)
  const isShown = (name: (typeof fields)[number]) => fields.includes(name) || fieldsAtFirst.includes(name)

  const add = (name: 'group_ids' | 'age_groups') => (id: string) => change(name, [...values[name], id])
  const remove = (name: 'group_ids' | 'age_groups') => (id: string) =>
    change(
      name,
      values[name].filter(other => other !== id),
    )
  const dismiss = (name: 'staffs' | 'children') => (id: string) =>
    change(
      name,
      values[name].filter(({ _id }) => _id !== id),
    )
  return (
    <>
      {isShown('age_groups') && (
        <FormSection title="LABEL_AGE_GROUP_OPTIONAL">
          <AgeGroupSelect
            value={age_groups}
            onSelectAgeGroup={add('age_groups')}
            onRemoveAgeGroup={remove('age_groups')}
          />
        </FormSection>
      )}
      {isShown('staffs') && (
        <StaffSearchField
          label="LABEL_STAFFS"
          value={staffs}
          onSelectStaff={teacher => change('staffs', [teacher, ...staffs])}
          onRemoveStaff={dismiss('staffs')}
        />
      )}
      {isShown('group_ids') && (
        <FormSection title="LABEL_CLASSROOM_OPTIONAL">
          <GroupsMultiSelect value={group_ids} onSelectGroup={add('group_ids')} onRemoveGroup={remove('group_ids')} />
        </FormSection>
      )}
      {isShown('children') && (
        <ChildSearchField
          label="LABEL_PARENTS_OF_CHILDREN_OPTIONAL"
          value={children}
          onSelectParent={child => change('children', [...children, child])}
          onRemoveParent={dismiss('children')}
        />
      )}
    </>
  )
}

function Payment() {
  const { change } = useForm<EventValues>()
  const { values } = useFormState<EventValues>({ subscription: { values: true } })
  return (
    <FormSection title="QUEST_INCLUDE_PAYMENT">
      <YesNoRadio
        aria-label="QUEST_INCLUDE_PAYMENT"
        value={values.payment_required}
        onChange={isPaid => change('payment_required', isPaid)}
      />
      {values.payment_required && (
        <LuField name="payment_amount" validate={compose(required, price)}>
          {input => <LuInput {...input} label="CHF" inputMode="decimal" />}
        </LuField>
      )}
    </FormSection>
  )
}

/** Whole francs, or with up to two decimals. */
const price = (amount: unknown) => number(String(amount).replace(/\.\d{1,2}$/, ''))
