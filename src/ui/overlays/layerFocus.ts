import { firstItem } from './listKeys'

// The focus of what lies over a page in the browser: where it begins, how it stays inside, and who gets it back.

/** A control, what stands around it, from the inside out, and the controls before it. */
type Place = { control: HTMLElement; around: HTMLElement[]; before: Element[] }

const stops = 'a[href], button, input, textarea, select, [tabindex]'

/** Closed layers, each with what had the focus before it opened. */
const openers = new WeakMap<Element, Place | null>()

/**
 * Puts the focus into a layer that opens, unless a field inside has taken it; the result gives it back. `asked` had it
 * when the layer was asked for.
 */
export function focusLayer(element: HTMLElement, asked: Element | null) {
  const isInside = element.contains(document.activeElement)
  const opener = placeOf(isInside ? asked : document.activeElement)
  if (!isInside) {
    const first = firstItem(element)
    ;(first ?? element).focus({ preventScroll: first === null })
  }

  return () => {
    openers.set(element, opener)
    const place = standing(opener)
    if (place) giveBack(place)
  }
}

function placeOf(control: Element | null): Place | null {
  if (!control || control === document.body) return null
  const around: HTMLElement[] = []
  for (let element = control.parentElement; element; element = element.parentElement) around.push(element)
  const all = [...document.querySelectorAll(stops)]
  return { control: control as HTMLElement, around, before: all.slice(0, all.indexOf(control)) }
}

/** What opened a layer may have gone with a layer of its own, such as a menu whose choice opened a dialog. */
function standing(opener: Place | null) {
  let place = opener
  for (let layer = layerOf(place); layer && openers.has(layer); layer = layerOf(place)) {
    place = openers.get(layer) ?? null
  }
  return place
}

const layerOf = (place: Place | null) => place?.control.closest('[data-layer]')

const moves = ['focusin', 'pointerdown', 'popstate']

/**
 * The row of what opened the layer may have gone, such as a bill that has been paid, or go once the list has been read
 * anew. The focus then goes on to the row that took its place, until somebody moves on.
 */
function giveBack(opener: Place) {
  let place = (opener.control.isConnected && placeOf(opener.control)) || opener
  const rows = new MutationObserver(followRow)
  rows.observe(document.body, { childList: true, subtree: true })
  for (const move of moves) window.addEventListener(move, moveOn, true)
  place.control.focus()
  followRow()

  function followRow() {
    if (place.control.isConnected) return
    const next = placeOf(findSuccessor(place))
    if (next) {
      place = next
      next.control.focus()
    } else {
      focusRest(place)
    }
  }

  function moveOn({ type, target }: Event) {
    if (type === 'focusin' && [place.control, ...place.around].includes(target as HTMLElement)) return
    rows.disconnect()
    for (const move of moves) window.removeEventListener(move, moveOn, true)
  }
}

/** What is left of what stood around a control that has gone. */
const restOf = ({ around }: Place) => around.find(element => element.isConnected)!

/** The same control of the next row, or of the one before when the last has gone; none while the list is loading. */
function findSuccessor(place: Place) {
  const { control, around, before } = place
  const rest = restOf(place)
  const gone = around[around.indexOf(rest) - 1] ?? control
  // Rows have the same controls, and those look alike whatever they are called.
  const isSame = (other: Element) => !other.matches(':disabled') && lookOf(other) === lookOf(control)
  const isShown = (other: Element) => rest.contains(other) && isVisible(other)
  const left = [...rest.querySelectorAll(stops)].filter(other => isShown(other) && isSame(other))
  const position = before.filter(other => (gone.contains(other) || isShown(other)) && isSame(other)).length
  return left[position] ?? left.at(-1) ?? null
}

/** The words and the shape of a control, without its colours. */
const lookOf = (control: Element) => control.textContent + (control.querySelector('svg')?.innerHTML ?? '')

/** No row is left, or they are still to come. The keyboard goes on from there, and not from the top of the page. */
function focusRest(place: Place) {
  const rest = restOf(place)
  if (!rest.hasAttribute('tabindex')) {
    rest.tabIndex = -1
    rest.style.outline = 'none'
  }
  rest.focus({ preventScroll: true })
}

/** Tab goes round within a layer. */
export function keepInside(event: KeyboardEvent, element: HTMLElement) {
  const inside = [...element.querySelectorAll<HTMLElement>(stops)].filter(
    stop => stop.tabIndex >= 0 && !stop.matches(':disabled, [inert] *') && isVisible(stop),
  )
  const [from, to] = event.shiftKey ? [inside[0], inside.at(-1)] : [inside.at(-1), inside[0]]
  const active = document.activeElement
  if (active !== from && active !== element && element.contains(active)) return
  // From the layer itself Tab finds its way forward; everywhere else it would leave the page.
  if (active === element && !event.shiftKey && inside.length > 0) return
  event.preventDefault()
  to?.focus()
}

/** Safari before 17.4 can't tell by itself. */
export const isVisible = (element: Element) =>
  element.checkVisibility?.({ visibilityProperty: true }) ??
  (element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible')
