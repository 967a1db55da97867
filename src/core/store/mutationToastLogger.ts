import { isFulfilled, isRejectedWithValue, type Middleware } from '@reduxjs/toolkit'
import type { RequestFailure } from '../api/baseApi'
import { isRefused } from '../api/isRefused'
import { ApiToastMessages } from './ApiToastMessages'

/** Draws a notice; the app hands in the toasts of its kit. */
export type Notify = (variant: 'success' | 'error', message: string) => void

/** The plan-change screens tell these outcomes themselves. */
const exempt = ['childPlanChangeRequest', 'updateChildPlanChangeRequest']

type WriteAction = { meta: { arg: { type?: string; endpointName: string } } }

/** Reports every failed write, and every successful one that has a text for it, as a toast. Reads never toast. */
export const createMutationToastLogger =
  (notify: Notify): Middleware =>
  () =>
  next =>
  action => {
    if (isRejectedWithValue(action) && isWrite(action)) {
      const { endpointName } = action.meta.arg
      const text = failureText(action.payload as RequestFailure, ApiToastMessages[endpointName]?.error)
      if (text && !exempt.includes(endpointName)) notify('error', text)
    } else if (isFulfilled(action) && isWrite(action)) {
      const outcome = isRefused(action.payload) ? 'error' : 'success'
      const text = ApiToastMessages[action.meta.arg.endpointName]?.[outcome]
      if (text) notify(outcome, text)
    }
    return next(action)
  }

const isWrite = (action: unknown): action is WriteAction => (action as WriteAction).meta.arg?.type === 'mutation'

/** The text for a failed write; none when neither the back end nor the table has one. */
export function failureText({ status, originalStatus, data }: RequestFailure, tableText?: string): string | undefined {
  const error = (data as { error?: string | { message?: string } } | null | undefined)?.error
  const message = (typeof error === 'string' ? error : error?.message) || tableText
  if (!message) return undefined
  const code = originalStatus ?? status
  if (code === undefined || (typeof code === 'number' && code >= 500)) return 'ERROR_SERVER'
  return code === 413 ? 'ERROR_MAX_SIZE' : message
}
