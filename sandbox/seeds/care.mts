import { today, weekdayOf } from '../days.mts'
import { idOf } from './ids.mts'

/** When a child is in care. Times are "HH:mm". */
export type Care = {
  from: string
  to: string
  early_birds?: { from: string; to: string }
  evenings?: { from: string; to: string }
  activities: string[]
  /** The weekday on which the child stays at home. */
  freeDay?: string
  /** Stays at home today, too, so that there is always somebody whom nobody expects. */
  isFreeToday: boolean
}

const activities = ['Swimming', 'Music', 'Forest day', 'Pottery', 'Yoga']
const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']

/** A number below `sides`, always the same for the same child and subject. */
export const diceOf = (childId: string, subject: string, sides: number) =>
  Number.parseInt(idOf(`${subject} of ${childId}`).slice(0, 8), 16) % sides

export function careOf(childId: string): Care {
  const dice = (subject: string, sides: number) => diceOf(childId, subject, sides)
  const isMorning = dice('mornings', 5) === 0
  return {
    from: '08:00',
    to: isMorning ? '12:00' : '17:30',
    ...(dice('early birds', 4) === 0 && { early_birds: { from: '07:00', to: '08:00' } }),
    ...(!isMorning && dice('evenings', 4) === 0 && { evenings: { from: '17:30', to: '18:30' } }),
    activities: activities.filter((_, i) => dice(`activity ${i}`, 6) === 0),
    freeDay: dice('free', 4) === 0 ? weekdays[dice('free day', 5)] : undefined,
    isFreeToday: dice('today', 14) === 0,
  }
}

/** Today is a school day whatever the weekday, so that there is always something to see. */
export function isInCare({ freeDay, isFreeToday }: Care, day: string) {
  if (day === today()) return !isFreeToday
  const weekday = weekdayOf(day)
  return weekdays.includes(weekday) && weekday !== freeDay
}
