import type { UnknownAction } from '@reduxjs/toolkit'
import type { BaseQueryApi } from '@reduxjs/toolkit/query'
import { baseApi } from './baseApi'
import type { RequestFailure } from './isRefused'
import { isUnanswered } from './unanswered'

type Store = Pick<BaseQueryApi, 'dispatch' | 'getState'>
type Read = { status: string; endpointName?: string; originalArgs?: unknown; error?: unknown }

/** In milliseconds. A connection that has just returned may not carry anything yet. */
const pauses = [0, 1000, 3000, 9000]

const findLost = ({ getState }: Store) =>
  Object.values(
    (getState() as { [baseApi.reducerPath]: { queries: Record<string, Read> } })[baseApi.reducerPath].queries,
  ).filter(({ status, error }) => status === 'rejected' && isUnanswered(error as RequestFailure))

/** Reads once more what couldn't be read for want of a connection. */
export async function readLostAgain(store: Store) {
  for (const pause of pauses) {
    await new Promise(done => setTimeout(done, pause))
    const lost = findLost(store)
    if (lost.length === 0) return
    await Promise.all(
      lost.map(({ endpointName, originalArgs }) => {
        const { initiate } = baseApi.endpoints[endpointName as never] as {
          initiate: (...request: [unknown, object]) => UnknownAction
        }
        return store.dispatch(initiate(originalArgs, { forceRefetch: true, subscribe: false }))
      }),
    )
  }
}
