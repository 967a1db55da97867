/** The school answers some refused writes with 200 and `done` false. */
export const isRefused = (answer: unknown) => (answer as { done?: boolean } | null | undefined)?.done === false
