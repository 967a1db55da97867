import type { AgeGroup } from '@/core/api/children'
import type { DateTimeSlot, ExtraCareRequest } from '@/core/api/extraCare'
import type { ExtraDayRequestBody } from '@/core/api/extraDays'
import { ExtraCareRequestState } from '@/core/enums/store'
import { StudentStage } from '@/core/enums/students'

/** In CHF. Only for the youngest does a day beyond their plan cost something. */
const nidoPrice = 160

/** The price of extra days in CHF. The stage goes by the child's `age_group_id`; without one they are free. */
export function priceOfExtraDays(stages: readonly AgeGroup[], ageGroupId: string | undefined, days: number) {
  const stage = stages.find(({ _id }) => _id === ageGroupId)
  return stage?.name.toLowerCase() === StudentStage.NIDO ? nidoPrice * days : 0
}

/** What cancels an extra day: its own day and hours go with it. */
export const cancelledDay = ({
  date,
  start_time = '',
  pick_up_time: end_time = '',
}: ExtraCareRequest): ExtraDayRequestBody => ({ state: ExtraCareRequestState.CANCELLED, date, start_time, end_time })

/** What moves an extra day: another takes its place. */
export const movedDay = ({ date, start_time, end_time }: DateTimeSlot): ExtraDayRequestBody => ({
  state: ExtraCareRequestState.ACTIVE,
  date,
  start_time,
  end_time,
})
