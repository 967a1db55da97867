import { useEffect, useReducer, useRef } from 'react'

type Query = { isFetching: boolean; isUninitialized: boolean; refetch: () => unknown }

/**
 * Reads a query again, also one that has failed. While one request for it is under way no other leaves, so whatever
 * is asked for meanwhile follows after it, once. A query that is skipped stays so.
 */
export function useAskAnew({ isFetching, isUninitialized, refetch }: Query) {
  // Counted, as a flag would stay up when an answer comes before the caller has been drawn as waiting for it.
  const [asked, askAnew] = useReducer((times: number) => times + 1, 0)
  const followed = useRef(asked)

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once for whatever was wanted since the last time
  useEffect(() => {
    if (isFetching || followed.current === asked) return
    followed.current = asked
    if (!isUninitialized) refetch()
  }, [isFetching, asked])

  return askAnew
}
