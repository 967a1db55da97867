import { createContext } from 'react'

/** Tells a field's text entry which line speaks of its error, so that the two are read out together. */
export const FieldErrorContext = createContext<{ errorId?: string; isInvalid: boolean }>({ isInvalid: false })
