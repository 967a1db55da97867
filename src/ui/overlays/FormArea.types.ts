import type { ReactNode } from 'react'

export type FormAreaProps = {
  /** What the form is for, where no heading of its dialog says so. */
  label?: string
  /** How often the form was kept from being sent by a field. The first of these fields then takes the focus. */
  faults: number
  onSubmit: () => void
  children: ReactNode
}
