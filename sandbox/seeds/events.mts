import type { Event, EventRsvpQuestion, EventSchedule, EventType, RsvpAnswersBody } from '../../src/core/api/events.ts'
import type { BookingState } from '../../src/core/enums/events.ts'
import { addDays, monthStart, spoken, today } from '../days.mts'
import { settings } from '../settings.mts'
import type { Child } from './children.mts'
import { idOf } from './ids.mts'
import { stages } from './stages.mts'

/** An event as the school keeps it. Who is invited follows from whom it names. */
export type StoredEvent = EventSchedule &
  Pick<
    Event,
    | '_id'
    | 'ref_id'
    | 'name'
    | 'description'
    | 'state'
    | 'created_at'
    | 'banner'
    | 'attachments'
    | 'requested_schedule'
    | 'before_update_dates'
    | 'propose_start_date'
    | 'propose_end_date'
    | 'propose_start_time'
    | 'propose_end_time'
    | 'cancel_reason'
  > & {
    type: EventType
    requester?: { user_id: string; child_id: string }
    /** In CHF; 0 for what is free. */
    payment_amount: number
    // Rooms, children and staff by the ids that lists call `ref_id`.
    group_ids: string[]
    children_ids: string[]
    staff_ids: string[]
    age_groups: string[]
    questions: (EventRsvpQuestion & { _id: string })[]
    // By the ids of parents.
    answers: Map<string, RsvpAnswersBody['answers']>
    bookings: Map<string, BookingState>
    payers: Set<string>
  }

type Named = EventSchedule & Pick<StoredEvent, '_id' | 'ref_id' | 'name' | 'type' | 'created_at'>

/** An event about which nothing else is known yet: free, for everybody, and nobody has answered. */
export const newEvent = (known: Named & Partial<StoredEvent>): StoredEvent => ({
  state: 'approved',
  payment_amount: 0,
  group_ids: [],
  children_ids: [],
  staff_ids: [],
  age_groups: [],
  questions: [],
  answers: new Map(),
  bookings: new Map(),
  payers: new Set(),
  ...known,
})

/** "4 March, 09:00 – 10:00" */
export const scheduleInWords = ({ start_date, end_date, start_time, end_time }: EventSchedule) =>
  `${[...new Set([start_date, end_date])].map(spoken).join(' – ')}, ${start_time} – ${end_time}`

const [mara, jonas] = [idOf('parent@oakvane.test'), idOf('parent2@oakvane.test')]
const noa = idOf('teacher@oakvane.test')
const roomRef = (name: string) => idOf(`room ${name}, by reference`)

const file = (blob: string, file_name?: string) => ({ url: `${settings.site}/storage/${blob}`, blob, file_name })

const question = (
  content: string,
  question_type: EventRsvpQuestion['question_type'],
  ...options: string[]
): StoredEvent['questions'][number] => ({
  _id: idOf(`question ${content}`),
  content,
  question_type,
  ...(options.length > 0 && { question_options: options.map(content => ({ content })) }),
})

const everyKind = [
  question('Who brings the child?', 'short_question'),
  question('Is there anything that we should know?', 'long_question'),
  question('Do you help with the soup?', 'radio_button', 'Yes', 'No', 'Perhaps'),
  question('What do you bring along?', 'check_box', 'Bread', 'Cake', 'Fruit', 'A lantern'),
  question('Where do you join us?', 'drop_down', 'At the school', 'At the lake'),
  question('On which day do you bring the lantern?', 'date'),
  question('When do you have to leave?', 'time'),
]

const series = [
  'Music Morning',
  'Library Visit',
  'Baking Day',
  'Yoga for Children',
  'Forest Walk',
  'Theatre Rehearsal',
  'Toy Exchange',
  'Swimming',
  'Parents’ Café',
  'Photo Day',
  'Story Evening',
]
const farOff = ['School Concert', 'Sports Day', 'Open House', 'Museum Trip', 'Flea Market', 'Farm Visit']

/**
 * Twenty-five approved events touch this month and thirty-one this year, whatever the date: what is ahead is never
 * later than the end of the month, on whose last day it is all today.
 */
