import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import { useDispatch } from 'react-redux'

/** What a `refetch` hands out. */
export type Reading<Answer> = PromiseLike<{ data?: Answer; isError: boolean }>

/**
 * Takes what is needed of a read that has just been begun; nothing when it fails, though its last answer is still there.
 * A form that sends a whole record begins its write with it, and undoes nothing that others have changed meanwhile:
 *
 *   <EditorForm initialValues={toValues(camp)} latest={() => latestOf(refetch(), ({ camp }) => toValues(camp))}>
 */
export async function latestOf<Answer, Part>(reading: Reading<Answer>, take: (answer: Answer) => Part) {
  const { data, isError } = await reading
  return isError || data === undefined ? undefined : take(data)
}

type Options = { subscribe: boolean; forceRefetch: boolean }
type Read<Answer> = ThunkAction<Reading<Answer>, never, unknown, UnknownAction>

/** Begins such a read of what the caller doesn't show itself, or of a page that may have gone. */
export function useReadAnew<Ask, Answer>(endpoint: { initiate: (ask: Ask, options: Options) => Read<Answer> }) {
  const dispatch = useDispatch<ThunkDispatch<never, unknown, UnknownAction>>()
  return (ask: Ask) => dispatch(endpoint.initiate(ask, { subscribe: false, forceRefetch: true }))
}
