import type { RefObject } from 'react'
import type { FormSession } from './formSession'

/** Where a form is left by somebody who neither sent nor cancelled it. */
export type Unsent<Values extends object> = RefObject<FormSession<Values> | undefined>

/** By the names of their records. */
const places = new Map<string, Unsent<never>>()

/** The place of a form that outlives its page. */
export function keptForm<Values extends object>(name: string) {
  if (!places.has(name)) places.set(name, { current: undefined })
  return places.get(name) as unknown as Unsent<Values>
}

/** Nobody finds what another person has typed. */
export const forgetForms = () => places.clear()
