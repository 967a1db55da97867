import type { FormApi } from 'final-form'
import { createContext, use, useLayoutEffect, useRef } from 'react'
import { isSame } from '@/core/utils/mergeChanges'
import { isStored } from './formStorage'

/** Of what is filled in on the `FormOverlay` around the caller: whether something would go with it. */
export const FormsContext = createContext<Set<() => boolean> | undefined>(undefined)

/** Hands out what somebody enters, of the values of a form that fills in some by itself. */
export type Entered = (values: never) => unknown

const everything: Entered = values => values

/** What is filled in now, on whatever page or layer. */
const shown = new Set<() => boolean>()
export const isAnythingShown = () => [...shown].some(hasEntries => hasEntries())

/**
 * Has whoever takes away what the caller shows ask before something entered goes by mistake: the `FormOverlay` around it,
 * and "Log out".
 */
export function useEntriesOnOverlay(hasEntries: () => boolean) {
  const forms = use(FormsContext)
  const own = useRef(hasEntries)
  useLayoutEffect(() => {
    own.current = hasEntries
  })
  useLayoutEffect(() => {
    const ask = () => own.current()
    forms?.add(ask)
    shown.add(ask)
    return () => {
      forms?.delete(ask)
      shown.delete(ask)
    }
  }, [forms])
}

/** Forms that somebody gives up by closing what they lie on. */
const closable = new WeakSet<object>()
export const goesWhenClosed = (form: object) => closable.has(form)

/** The same for a form, if there is one. */
export function useFormOnOverlay(form?: FormApi, entered = everything) {
  useEntriesOnOverlay(() => form !== undefined && !isStored(form) && hasEntries(form, entered))
  const isOnOverlay = use(FormsContext) !== undefined
  useLayoutEffect(() => {
    if (form && isOnOverlay) closable.add(form)
  }, [form, isOnOverlay])
}

/** Whether a form holds something that it didn't begin with. */
export function hasEntries(form: { getState(): { values: object; initialValues?: object } }, entered = everything) {
  const { values, initialValues = {} } = form.getState()
  return !isSame(entered(values as never), entered(initialValues as never))
}
