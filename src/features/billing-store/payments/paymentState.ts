/** How a payment stands, from the envelope that the stream hands out: its `data` is JSON of its own. */
export function readPaymentState(envelope: unknown): string | undefined {
  try {
    return JSON.parse((envelope as { data: string }).data).state
  } catch {
    return undefined
  }
}
