import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import { isDenied, type RequestFailure } from './isRefused'

/** Reads something from the school; nothing when it can't be read. */
export type Ask = (request: string | FetchArgs) => Promise<unknown>
/** Whether the school says yes to a request, perhaps by what it answers; nothing when it says neither yes nor no. */
export type Allows = (request: string | FetchArgs, isYes?: (answer: unknown) => boolean) => Promise<boolean | undefined>

/**
 * What is to be done about a write whose answer never came. The school may have done it all the same, so it is no
 * failure yet, and the button that sent it stays busy until the truth is known:
 *
 * - "repeat" sends it once more, as a second time changes nothing. Without a word of their own, all that set or delete
 *   something are treated so;
 * - a function looks into the school's records whether it has been done, and the write ends accordingly; where somebody
 *   reads the answer, it hands out what that would have been, and nothing where only another press can tell, which does
 *   no harm;
 * - "look" ends with a request to look before trying again, as do all others;
 * - "fail" is for what leaves nothing to look for, such as signing in: its own text tells that it didn't work.
 */
export type Unanswered = 'repeat' | 'look' | 'fail' | Look

type Look = (request: FetchArgs, ask: Ask, allows: Allows) => Promise<boolean | object | undefined>

type Answer = { data?: unknown; error?: RequestFailure }
type Send = (request: string | FetchArgs) => PromiseLike<Answer>

/** In milliseconds, between two tries. */
const pause = 2000

export const isUnanswered = (failure: RequestFailure | undefined) =>
  failure?.status === 'FETCH_ERROR' || failure?.status === 'TIMEOUT_ERROR'

/** Why a write ended without being known as done. */
export const unansweredEnds = {
  notArrived: 'NOT_ARRIVED',
  unknown: 'NOBODY_KNOWS',
  sendAgain: 'SEND_AGAIN',
} as const

/** Ends a write without an answer once the school can be reached again. `isOver` tells that its sender has gone. */
export async function settle(
  request: FetchArgs,
  unanswered: Unanswered | undefined,
  send: Send,
  isOver: () => Promise<boolean>,
): Promise<Answer> {
  const isRepeated = unanswered === 'repeat' || (!unanswered && ['PUT', 'DELETE'].includes(request.method ?? ''))
  const end = (status: string): Answer => ({ error: { status } })
  for (;;) {
    await new Promise(done => setTimeout(done, pause))
    if (await isOver()) return end(unansweredEnds.unknown)
    const answer = await send(isRepeated ? request : '/authenticated')
    if (isUnanswered(answer.error)) continue
    // What has gone already has been deleted by the first try.
    if (isRepeated) return request.method === 'DELETE' && answer.error?.status === 404 ? { data: null } : answer
    if (typeof unanswered !== 'function') return end(unansweredEnds.unknown)
    let failure: RequestFailure | undefined
    const ask: Ask = async question => {
      const { data, error } = await send(question)
      failure ??= error
      return data
    }
    const allows: Allows = async (question, isYes = () => true) => {
      const { data, error } = await send(question)
      if (!error) return isYes(data)
      if (isDenied(error)) return false
      failure ??= error
    }
    const isDone = await unanswered(request, ask, allows)
    if (isDone === undefined) return end(unansweredEnds.sendAgain)
    if (isDone) return { data: isDone === true ? { done: true } : isDone }
    // Records that couldn't be read show nothing, neither that it was done nor that it wasn't.
    if (!isUnanswered(failure)) return end(failure ? unansweredEnds.unknown : unansweredEnds.notArrived)
  }
}
