import type { RequestFailure } from './baseApi'

/** How a write has ended, as the hooks of this folder hand it out. */
export type WriteOutcome = { data?: unknown; error?: unknown }

/** The school answers some refused writes with 200 and `done` false. */
export const isRefused = (answer: unknown) => (answer as { done?: boolean } | null | undefined)?.done === false

/** Whether the school has done what a write asked for. */
export const isDone = ({ data, error }: WriteOutcome) => !error && !isRefused(data)

/** Whether the school has answered a request with a no; otherwise it couldn't be reached, or has troubles of its own. */
export const isDenied = (failure: unknown) => {
  const { status } = (failure ?? {}) as Partial<RequestFailure>
  return typeof status === 'number' && status < 500
}
