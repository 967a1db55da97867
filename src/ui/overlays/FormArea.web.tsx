import { useEffect, useLayoutEffect, useRef } from 'react'
import { translate } from '@/core/texts/translate'
import type { FormAreaProps } from './FormArea.types'

/** Who works at a desk types at once; on a phone the keyboard would cover what the dialog says. */
const atDesk = '(min-width: 640px) and (pointer: fine)'

export function FormArea({ label, faults, onSubmit, children }: FormAreaProps) {
  const form = useRef<HTMLFormElement>(null)
  useLayoutEffect(() => {
    if (matchMedia(atDesk).matches) form.current!.querySelector<HTMLElement>('input, textarea')?.focus()
  }, [])
  useEffect(() => {
    if (faults > 0) leadToFault(form.current!)
  }, [faults])

  return (
    <form
      ref={form}
      aria-label={label && translate(label)}
      noValidate
      onSubmit={event => {
        event.preventDefault()
        // A dialog that was opened from this one is a form of its own.
        event.stopPropagation()
        onSubmit()
      }}
      style={{ display: 'flex', flexDirection: 'column', flex: '1 1 auto', minHeight: 0 }}
    >
      {children}
      {/* Browsers send a form of several fields only when it has such a button. */}
      <button type="submit" style={{ position: 'absolute', visibility: 'hidden' }} />
    </form>
  )
}

/** The field may lie far above the button that was pressed. A group of choices takes the focus at its first one. */
function leadToFault(form: HTMLElement) {
  const field = form.querySelector<HTMLElement>('[data-faulty]')
  const control =
    field?.querySelector<HTMLElement>('[aria-invalid=true]') ??
    field?.querySelector<HTMLElement>('input, textarea, button, [tabindex="0"]')
  if (!field || !control) return
  control.focus({ preventScroll: true })
  // With its label above and its error below.
  field.style.scrollMargin = '16px'
  field.scrollIntoView({ block: 'nearest' })
}