export function seedEvents(children: Child[], types: EventType[]): StoredEvent[] {
  let count = 0
  const month = monthStart(today())
  const monthEnd = addDays(monthStart(today(), 1), -1)
  const ahead = (days: number) => [addDays(today(), days), monthEnd].sort()[0]!
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const at = (start_date: string, start_time: string, end_time: string, end_date = start_date): EventSchedule => ({
    start_date,
    end_date,
    start_time,
    end_time,
  })

  function event(name: string, typeName: string, schedule: EventSchedule, rest: Partial<StoredEvent> = {}) {
    count += 1
    const _id = idOf(`event ${count}`)
    const type = types.find(type => type.name === typeName)!
    const planned = addDays([schedule.start_date, today()].sort()[0]!, -3 - (count % 9))
    return newEvent({
      _id,
      ref_id: idOf(`${_id}, by reference`),
      name,
      type,
      ...schedule,
      created_at: new Date(`${planned}T09:${String(count).padStart(2, '0')}:00`).toISOString(),
      ...rest,
    })
  }
  const general = (name: string, schedule: EventSchedule, rest?: Partial<StoredEvent>) =>
    event(name, 'General Events', schedule, rest)

  function request(user_id: string, childName: string, typeName: string, day: string, rest?: Partial<StoredEvent>) {
    const child = named(childName)
    const { start_time = '14:00', end_time = '15:00' } = types.find(({ name }) => name === typeName)!
    const schedule = at(day, start_time, end_time)
    return event(typeName, typeName, schedule, {
      state: 'requested',
      requester: { user_id, child_id: child._id },
      children_ids: [child.ref_id],
      requested_schedule: scheduleInWords(schedule),
      ...rest,
    })
  }
  const proposal = (schedule: EventSchedule) => ({
    ...schedule,
    propose_start_date: schedule.start_date,
    propose_end_date: schedule.end_date,
    propose_start_time: schedule.start_time,
    propose_end_time: schedule.end_time,
    state: 'rescheduled' as const,
  })

  return [
    general('Morning Circle', at(today(), '08:15', '08:30')),
    general('Singing Together', at(today(), '09:00', '09:40'), { description: 'All rooms meet in the hall.' }),
    general('Puppet Theatre', at(today(), '10:00', '10:41'), { age_groups: [stages[2]!._id, stages[3]!._id] }),
    ...['Acorn', 'Beech', 'Cedar', 'Dogwood', 'Elm', 'Fir'].map(room =>
      general(`Parents’ Hour: ${room}`, at(today(), '13:00', '14:00'), { group_ids: [roomRef(room)] }),
    ),
    general('Book Week', at(addDays(today(), -1), '11:00', '11:45', addDays(today(), 1)), {
      description: 'Bring your favourite book.\nWe read to each other every day.',
    }),
    general('Lantern Party', at(ahead(3), '16:00', '18:30'), {
      description: 'We walk to the lake with our lanterns.\nAfterwards there is soup for everybody.',
      attachments: [file('packing-list.pdf', 'Packing list.pdf'), file('menu.pdf')],
      staff_ids: [noa],
      group_ids: ['Acorn', 'Cedar', 'Pine'].map(roomRef),
      questions: everyKind,
      bookings: new Map([[jonas, 'accepted']]),
      answers: new Map([
        [
          jonas,
          [
            { content: 'Her grandmother' },
            { content: 'Jana is a little afraid of the dark.\nShe would like to walk beside Noa.' },
            { content: 'Perhaps' },
            { selected_options: [{ content: 'A lantern' }, { content: 'Cake' }] },
            { content: 'At the lake' },
            { content: ahead(2) },
            { content: '18:15' },
          ].map((answer, i) => ({ question_id: everyKind[i]!._id, ...answer })),
        ],
      ]),
    }),
    general('Circus Workshop', at(ahead(4), '14:00', '16:00'), {
      description: 'Juggling, balancing and a small show at the end.',
      payment_amount: 25,
      bookings: new Map([[jonas, 'accepted']]),
      payers: new Set([jonas]),
    }),
    event('Day of the Founders', 'Holidays', at(ahead(5), '08:00', '18:00')),
    request(mara, 'Lena', 'Let’s Chat', ahead(2), {
      state: 'approved',
      description: 'Lena doesn’t sleep well. How is she at school?',
      staff_ids: [noa],
    }),
    ...series.map((name, i) => general(name, at(addDays(month, 2 * i + 1), '15:00', '16:00'))),
    ...farOff.map((name, i) => {
      // Every other month of this year but the current one.
      const months = Array.from({ length: 12 }, (_, i) => `${today().slice(0, 4)}-${String(i + 1).padStart(2, '0')}`)
      const other = months.filter(other => !today().startsWith(other))[2 * i]
      return general(name, at(`${other}-12`, '10:00', '12:00'))
    }),

    general('Pottery', at(ahead(6), '09:30', '11:00'), { state: 'canceled', group_ids: [roomRef('Acorn')] }),
    request(mara, 'Moritz', 'Watch Me Work', ahead(7), { description: 'Moritz wants to show his volcano.' }),
    request(jonas, 'Jana', 'Birthday Visit', ahead(6), {
      description: 'Jana turns four!\n<b>Two cakes</b> & <img src=x onerror="alert(1)"> candles, if a > b.',
      attachments: [file('menu.pdf', 'Cakes.pdf')],
    }),
    request(mara, 'Lena', 'Let’s Chat', addDays(today(), -1), { description: 'About the next school year.' }),
    request(jonas, 'Jana', 'Be Our Guest', ahead(8), {
      ...proposal(at(ahead(9), '13:00', '15:30')),
      before_update_dates: at(ahead(8), '09:00', '11:30'),
      cancel_reason: 'On that day the children are in the forest.',
      payment_amount: 40,
    }),
    request(mara, 'Ida', 'Progress Report', ahead(10), {
      ...proposal(at(ahead(11), '16:30', '17:15')),
      // Its own schedule is the one that was asked for.
      ...at(ahead(10), '17:00', '17:45'),
      cancel_reason: 'Noa is at a course in the evening.',
    }),
    request(mara, 'Moritz', 'Birthday Visit', ahead(5), {
      state: 'rejected',
      cancel_reason: 'There are two birthdays on that day already.',
    }),
  ]
}
