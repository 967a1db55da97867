import { createContext, use, useLayoutEffect, useRef } from 'react'
import { isSame } from '@/core/utils/mergeChanges'

/** Of what is filled in on the `FormOverlay` around the caller: whether something would go with it. */
export const FormsContext = createContext<Set<() => boolean> | undefined>(undefined)

/** Forms that a storage follows. */
export const stored = new WeakSet<object>()
/** Whether what is typed in a form outlives the app. */
export const isStored = (form: object) => stored.has(form)

/** A form, whatever its values are. */
export type HeldForm = { getState(): { values: object; initialValues?: object } }

/** Hands out what somebody enters, of the values of a form that fills in some by itself. */
export type Entered = (values: never) => unknown

const everything: Entered = values => values

/** What is filled in now, on whatever page or layer. */
const shown = new Set<() => boolean>()
export const isAnythingShown = () => [...shown].some(hasEntries => hasEntries())

function useEntriesIn(places: Set<() => boolean> | undefined, hasEntries: () => boolean) {
  const own = useRef(hasEntries)
  useLayoutEffect(() => {
    own.current = hasEntries
  })
  useLayoutEffect(() => {
    const ask = () => own.current()
    places?.add(ask)
    return () => void places?.delete(ask)
  }, [places])
}

/** Has “Log out” and a reload ask before they take something entered that would outlive its dialog or panel. */
export const useEntriesOnPage = (hasEntries: () => boolean) => useEntriesIn(shown, hasEntries)

/** The same for what goes with its layer: the `FormOverlay` around the caller asks, too, before that happens by mistake. */
export function useEntriesOnOverlay(hasEntries: () => boolean) {
  useEntriesIn(use(FormsContext), hasEntries)
  useEntriesOnPage(hasEntries)
}

/** Forms that somebody gives up by closing what they lie on. */
const closable = new WeakSet<object>()
export const goesWhenClosed = (form: object) => closable.has(form)

/** What somebody enters, by forms: some fill in a part of their values by themselves. */
const enteredIn = new WeakMap<object, Entered>()

/** The same for a form, if there is one. */
export function useFormOnOverlay(form?: HeldForm, entered = everything) {
  useEntriesOnOverlay(() => form !== undefined && !isStored(form) && hasEntries(form))
  const isOnOverlay = use(FormsContext) !== undefined
  useLayoutEffect(() => {
    if (form) enteredIn.set(form, entered)
  }, [form, entered])
  useLayoutEffect(() => {
    if (form && isOnOverlay) closable.add(form)
  }, [form, isOnOverlay])
}

/** Whether a form holds something that it didn't begin with. */
export function hasEntries(form: HeldForm) {
  const entered = enteredIn.get(form) ?? everything
  const { values, initialValues = {} } = form.getState()
  return !isSame(entered(values as never), entered(initialValues as never))
}
