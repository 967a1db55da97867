import type { Attachment } from '@/core/api/attachments'
import type { Event, EventBody, EventRsvpQuestion, EventSchedule, EventType } from '@/core/api/events'
import { DescripPrefilledEvents, EventState } from '@/core/enums/events'
import type { PickedPerson } from '@/ui/forms/PeopleSearchField'

/** What the office enters about an event. Whoever is picked is kept with name and photo, for the chips. */
export type EventValues = Partial<EventSchedule> & {
  /** A known event, as the school has it. */
  event?: Event
  event_type_id?: string
  name?: string
  description?: string
  banner?: Partial<Attachment> | null
  attachments: Attachment[]
  staffs: PickedPerson[]
  children: PickedPerson[]
  group_ids: string[]
  age_groups: string[]
  payment_required: boolean
  payment_amount: string
  questions: EventRsvpQuestion[]
}

const idsOf = (records: readonly { _id: string }[] = []) => records.map(({ _id }) => _id)

/** What the form begins with: a new event, or one with its questions. */
export function toValues(event?: Event, questions: EventRsvpQuestion[] = []): EventValues {
  const { name, description, banner, start_date, end_date, start_time, end_time } = event ?? {}
  const cost = Number(event?.payment_amount ?? 0)
  return {
    event,
    name,
    description,
    banner,
    start_date,
    end_date,
    start_time,
    end_time,
    questions,
    event_type_id: event?.event_type?._id,
    attachments: event?.attachments ?? [],
    staffs: event?.staffs ?? [],
    children: event?.children ?? [],
    group_ids: idsOf(event?.groups),
    age_groups: event?.age_groups ?? [],
    payment_required: cost !== 0,
    payment_amount: cost === 0 ? '' : String(cost),
  }
}

const times = ['start_date', 'end_date', 'start_time', 'end_time'] as const

/**
 * What the school is sent of a form, and with it a new state. A known event travels back whole, but for its state and, as
 * long as it isn't moved here, its dates: a parent may be accepting those that were proposed.
 */
export function toBody(values: EventValues, state?: EventState): EventBody {
  const { event, questions: _, staffs, children, payment_required, payment_amount, ...entered } = values
  const body: EventBody['event'] = {
    ...event,
    ...entered,
    state,
    payment_required,
    payment_amount: payment_required ? payment_amount : 0,
    staff_ids: idsOf(staffs),
    children_ids: idsOf(children),
  }
  const isLeft = event && !state && !isMoved(event, values)
  for (const time of times) {
    if (isLeft) body[time] = undefined
    // Parents read and accept what was proposed.
    body[`propose_${time}`] = isLeft || event?.state !== EventState.RESCHEDULED ? undefined : values[time]
  }
  return { event: body }
}

const prefilled: readonly string[] = Object.values(DescripPrefilledEvents)

const textsOf = ({ name, description, reference_name = '', start_time, end_time, banner }: Partial<EventType>) => ({
  name,
  start_time,
  end_time,
  banner,
  description: prefilled.includes(reference_name) ? description : '',
})

/** What a new event takes over from the type that is chosen for it. What somebody has entered themselves stays. */
export function textsToTake(values: EventValues, before: Partial<EventType> = {}, chosen: EventType) {
  const old = textsOf(before)
  const isFree = (name: keyof typeof old) => !values[name] || values[name] === old[name]
  return Object.fromEntries(Object.entries(textsOf(chosen)).filter(([name]) => isFree(name as keyof typeof old)))
}

/** Whether the form holds another time than the one that a parent asked for. */
export const isMoved = (asked: Event, values: EventValues) => times.some(name => values[name] !== asked[name])

const invited = ['staffs', 'group_ids', 'children', 'age_groups'] as const

/**
 * The fields that say whom an event is for. Public holidays concern age groups, everything else the people and rooms that
 * it names. Whoever is named already can be seen, and taken off, whatever the type.
 */
export const audienceFields = (typeName: string | undefined, values: Pick<EventValues, (typeof invited)[number]>) =>
  invited.filter(name => (name === 'age_groups') === (typeName === 'Holidays') || values[name].length > 0)

/** Only general events cost something. A cost that is there already can be seen, and taken away, whatever the type. */
export const asksForPayment = (
  typeName: string | undefined,
  { payment_required, payment_amount }: Pick<EventValues, 'payment_required' | 'payment_amount'>,
) => !!typeName?.startsWith('General') || payment_required || payment_amount !== ''
