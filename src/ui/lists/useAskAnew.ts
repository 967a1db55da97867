import { useEffect, useReducer, useRef } from 'react'

type Query = { isFetching: boolean; isUninitialized: boolean; startedTimeStamp?: number; refetch: () => unknown }

/** Whether a query has last been asked before a time. */
export const isOlder = ({ startedTimeStamp = 0 }: Query, time: number) => startedTimeStamp < time

/**
 * Reads queries again, also those that have failed. While one request for a query is under way no other leaves, so
 * whatever is asked for meanwhile follows after it, once. A query that is skipped stays so.
 */
export function useAskAnew(...queries: Query[]) {
  // Counted, as a flag would stay up when an answer comes before the caller has been drawn as waiting for it.
  const [asked, askAnew] = useReducer((times: number) => times + 1, 0)
  const followed = useRef(queries.map(() => asked))

  useEffect(() => {
    queries.forEach(({ isFetching, isUninitialized, refetch }, i) => {
      if (isFetching || followed.current[i] === asked) return
      followed.current[i] = asked
      if (!isUninitialized) refetch()
    })
  })

  return askAnew
}
