const drawn = ['checkbox', 'radio', 'tab', 'option', 'menuitem', 'menuitemradio'].map(role => `[role=${role}]`).join()
const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/**
 * Gives the controls that the kit draws the keys that people know from a browser's own: Space presses, and the arrows
 * lead through the radios or tabs of a group and choose.
 */
export function controlKeys(event: KeyboardEvent) {
  const control = event.target as HTMLElement
  if (event.ctrlKey || event.metaKey || event.altKey || !control.matches(drawn)) return
  if (event.key === ' ') {
    // Otherwise the page would scroll.
    event.preventDefault()
    if (!event.repeat) control.click()
    return
  }

  const step = steps[event.key]
  const group = control.closest('[role=radiogroup], [role=tablist]')
  if (!step || !group) return
  event.preventDefault()
  // A chosen card may hold a group of its own.
  const members = [...group.querySelectorAll<HTMLElement>(`[role=${control.role}]:not([aria-disabled=true])`)].filter(
    member => member.closest('[role=radiogroup], [role=tablist]') === group,
  )
  const next = members.at((members.indexOf(control) + step) % members.length)
  next?.focus()
  next?.click()
}
