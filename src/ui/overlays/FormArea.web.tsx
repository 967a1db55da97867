import { useLayoutEffect, useRef } from 'react'
import { translate } from '@/core/texts/translate'
import type { FormAreaProps } from './FormArea.types'
import { SendingContext, useSending } from './sending'

/** Who works at a desk types at once; on a phone the keyboard would cover what the dialog says. */
const atDesk = '(min-width: 640px) and (pointer: fine)'

/** In a field that has an error, whatever takes the focus: a text, a choice, or the first of several. */
const faulty = ['input:not([type=hidden])', 'textarea', 'button', '[tabindex="0"]']
  .map(control => `[data-faulty] ${control}`)
  .join()

export function FormArea({ onSubmit, label, children }: FormAreaProps) {
  const form = useRef<HTMLFormElement>(null)
  useLayoutEffect(() => {
    if (matchMedia(atDesk).matches) form.current!.querySelector<HTMLElement>('input, textarea')?.focus()
  }, [])

  const sending = useSending(() => {
    const sent = onSubmit()
    // A field that keeps the form from being sent can lie far above the button.
    requestAnimationFrame(() => form.current?.querySelector<HTMLElement>(faulty)?.focus())
    return sent
  })

  return (
    <SendingContext value={sending}>
      <form
        ref={form}
        noValidate
        aria-label={label && translate(label)}
        onSubmit={event => {
          event.preventDefault()
          // A dialog that was opened from this one is a form of its own.
          event.stopPropagation()
          sending.send()
        }}
        style={{ display: 'flex', flexDirection: 'column', flex: '1 1 auto', minHeight: 0 }}
      >
        {children}
        {/* Browsers send a form of several fields only when it has such a button. */}
        <button type="submit" style={{ position: 'absolute', visibility: 'hidden' }} />
      </form>
    </SendingContext>
  )
}
