import { isRejectedWithValue, type Middleware } from '@reduxjs/toolkit'
import type { RequestFailure } from '../api/isRefused'
import { sessionApi } from '../api/session'

const { select, initiate } = sessionApi.endpoints.authenticatedStatus

/**
 * The school may end a session while its owner is at work, as that of somebody who is archived. Whoever it turns away
 * as a stranger is looked up anew, and finds the way to the sign-in page in place of pages that fail.
 */
export const sessionWatch: Middleware = store => next => action => {
  const isStranger = isRejectedWithValue(action) && (action.payload as RequestFailure).status === 401
  const status = isStranger ? select()(store.getState()) : undefined
  if (status?.data && status.status !== 'pending')
    store.dispatch(initiate(undefined, { forceRefetch: true, subscribe: false }) as never)
  return next(action)
}
