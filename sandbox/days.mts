// Days are texts, "2026-03-04": as such they compare, and no clock change moves them.

export const today = () => new Date().toLocaleDateString('sv')
export const isDay = (value: unknown) => /^\d{4}-\d\d-\d\d$/.test(String(value))

/** The time of day, "08:05:09". */
export const now = () => new Date().toLocaleTimeString('sv')

export function addDays(day: string, count: number) {
  const date = new Date(`${day}T12:00:00Z`)
  date.setUTCDate(date.getUTCDate() + count)
  return date.toISOString().slice(0, 10)
}

/** The first day of a month that many months later. */
export function monthStart(day: string, count = 0) {
  const date = new Date(`${day.slice(0, 7)}-01T12:00:00Z`)
  date.setUTCMonth(date.getUTCMonth() + count)
  return date.toISOString().slice(0, 10)
}

export const daysBetween = (first: string, last: string) =>
  Math.round((Date.parse(`${last}T12:00:00Z`) - Date.parse(`${first}T12:00:00Z`)) / 86_400_000)

/** As people read it, "11 January". */
export const spoken = (day: string) =>
  new Date(`${day}T12:00:00Z`).toLocaleDateString('en-GB', { day: 'numeric', month: 'long', timeZone: 'UTC' })

const weekdayNames = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']
export const weekdayOf = (day: string) => weekdayNames[new Date(`${day}T12:00:00Z`).getUTCDay()]!

export function listDays(first: string, last: string) {
  const days: string[] = []
  for (let day = first; day <= last; day = addDays(day, 1)) days.push(day)
  return days
}

/** From Monday to Sunday. */
export function weekOf(day: string) {
  const monday = addDays(day, -((new Date(`${day}T12:00:00Z`).getUTCDay() + 6) % 7))
  return { monday, sunday: addDays(monday, 6) }
}

/** The first and the last day of the period around a day, as lists are asked for it. */
export function periodAround(day: string, period: unknown): [first: string, last: string] {
  const { monday, sunday } = weekOf(day)
  const [year, month] = day.split('-') as [string, string]
  if (period === 'weekly') return [monday, sunday]
  if (period === 'monthly') return [`${year}-${month}-01`, `${year}-${month}-31`]
  if (period === 'yearly') return [`${year}-01-01`, `${year}-12-31`]
  return [day, day]
}

export const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))
const pad = (part: number) => String(part).padStart(2, '0')

export function addMinutes(time: string, count: number) {
  const minutes = Math.min(Math.max(minutesOf(time) + count, 0), 24 * 60 - 1)
  return `${pad(Math.floor(minutes / 60))}:${pad(minutes % 60)}:00`
}

/** To one decimal. */
export const hoursBetween = (from: string, to: string) => Math.round((minutesOf(to) - minutesOf(from)) / 6) / 10
