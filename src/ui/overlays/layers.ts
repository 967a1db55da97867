// The browser's side of everything that lies over a page. One list knows what is open, so that the keyboard reaches
// the top layer alone, however the layers below came about.

/** A control, what stands around it, from the inside out, and the controls before it. */
type Place = { control: HTMLElement; around: HTMLElement[]; before: Element[] }
type Ways = {
  /** The page has gone from below. */
  close: () => void
  /** Somebody has pressed Escape or gone back. What has to be answered has no such way. */
  escape: (() => void) | undefined
}
type Layer = { ways: Ways; element: HTMLElement; opener: Place | null; address: string }

/** What is open, the lowest first. */
const layers: Layer[] = []
/** Closed layers, each with what had the focus before it opened. */
const openers = new WeakMap<Element, Place | null>()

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
export function openLayer(element: HTMLElement, ways: Ways, asked: Element | null) {
  if (layers.length === 0) {
    document.addEventListener('keydown', press, true)
    ownPlace = placeNow()
  }
  const opener = placeOf(element.contains(document.activeElement) ? asked : document.activeElement)
  const layer = { ways, element, opener, address: window.location.pathname }
  layers.push(layer)
  takeName(element)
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
    if (layers.length === 0) {
      document.removeEventListener('keydown', press, true)
    }
    giveBack(standing(opener))
  }
}

/** Where in the browser's history somebody is, as the router numbers its pages since the app was loaded. */
function placeNow() {
  const id = String(window.history.state?.id)
  const end = id.lastIndexOf(':')
  return { id, visit: id.slice(0, end), step: Number(id.slice(end + 1)) }
}

/** That of the page below the layers. */
let ownPlace: ReturnType<typeof placeNow>
/** Somebody has gone back, and the page is being fetched again. */
let isReturning = false
/** The app itself goes back, and what is open goes with its page. */
let isLeaving = false

/** Tells that the next step back is the app's own. */
export function leavePage() {
  isLeaving = true
  setTimeout(() => {
    isLeaving = false
  }, 200)
}

/**
 * As on a phone, the way back leads out of the top layer first, and only then off the page. By now the browser has left
 * that already: it is sent forward again, and the router hears of neither.
 */
function goBack(event: PopStateEvent) {
  if (layers.length === 0) {
    isReturning = false
    return
  }
  const { id, visit, step } = placeNow()
  const isBack = visit !== ownPlace.visit || step < ownPlace.step
  if (isReturning && id === ownPlace.id) {
    event.stopImmediatePropagation()
    layers.at(-1)?.ways.escape?.()
  } else if (!isReturning && !isLeaving && isBack && layers.some(({ ways }) => ways.escape)) {
    event.stopImmediatePropagation()
    isReturning = true
    return window.history.forward()
  } else {
    goWithPage()
  }
  isReturning = false
}

// Only who listens from the start hears of it before the router. Apps on phones have no such event.
globalThis.addEventListener?.('popstate', goBack)

/** The page that opened a layer may live on behind the one to which somebody has gone. */
function goWithPage() {
  for (const { address, ways } of [...layers].reverse()) if (address !== window.location.pathname) ways.close()
}

let headings = 0

/** A layer without a name of its own goes by its heading. */
function takeName(element: HTMLElement) {
  const heading = element.querySelector('h1, h2, h3')
  if (element.ariaLabel || !heading) return
  heading.id ||= `layer-heading-${++headings}`
  element.setAttribute('aria-labelledby', heading.id)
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

function placeOf(control: Element | null): Place | null {
  if (!control || control === document.body) return null
  const around: HTMLElement[] = []
  for (let element = control.parentElement; element; element = element.parentElement) around.push(element)
  const all = [...document.querySelectorAll(stops)]
  return { control: control as HTMLElement, around, before: all.slice(0, all.indexOf(control)) }
}

/** What got the focus back from a layer, until somebody moves on. */
let returned: Place | null = null
let rows: MutationObserver | undefined
const moves = ['focusin', 'pointerdown', 'popstate']

/**
 * The row of what opened the layer may have gone, such as a bill that has been paid, or go once the list has been read
 * anew. The focus then goes on to the row that took its place.
 */
function giveBack(place: Place | null) {
  returned = place?.control.isConnected ? placeOf(place.control) : place
  if (!returned) return
  rows ??= new MutationObserver(followRow)
  rows.observe(document.body, { childList: true, subtree: true })
  for (const move of moves) window.addEventListener(move, moveOn, true)
  returned.control.focus()
  followRow()
}

function followRow() {
  if (!returned || returned.control.isConnected) return
  const next = placeOf(findSuccessor(returned))
  if (next) {
    returned = next
    next.control.focus()
    return
  }
  // No row is left, or they are still to come. The keyboard goes on from there, and not from the top of the page.
  const rest = restOf(returned)
  if (!rest.hasAttribute('tabindex')) {
    rest.tabIndex = -1
    rest.style.outline = 'none'
  }
  rest.focus({ preventScroll: true })
}

function moveOn({ type, target }: Event) {
  if (type === 'focusin' && returned && [returned.control, ...returned.around].includes(target as HTMLElement)) return
  returned = null
  rows?.disconnect()
  for (const move of moves) window.removeEventListener(move, moveOn, true)
}

const restOf = ({ around }: Place) => around.find(element => element.isConnected)!

/** The same control of the next row, or of the one before when the last has gone; none while the list is loading. */
function findSuccessor(place: Place) {
  const { control, around, before } = place
  const rest = restOf(place)
  const gone = around[around.indexOf(rest) - 1] ?? control
  // Rows have the same controls, and those look alike whatever they are called.
  const isSame = (other: Element) => !other.matches(':disabled') && lookOf(other) === lookOf(control)
  const isShown = (other: Element) => rest.contains(other) && other.checkVisibility({ visibilityProperty: true })
  const left = [...rest.querySelectorAll(stops)].filter(other => isShown(other) && isSame(other))
  const position = before.filter(other => (gone.contains(other) || isShown(other)) && isSame(other)).length
  return left[position] ?? left.at(-1) ?? null
}

/** The words and the shape of a control, without its colours. */
const lookOf = (control: Element) => control.textContent + (control.querySelector('svg')?.innerHTML ?? '')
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
    top.ways.escape?.()
  } else if (event.key === 'Tab') {
    stayInside(event, top.element)
  } else {
    moveInList(event)
  }
}

