import { skipToken } from '@reduxjs/toolkit/query'
import { useMemo } from 'react'
import { type EventFilter, useAllEventsQuery } from '@/core/api/events'
import { keptFresh } from '@/core/api/lists'
import { tourDay, useAllToursQuery } from '@/core/api/tours'
import { hasEnded } from '@/shell/pages/MissingAnswers'
import { staffItems } from './staffItems'
import { tourItems } from './tourItems'

/** What the office's calendar shows of a period: the events, and the visits for those who may see them. */
export function useCalendarItems(query: string, filter: EventFilter, seesTours: boolean) {
  const events = useAllEventsQuery({ query, sort_by: { created_at: 'desc' }, filter }, keptFresh)
  const tours = useAllToursQuery(
    seesTours ? { filter: { period: filter.period, start_time: tourDay(filter.start_date), range: true } } : skipToken,
    keptFresh,
  )
  const reads = seesTours ? [events, tours] : [events]
  const unread = reads.filter(({ currentData, error }) => !currentData && error)
  const isKnown = reads.every(hasEnded)

  // Apart, so that a visit that has changed draws no event anew.
  const ofEvents = useMemo(() => events.currentData?.map(staffItems) ?? [], [events.currentData])
  const ofTours = useMemo(() => (seesTours && tours.currentData?.map(tourItems)) || [], [seesTours, tours.currentData])
  const found = useMemo(() => [...ofEvents, ...ofTours], [ofEvents, ofTours])
  return {
    reads,
    unread: unread.map(read => ({
      text: read === events ? 'The events couldn’t be read.' : 'The visits couldn’t be read.',
      retry: read.refetch,
    })),
    /** Of one record each. */
    found,
    items: useMemo(() => (isKnown ? found.flat() : undefined), [isKnown, found]),
  }
}
