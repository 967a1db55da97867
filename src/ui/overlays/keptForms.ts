import type { RefObject } from 'react'
import { hasEntries, isAnythingShown } from './entries'
import type { FormSession } from './formSession'
import { isStored } from './formStorage'

/** Where a form is left by somebody who neither sent nor cancelled it. */
export type Unsent<Values extends object> = RefObject<FormSession<Values> | undefined>

/** By the names of their records. */
const places = new Map<string, Unsent<never>>()

/** The place of a form that outlives its page. */
export function keptForm<Values extends object>(name: string) {
  if (!places.has(name)) places.set(name, { current: undefined })
  return places.get(name) as unknown as Unsent<Values>
}

/** Whether somebody has left something in it. */
export function isFormLeft(name: string) {
  const left = places.get(name)?.current
  return left !== undefined && !left.isOver && hasEntries(left.form)
}

/** Takes that away. */
export const forgetForm = (name: string) => places.delete(name)

/** Whether somebody has entered something that waits nowhere else, on this page or on one that they have left. */
export const isAnythingUnsaved = () =>
  isAnythingShown() ||
  [...places.values()].some(
    ({ current: left }) => left && !left.isOver && !isStored(left.form) && hasEntries(left.form),
  )

/** Nobody finds what another person has typed. */
export const forgetForms = () => places.clear()