function stayInside(event: KeyboardEvent, element: HTMLElement) {
  const inside = [...element.querySelectorAll<HTMLElement>(stops)].filter(
    stop =>
      stop.tabIndex >= 0 && !stop.matches(':disabled, [inert] *') && stop.checkVisibility({ visibilityProperty: true }),
  )
  const [from, to] = event.shiftKey ? [inside[0], inside.at(-1)] : [inside.at(-1), inside[0]]
  const active = document.activeElement
  if (active !== from && active !== element && element.contains(active)) return
  // From the layer itself Tab finds its way forward; everywhere else it would leave the page.
  if (active === element && !event.shiftKey && inside.length > 0) return
  event.preventDefault()
  to?.focus()
}

/**
 * The arrows lead through a list, also from the text entry that filters it and back; there every other key belongs to
 * the text, which one can go on typing from the list, too.
 */
function moveInList(event: KeyboardEvent) {
  const target = event.target as HTMLElement
  const filtered = document.getElementById(target.getAttribute('aria-controls') ?? '')
  const list = filtered ?? target.closest<HTMLElement>('[role=menu], [role=listbox]')
  if (!list) return
  const filter = filtered ? null : document.querySelector<HTMLElement>(`input[aria-controls="${list.id}"]`)
  // The key itself then goes into the text.
  if (filter && (isLetter(event) || event.key === 'Backspace')) return filter.focus()
  const all = [...list.querySelectorAll<HTMLElement>(items)]
  const at = all.indexOf(target)
  const top = (item: Element) => item.getBoundingClientRect().top
  // Tiles stand side by side.
  const columns = all.filter(item => top(item) === top(all[0]!)).length
  const next =
    {
      ArrowDown: all[at + columns] ?? all[0],
      ArrowUp: all[at - columns] ?? filter ?? all.at(-1),
      ...(columns > 1 && { ArrowRight: all[at + 1], ArrowLeft: all[at - 1] }),
    }[event.key] ?? (filtered ? undefined : ({ Home: all[0], End: all.at(-1) }[event.key] ?? findTyped(event, all, at)))
  if (!next) return
  event.preventDefault()
  next.focus()
}

const isLetter = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) =>
  /^\S$/.test(key) && !ctrlKey && !metaKey && !altKey

/** What is being typed towards the name of an entry, and when its last letter came. */
let typed = { text: '', at: 0 }

/** Letters lead to the next entry that begins with them; the same one again and again leads through its entries. */
function findTyped(event: KeyboardEvent, all: HTMLElement[], at: number) {
  if (!isLetter(event)) return
  const soFar = event.timeStamp - typed.at < 1000 ? typed.text : ''
  typed = { text: soFar + event.key.toLowerCase(), at: event.timeStamp }
  const text = new Set(typed.text).size === 1 ? typed.text[0]! : typed.text
  const from = text.length === 1 ? at + 1 : at
  return [...all.slice(from), ...all.slice(0, from)].find(item => wordsOf(item).trim().toLowerCase().startsWith(text))
}

/** What an entry says; the letter in place of a photo is no part of it. */
function wordsOf(item: HTMLElement) {
  const spoken = item.cloneNode(true) as HTMLElement
  for (const hidden of spoken.querySelectorAll('[aria-hidden=true]')) hidden.remove()
  return spoken.textContent
}
