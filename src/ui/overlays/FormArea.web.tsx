import { useLayoutEffect, useRef } from 'react'
import type { FormAreaProps } from './FormArea.types'

/** Who works at a desk types at once; on a phone the keyboard would cover what the dialog says. */
const atDesk = '(min-width: 640px) and (pointer: fine)'

export function FormArea({ onSubmit, children }: FormAreaProps) {
  const form = useRef<HTMLFormElement>(null)
  useLayoutEffect(() => {
    if (matchMedia(atDesk).matches) form.current!.querySelector<HTMLElement>('input, textarea')?.focus()
  }, [])

  return (
    <form
      ref={form}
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
