import { use, useEffect, useLayoutEffect, useState } from 'react'
import { goesWhenClosed, hasEntries } from './entries'
import { type FormWrite, openSession, takeIn } from './formSession'
import { FormStorageContext, restoreSession, storeForm } from './formStorage'
import { keptForm, type Unsent } from './keptForms'
import { PageLifeContext } from './PageLife'

/**
 * The form of an `EditorForm` or a `LuModal`. It is sent once, however often somebody presses. `unsent` keeps what was
 * typed in a form that was closed for its next opening, as long as that starts from the same.
 */
export function useFormSession<Values extends object>(write: FormWrite<Values>, unsent?: Unsent<Values>) {
  const { initialValues, keptAs } = write
  const page = use(PageLifeContext)
  const storage = use(FormStorageContext)
  const [place] = useState(() => (keptAs ? keptForm<Values>(keptAs) : unsent))
  const [session] = useState(() => {
    const left = place?.current
    // Another page may be showing it.
    const isFree = left && !left.isOver && !left.write && hasEntries(left.form)
    if (isFree && (keptAs || left.start === JSON.stringify(initialValues))) {
      left.isResumed = true
      return left
    }
    const text = keptAs && storage?.read(keptAs)
    return text ? restoreSession<Values>(text) : openSession(initialValues)
  })

  useLayoutEffect(() => {
    session.write = write
    takeIn(session, initialValues)
  })
  useLayoutEffect(() => {
    if (keptAs && storage) storeForm(session, keptAs, storage)
  }, [session, keptAs, storage])
  useEffect(() => {
    if (place) place.current = session
    return () => {
      session.write = undefined
      if (!page.isOver && goesWhenClosed(session.form)) session.isOver = true
    }
  }, [session, place, page])

  return session
}
