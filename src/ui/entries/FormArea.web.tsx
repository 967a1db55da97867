import { type KeyboardEvent, useLayoutEffect, useRef } from 'react'
import { translate } from '@/core/texts/translate'
import { useFormOnOverlay } from './entries'
import type { FormAreaProps } from './FormArea.types'
import { SendingContext, useSending } from './sending'

/** Who works at a desk types at once; on a phone the keyboard would cover what the dialog says. */
const atDesk = '(min-width: 640px) and (pointer: fine)'

export function FormArea({ onSubmit, form: ownForm, entered, label, isQuestion, children }: FormAreaProps) {
  useFormOnOverlay(ownForm, entered)
  const form = useRef<HTMLFormElement>(null)
  useLayoutEffect(() => {
    const { current } = form
    if (matchMedia(atDesk).matches) current!.querySelector<HTMLElement>('input, textarea')?.focus()
    // What was pressed has gone with the step before.
    const hasLostFocus = document.activeElement === document.body && current!.closest('[data-layer]')
    if (isQuestion || hasLostFocus) current!.focus()
  }, [isQuestion])

  const sending = useSending(onSubmit, () => leadToError(form.current!))

  /** The key that has opened the question may still be held down, and on a button it presses that. */
  function answer(event: KeyboardEvent) {
    if (event.key === 'Enter' && !event.repeat && event.target === form.current) sending.send()
  }

  return (
    <SendingContext value={sending}>
      <form
        ref={form}
        noValidate
        tabIndex={-1}
        onKeyDown={isQuestion ? answer : undefined}
        aria-label={label && translate(label)}
        onSubmit={event => {
          event.preventDefault()
          // A dialog that was opened from this one is a form of its own.
          event.stopPropagation()
          sending.send()
        }}
        style={{ display: 'flex', flexDirection: 'column', flex: '1 1 auto', minHeight: 0, outline: 'none' }}
      >
        {children}
        {/* Browsers send a form of several fields only when it has such a button. */}
        <button type="submit" style={{ position: 'absolute', visibility: 'hidden' }} />
      </form>
    </SendingContext>
  )
}

/** The first field that keeps the form from being sent can lie far above the button. */
function leadToError(form: HTMLElement) {
  const field = form.querySelector<HTMLElement>('[data-faulty]')
  // A phone number has two controls, and only one is wrong. Of several choices, the first takes the focus.
  const control =
    field?.querySelector<HTMLElement>('[aria-invalid=true]') ??
    field?.querySelector<HTMLElement>('input:not([type=hidden]), textarea, button, [tabindex="0"]')
  if (!field || !control) return
  control.focus({ preventScroll: true })
  // With its label above and its error below.
  field.style.scrollMargin = '16px'
  field.scrollIntoView({ block: 'nearest' })
}
