import { skipToken } from '@reduxjs/toolkit/query'
import { useState } from 'react'
import { isDenied, type WriteOutcome } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { slotMonth, type TourSlot, useLazySlotsQuery, useSlotsQuery } from '@/core/api/tours'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { slotsOn } from './freeSlots'

export type MonthSlots = ReturnType<typeof useMonthSlots>

/**
 * The hours for visits in the month that a `SlotCalendar` shows, at first that of `day`. Nothing of another month, while
 * they are read.
 */
export function useMonthSlots(day?: string) {
  const [month, showMonth] = useState(() => DateUtils.serializeDate(dayjs(day).startOf('month')))
  const { currentData: slots, isError, refetch } = useSlotsQuery({ params: slotMonth(month) }, readOnReturn)
  return {
    /** Its first day. */
    month,
    showMonth: showMonth as (month: string) => void,
    slots,
    isError: isError && !slots,
    refetch,
  }
}

/** The hours of a day that can be chosen, whichever month the calendar shows by now. */
export function useSlotsOn(day?: string, chosen?: string) {
  const { currentData } = useSlotsQuery(day ? { params: slotMonth(day) } : skipToken)
  return slotsOn(currentData, day, chosen)
}

/**
 * Tells after a write whether the hour that it was for has gone to somebody else, and is to be chosen anew. Without an
 * answer it hasn't: the write may have taken it.
 */
export function useHasGone() {
  const [readSlots] = useLazySlotsQuery()
  return async ({ error }: WriteOutcome, { _id, start_time }: Pick<TourSlot, '_id' | 'start_time'>) => {
    if (!isDenied(error)) return false
    const { data } = await readSlots({ params: slotMonth(start_time) })
    return data !== undefined && !data.some(slot => slot._id === _id && slot.available)
  }
}
