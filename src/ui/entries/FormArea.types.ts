import type { ReactNode } from 'react'
import type { Entered, HeldForm } from './entries'

export type FormAreaProps = {
  /** Its result ends when the form has been sent. */
  onSubmit: () => unknown
  /** Has a panel ask before Escape takes away what was entered. */
  form?: HeldForm
  /** For a form that fills in some of its values by itself. It keeps its identity. */
  entered?: Entered
  /** What the form is for, where no heading tells. */
  label?: string
  /** On a phone, the return key of its keyboard sends it, too. */
  returnSends?: boolean
  /** It has no fields, and only asks. Enter says yes at once, for those who work by keyboard. */
  isQuestion?: boolean
  children: ReactNode
}
