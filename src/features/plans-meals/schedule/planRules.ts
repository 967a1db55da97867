import type { PlanChangeRequest } from '@/core/api/carePlans'
import type { AgeGroup } from '@/core/api/children'
import { dayjs } from '@/core/utils/dates'

/** All days are "YYYY-MM-DD". */
const monthOf = (day: string) => day.slice(0, 7)

/** The request for another plan that a child has, if any, and what can be done about it today. */
export function describeRequest(requests: PlanChangeRequest[], today: string) {
  const request = requests.find(({ status }) => status !== 'rejected')
  if (!request) return { isShown: false, isThisMonths: false, isEditable: false, isApprovedThisMonth: false }
  const { applied, request_date, type, status } = request
  const [month, thisMonth] = [monthOf(request_date || today), monthOf(today)]
  const isShown = !applied && month >= thisMonth
  const isThisMonths = isShown && !!request_date && month === thisMonth
  return {
    request,
    isShown,
    /** A change takes its place. Whatever is sent otherwise is a new request. */
    isThisMonths,
    isEditable: isThisMonths || (isShown && !!request_date && type === 'downgrade'),
    isApprovedThisMonth: month === thisMonth && status === 'approved',
  }
}

/** Whether a child's birthday comes between today and the last day of the month after next, those two left out. */
export function hasBirthdaySoon(dob: string, today: string) {
  const inYear = (year: number) => dayjs(dob).year(year)
  const thisYears = inYear(dayjs(today).year())
  const next = thisYears.isBefore(today, 'day') ? inYear(thisYears.year() + 1) : thisYears
  return next.isAfter(today, 'day') && next.isBefore(endOfMonthAfterNext(today), 'day')
}

const endOfMonthAfterNext = (today: string) => dayjs(today).add(2, 'month').endOf('month')

/** The stage in which a child will be at the end of the month after next. */
export function getAgeGroupFromDob(stages: AgeGroup[], dob: string, today: string) {
  const age = endOfMonthAfterNext(today).diff(dob, 'day')
  return stages.find(({ from, to }) => from <= age && age < to)
}

export const hasStarted = (startDate: string | undefined, today: string) => !startDate || startDate <= today

type Adjustment = ReturnType<typeof describeRequest> & {
  view: 'current' | 'requested'
  hasStarted: boolean
  /** The child moves on to its next stage. */
  isTransition: boolean
}

/** Once a month, a family may ask for another plan, and change what it has asked for. A new stage always needs one. */
export function canAdjust({ view, hasStarted, isTransition, isShown, isEditable, isApprovedThisMonth }: Adjustment) {
  if (!hasStarted) return false
  return isTransition || (view === 'requested' ? isEditable : !isShown && !isApprovedThisMonth)
}
