import type { Suppliant, Tour, TourSlot } from '../../src/core/api/tours.ts'
import type { StudentStage } from '../../src/core/enums/students.ts'
import { addDays, addMinutes, listDays, monthStart, today, weekdayOf } from '../days.mts'
import { settings } from '../settings.mts'
import { weekdays } from './care.mts'
import { idOf } from './ids.mts'
import { addressOf } from './people.mts'

/** An hour in which a family can come. Whether it is free shows by the tours. */
export type StoredSlot = Omit<TourSlot, 'available'>

/** A visit as the school keeps it. It has its time by itself: the slot of a visit that was given up may be deleted. */
export type StoredTour = Pick<
  Tour,
  '_id' | 'created_at' | 'start_time' | 'end_time' | 'state' | 'email' | 'completion_notes' | 'slot_id'
> & {
  stages: StudentStage[]
  suppliant?: Suppliant
  teacher_id?: string
  reschedule_counter: number
}

/** `time` is "HH:mm". */
export const newSlot = (day: string, time: string, _id = idOf(`visits on ${day} at ${time}`)): StoredSlot => ({
  _id,
  date: day,
  start_time: `${day}T${time}:00`,
  end_time: `${day}T${addMinutes(time, 60)}`,
})

/** The school day that lies so many of them ahead, or behind. */
export function schoolDay(count: number) {
  let day = today()
  for (let left = Math.abs(count); left > 0; ) {
    day = addDays(day, Math.sign(count))
    if (weekdays.includes(weekdayOf(day))) left--
  }
  return day
}

type Seed = Partial<Omit<StoredTour, 'suppliant'>> & { phone?: string }

/** A family by its name, the school day on which it comes, and the time. */
function tour(name: string, days: number, time: string, { phone = '+41791112233', ...seed }: Seed = {}): StoredTour {
  const { _id: slot_id, start_time, end_time } = newSlot(schoolDay(days), time)
  const [first_name = '', last_name = ''] = name.split(' ')
  // Later visits were asked for later.
  const asked = Date.now() - (15 - days) * 35 * 3_600_000
  return {
    _id: idOf(`tour of ${name}`),
    created_at: new Date(asked).toISOString(),
    slot_id,
    start_time,
    end_time,
    state: 'requested',
    stages: ['toddler'],
    reschedule_counter: 0,
    email: `${addressOf(name)}@example.test`,
    suppliant: { first_name, last_name, phone },
    ...seed,
  }
}

const noa = idOf('teacher@oakvane.test')
const grace = idOf('grace.whitfield@oakvane.test')

export const seedTours = (): StoredTour[] => [
  // Visits that are over. Of the second one nobody has noted who asked for it.
  tour('Lea Hofer', -12, '09:00', {
    state: 'completed',
    completion_notes: 'Two siblings. The elder one would like to start in summer.',
  }),
  {
    ...tour('Enzo Ricci', -9, '14:00', { state: 'completed', completion_notes: 'Came by without an appointment.' }),
    _id: idOf('tour without a name'),
    suppliant: undefined,
    stages: [],
  },
  tour('Fabio Lang', -7, '10:00', { state: 'cancelled' }),
  tour('Ines Moser', -5, '09:00', { state: 'completed', stages: ['nido', 'primary'], teacher_id: noa }),
  tour('Gian Tanner', -3, '14:00', { state: 'rejected' }),
  tour('Petra Huwyler', -1, '10:00', { teacher_id: grace }),
  tour('Nora Sutter', 0, '16:00', { teacher_id: noa }),
  // All the hours of one day are taken.
  tour('Marco Steffen', 2, '09:00', { teacher_id: noa }),
  tour('Elena Zanetti', 2, '10:00', { phone: '', stages: ['primary'] }),
  tour('Simon Arnold', 2, '14:00', { stages: ['elementary'] }),
  tour('Yara Benz', 3, '09:00', { state: 'reschedule', reschedule_counter: 1, stages: ['nido', 'toddler'] }),
  tour('Luca Ferrari', 3, '14:00', { state: 'cancelled' }),
  tour('Mirjam Egger', 4, '10:00', { state: 'reschedule', reschedule_counter: 2 }),
  tour('Kofi Mensah', 5, '09:00', { stages: ['nido'] }),
  tour('Tamara Iten', 5, '10:00', { state: 'rejected' }),
  tour('Pascal Gygax', 6, '14:00', { teacher_id: grace, stages: ['toddler', 'primary'] }),
  tour('Ana Duarte', 7, '09:00'),
  tour('Beatrice Roth', 8, '10:00', { stages: ['primary'] }),
  tour('Jan Kowalski', 9, '14:00'),
  tour('Sibylle Odermatt', 10, '09:00', {
    state: 'completed',
    completion_notes: 'Came earlier, as they live next door.',
  }),
]

/** Three hours on each school day of this month and the next, and whatever families have chosen beside them. */
export function seedSlots(tours: StoredTour[]): StoredSlot[] {
  const days = listDays(monthStart(today()), addDays(monthStart(today(), 2), -1))
  const offered = days
    .filter(day => weekdays.includes(weekdayOf(day)))
    .flatMap(day => ['09:00', '10:00', '14:00'].map(time => newSlot(day, time)))
  const chosen = tours.map(({ start_time }) => newSlot(start_time.slice(0, 10), start_time.slice(11, 16)))
  return [...new Map([...offered, ...chosen].map(slot => [slot._id, slot])).values()]
}

/** What a family is mailed after each booking and move. */
export const beforeTour = ({ _id, email = '' }: StoredTour) => ({
  to: email,
  subject: 'Your visit to the school',
  text: `${settings.site}/book-tour?tourId=${_id}`,
})

/** What a family is mailed after its visit. */
export const afterTour = ({ _id, email = '' }: StoredTour) => ({
  to: email,
  subject: 'Thank you for your visit',
  text: `${settings.site}/onboarding?tour_id=${_id}`,
})

export const seedTourMails = (tours: StoredTour[]) =>
  tours.map(tour => (tour.state === 'completed' ? afterTour(tour) : beforeTour(tour)))
