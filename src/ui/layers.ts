// The browser's side of everything that lies over a page. One list knows what is open, so that the keyboard reaches
// the top layer alone, however the layers below came about.

type Layer = { element: HTMLElement; opener: Element | null; close: () => void }

/** What is open, the lowest first. */
const layers: Layer[] = []
/** Closed layers, each with what had the focus before it opened. */
const openers = new WeakMap<Element, Element | null>()

const items = '[role^=menuitem]:not([aria-disabled=true]), [role=option]:not([aria-disabled=true])'
const stops = 'a[href], button, input, textarea, select, [tabindex]'

/** A place of its own in the page, after everything that was there before. */
export function pageContainer(id: string) {
  const container = document.getElementById(id) ?? document.createElement('div')
  if (!container.isConnected) {
    container.id = id
    document.body.append(container)
  }
  return container
}

/**
 * Puts a layer on top and the focus into it; the result takes it away and gives the focus back.
 * `asked` had the focus when the layer was asked for, as a field inside may have taken it since.
 */
export function openLayer(element: HTMLElement, close: () => void, asked: Element | null) {
  if (layers.length === 0) document.addEventListener('keydown', press, true)
  const opener = element.contains(document.activeElement) ? asked : document.activeElement
  const layer = { element, opener, close }
  layers.push(layer)
  reachTopOnly()
  if (!element.contains(document.activeElement)) {
    const chosen = element.querySelector<HTMLElement>('[aria-checked=true], [aria-selected=true]')
    const first = isList(element) ? (chosen ?? element.querySelector<HTMLElement>(items)) : null
    ;(first ?? element).focus({ preventScroll: first === null })
  }

  return () => {
    layers.splice(layers.indexOf(layer), 1)
    openers.set(element, opener)
    reachTopOnly()
    if (layers.length === 0) document.removeEventListener('keydown', press, true)
    ;(standing(opener) as HTMLElement | null)?.focus()
  }
}

/** What opened a layer may have gone with a layer of its own, such as a menu whose choice opened a dialog. */
function standing(opener: Element | null) {
  let element = opener
  for (let layer = layerOf(element); layer && openers.has(layer); layer = layerOf(element)) {
    element = openers.get(layer) ?? null
  }
  return element
}

const layerOf = (element: Element | null) => element?.closest('[data-layer]')
const isList = (element: Element) => ['menu', 'listbox'].includes(element.role ?? '')

function reachTopOnly() {
  const page = document.getElementById('root')
  if (page) page.inert = layers.length > 0
  for (const [i, { element }] of layers.entries()) element.inert = i < layers.length - 1
}

/** One listener for all layers: with one each, a single Escape would close what the first one has uncovered. */
function press(event: KeyboardEvent) {
  const top = layers.at(-1)
  if (!top || event.isComposing) return
  if (event.key === 'Escape') {
    event.preventDefault()
    event.stopPropagation()
    top.close()
  } else if (event.key === 'Tab') {
    stayInside(event, top.element)
  } else {
    moveInList(event)
  }
}

function stayInside(event: KeyboardEvent, element: HTMLElement) {
  const inside = [...element.querySelectorAll<HTMLElement>(stops)].filter(
    stop => stop.tabIndex >= 0 && !stop.matches(':disabled, [inert] *') && stop.checkVisibility(),
  )
  const [from, to] = event.shiftKey ? [inside[0], inside.at(-1)] : [inside.at(-1), inside[0]]
  const active = document.activeElement
  if (active !== from && active !== element && element.contains(active)) return
  // From the layer itself Tab finds its way forward; everywhere else it would leave the page.
  if (active === element && !event.shiftKey && inside.length > 0) return
  event.preventDefault()
  to?.focus()
}

/** The arrows lead through a list, also from the text entry that filters it; there every other key belongs to the text. */
function moveInList(event: KeyboardEvent) {
  const target = event.target as HTMLElement
  const filtered = document.getElementById(target.getAttribute('aria-controls') ?? '')
  const list = filtered ?? target.closest<HTMLElement>('[role=menu], [role=listbox]')
  if (!list) return
  const all = [...list.querySelectorAll<HTMLElement>(items)]
  const at = all.indexOf(target)
  const next =
    { ArrowDown: all[at + 1] ?? all[0], ArrowUp: all[at - 1] ?? all.at(-1) }[event.key] ??
    (filtered ? undefined : ({ Home: all[0], End: all.at(-1) }[event.key] ?? findTyped(event, all, at)))
  if (!next) return
  event.preventDefault()
  next.focus()
}

/** A letter leads to the next entry that begins with it. */
function findTyped(event: KeyboardEvent, all: HTMLElement[], at: number) {
  if (!/^\S$/.test(event.key) || event.ctrlKey || event.metaKey || event.altKey) return
  const letter = event.key.toLowerCase()
  return [...all.slice(at + 1), ...all.slice(0, at + 1)].find(item =>
    item.textContent.trim().toLowerCase().startsWith(letter),
  )
}
