import { isFulfilled, isPending, isRejected, isRejectedWithValue, type Middleware } from '@reduxjs/toolkit'
import { nextPersonIsHere, writeIsUnanswered } from '../api/baseApi'
import { isDenied, isRefused, type RequestFailure } from '../api/isRefused'
import { isUnanswered, unansweredEnds } from '../api/unanswered'
import { ApiToastMessages } from './ApiToastMessages'

/** Draws a notice; the app hands in the toasts of its kit. */
export type Notify = (variant: 'success' | 'info' | 'error', message: string) => void

/** The failures of these stay untold here: their screens tell them, or nobody has asked for them. */
const exempt = [
  'childPlanChangeRequest',
  'updateChildPlanChangeRequest',
  'validateQrCode',
  'leaveCheckMeal',
  'markNotificationAsRead',
  'uploadFileToUrl',
  'createAsset',
]

type WriteAction = {
  meta: { requestId: string; arg: { type?: string; endpointName: string }; baseQueryMeta?: { response?: Response } }
}

/** Reports every failed write, and every successful one that has a text for it, as a toast. Reads never toast. */
export const createMutationToastLogger =
  (notify: Notify): Middleware =>
  () => {
    /** The writes under way whose sender is still here. */
    const awaited = new Set<string>()
    return next => action => {
      if (nextPersonIsHere.match(action)) awaited.clear()
      else if (isPending(action) && isWrite(action)) awaited.add(action.meta.requestId)
      else if (writeIsUnanswered.match(action) && awaited.size > 0)
        notify('info', 'The school’s answer is missing. We are finding out whether it got your entry.')
      else if ((isFulfilled(action) || isRejected(action)) && isWrite(action) && awaited.delete(action.meta.requestId))
        tellOutcome(action, notify)
      return next(action)
    }
  }

function tellOutcome(action: WriteAction, notify: Notify) {
  const { endpointName } = action.meta.arg
  const texts = ApiToastMessages[endpointName] ?? {}
  if (isRejectedWithValue(action)) {
    const failure = action.payload as RequestFailure
    const { error, unanswered = error, onWrongDay } = texts
    const text = failureText(failure, isUnanswered(failure) ? unanswered : error)
    const isOnWrongDay = isDenied(failure) && isOfAnotherDay(action.meta.baseQueryMeta?.response)
    if (!exempt.includes(endpointName)) notify('error', (isOnWrongDay && onWrongDay) || text)
  } else if (isFulfilled(action)) {
    const outcome = isRefused(action.payload) ? 'error' : 'success'
    const text = texts[outcome]
    if (text) notify(outcome, text)
  }
}

const isWrite = (action: unknown): action is WriteAction => (action as WriteAction).meta.arg?.type === 'mutation'

/** Whether an answer comes from another day than today, as the device has it. Not every answer tells its day. */
function isOfAnotherDay(answer: Response | undefined) {
  const time = Date.parse(answer?.headers.get('Date') ?? '')
  return time > 0 && new Date(time).toDateString() !== new Date().toDateString()
}

const unansweredTexts: Record<string, string> = {
  [unansweredEnds.notArrived]: 'This hasn’t reached the school. Please try again.',
  [unansweredEnds.sendAgain]:
    'We don’t know yet whether this has reached the school. Please send it again as it is: nothing is taken twice.',
  [unansweredEnds.unknown]: 'The school’s answer is missing. Please look whether it was done before you try again.',
}

/** The text for a failed write. No failure goes untold: what has no text of its own has a last one. */
export function failureText({ status, originalStatus, data }: RequestFailure, tableText = 'ERROR_SERVER'): string {
  const error = (data as { error?: string | { message?: string } } | null | undefined)?.error
  const message = (typeof error === 'string' ? error : error?.message) || tableText
  if (unansweredTexts[status]) return unansweredTexts[status]
  const code = originalStatus ?? status
  if (code === undefined || (typeof code === 'number' && code >= 500)) return 'ERROR_SERVER'
  return code === 413 ? 'ERROR_MAX_SIZE' : message
}
