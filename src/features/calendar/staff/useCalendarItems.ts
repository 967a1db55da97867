import { skipToken } from '@reduxjs/toolkit/query'
import { useEffect, useMemo, useState } from 'react'
import { type EventFilter, useAllEventsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { tourDay, useAllToursQuery } from '@/core/api/tours'
import { hasEnded } from '@/shell/pages/MissingAnswers'
import { staffItems } from './staffItems'
import { tourItems } from './tourItems'

/** What the office's calendar shows of a period: the events, and the visits for those who may see them. */
export function useCalendarItems(query: string, filter: EventFilter, seesTours: boolean) {
  const events = useAllEventsQuery({ query, sort_by: { created_at: 'desc' }, filter }, readOnReturn)
  const tours = useAllToursQuery(
    seesTours ? { filter: { period: filter.period, start_time: tourDay(filter.start_date), range: true } } : skipToken,
    readOnReturn,
  )
  const reads = seesTours ? [events, tours] : [events]
  const unread = reads.filter(({ currentData, error }) => !currentData && error)
  const isComplete = reads.every(hasEnded)

  // Apart, so that a visit that has changed draws no event anew.
  const ofEvents = useMemo(() => events.currentData?.map(staffItems) ?? [], [events.currentData])
  const ofTours = useMemo(() => (seesTours && tours.currentData?.map(tourItems)) || [], [seesTours, tours.currentData])
  const found = useMemo(() => [...ofEvents, ...ofTours], [ofEvents, ofTours])
  const items = useMemo(() => found.flat(), [found])
  // The hour at which a day opens goes by the events: there are more of them.
  const isPartial = useIsLate(!isComplete && items.length > 0, hasEnded(events) ? 300 : 3000)
  return {
    reads,
    unread: unread.map(read => ({
      text: read === events ? 'The events couldn’t be read.' : 'The visits couldn’t be read.',
      retry: read.refetch,
    })),
    /** Of one record each. */
    found,
    items: isComplete || isPartial ? items : undefined,
    /** Says what is missing for the time being. */
    late: isPartial && `The ${hasEnded(events) ? 'visits' : 'events'} are still on their way.`,
  }
}

/** As a rule both answers come together, and the calendar opens by all that is on. It doesn’t wait for a late one. */
function useIsLate(isWaiting: boolean, patience: number) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setLate(true), patience)
    return () => {
      clearTimeout(timer)
      setLate(false)
    }
  }, [isWaiting, patience])
  return isWaiting && isLate
}
