import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import { useDispatch } from 'react-redux'

type Reading = { subscribe: boolean; forceRefetch: boolean }
type Read<Answer> = ThunkAction<PromiseLike<{ data?: Answer; isError: boolean }>, never, unknown, UnknownAction>

/**
 * Reads from the school what a write begins with, so that it undoes nothing that others have changed since the page was
 * opened. Hands out nothing when it can't be read.
 */
export function useReadNow<Ask, Answer>(endpoint: { initiate: (ask: Ask, reading: Reading) => Read<Answer> }) {
  const dispatch = useDispatch<ThunkDispatch<never, unknown, UnknownAction>>()
  return async (ask: Ask) => {
    const { data, isError } = await dispatch(endpoint.initiate(ask, { subscribe: false, forceRefetch: true }))
    // What was read earlier would still be there.
    return isError ? undefined : data
  }
}
