/** What a request hands out in place of data when it failed. */
export type RequestFailure = {
  /** The HTTP status; a word such as "FETCH_ERROR" when there was no answer, or none in JSON. */
  status: number | string
  /** The HTTP status of an answer that wasn't JSON. */
  originalStatus?: number
  /** The answer's body: `error` is a text, or a record whose `message` is the text to show. */
  data?: unknown
}

/** The school answers some refused writes with 200 and `done` false. */
export const isRefused = (answer: unknown) => (answer as { done?: boolean } | null | undefined)?.done === false

/** What a write hands out when it has ended. */
export type WriteOutcome = { data?: unknown; error?: unknown }

/** Whether the school has done what it was asked. */
export const isDone = ({ data, error }: WriteOutcome) => !error && !isRefused(data)

/** Whether the school has answered a request with a no; otherwise it couldn't be reached, or has troubles of its own. */
export const isDenied = (failure: unknown) => {
  const { status } = (failure ?? {}) as Partial<RequestFailure>
  return typeof status === 'number' && status < 500
}

/** Whether the school has answered that it has no such record. */
export const isGone = (failure: unknown) => (failure as Partial<RequestFailure> | undefined)?.status === 404

/** Whether the school has answered that this isn't for whoever has asked. */
export const isClosed = (failure: unknown) =>
  [401, 403].includes((failure as Partial<RequestFailure> | undefined)?.status as number)
