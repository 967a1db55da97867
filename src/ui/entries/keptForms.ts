import type { RefObject } from 'react'
import { hasEntries, isAnythingShown, isStored } from './entries'
import type { FormSession } from './formSession'
import { isAnythingOnTheWay } from './sending'

/** Where a form is left by somebody who neither sent nor cancelled it. */
export type Unsent<Values extends object> = RefObject<FormSession<Values> | undefined>

/** By the names of their records. */
const places = new Map<string, Unsent<never>>()

/** The place of a form that outlives its page. */
export function keptForm<Values extends object>(name: string) {
  if (!places.has(name)) places.set(name, { current: undefined })
  return places.get(name) as unknown as Unsent<Values>
}

/** Whether a form holds something entered that waits nowhere else. */
export const isUnsent = <Values extends object>(left?: FormSession<Values>) =>
  left !== undefined && !left.isOver && !isStored(left.form) && hasEntries(left.form)

/** Whether somebody has left something in the form of that name. */
export const isFormLeft = (name: string) => isUnsent(places.get(name)?.current)

/** Takes that away. */
export const forgetForm = (name: string) => places.delete(name)

/** Whether somebody has entered something or chosen a file that isn’t saved, on this page or on one that they have left. */
export const isAnythingUnsaved = () =>
  isAnythingOnTheWay() || isAnythingShown() || [...places.values()].some(place => isUnsent(place.current))
