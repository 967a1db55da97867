/** Browsers are content with a part of what the keyboard has reached, be it an edge or what lies below something else. */
export function showFocused(control: HTMLElement) {
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest', inline: 'nearest' })
}

const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

function isInRow({ parentElement: parent }: Element): boolean {
  return parent !== null && (isRow(parent) || isInRow(parent))
}

// For every row of tabs, chips or cards that scrolls sideways. Phones have no such event.
globalThis.document?.addEventListener('focusin', ({ target }) => {
  if (isInRow(target as HTMLElement)) showFocused(target as HTMLElement)
})
