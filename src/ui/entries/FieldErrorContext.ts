import { createContext } from 'react'

type FieldError = {
  errorId?: string
  isInvalid: boolean
  /** Whether somebody has typed in it, be it at an earlier visit. */
  isChanged?: boolean
}

/** For what a field opens: a search in there has no part in the field's error. */
export const noFieldError: FieldError = { isInvalid: false }

/** Tells a field's text entry how it stands, and which line speaks of its error, so that the two are read out together. */
export const FieldErrorContext = createContext(noFieldError)
