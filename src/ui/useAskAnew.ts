import { useEffect, useReducer, useRef } from 'react'

type Query = { isFetching: boolean; currentData?: unknown; refetch: () => unknown }

/**
 * Reads a query again once it has an answer. While one request for it is under way no other leaves, so whatever is
 * asked for meanwhile follows after it, once.
 */
export function useAskAnew({ isFetching, currentData, refetch }: Query) {
  // Counted, as a flag would stay up when an answer comes before the caller has been drawn as waiting for it.
  const [asked, askAnew] = useReducer((times: number) => times + 1, 0)
  const followed = useRef(asked)

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once for whatever was wanted since the last time
  useEffect(() => {
    if (isFetching || followed.current === asked) return
    followed.current = asked
    if (currentData !== undefined) refetch()
  }, [isFetching, asked])

  return askAnew
}
