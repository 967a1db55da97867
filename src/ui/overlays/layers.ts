import { focusLayer, keepInside } from './layerFocus'
import { moveInList } from './listKeys'

// What lies over a page in the browser. One list knows what is open, so that the keys and the way back reach the top
// layer alone, however the layers below came about.

type Ways = {
  /** The page has gone from below. */
  close: () => void
  /** Somebody has pressed Escape. What has to be answered has no such way. */
  escape: (() => void) | undefined
  /** Somebody has gone back. */
  back: (() => void) | undefined
}
type Layer = { ways: Ways; element: HTMLElement; address: string }

/** What is open, the lowest first. */
const layers: Layer[] = []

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
    ownStep = currentStep()
  }
  const layer = { ways, element, address: window.location.pathname }
  layers.push(layer)
  const giveBack = focusLayer(element, asked)
  reachTopOnly()

  return () => {
    layers.splice(layers.indexOf(layer), 1)
    reachTopOnly()
    if (layers.length === 0) document.removeEventListener('keydown', press, true)
    giveBack()
  }
}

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
    keepInside(event, top.element)
  } else {
    moveInList(event)
  }
}

/** Where in the browser's history somebody is, as the router numbers its pages since the app was loaded. */
function currentStep() {
  const id = String(window.history.state?.id)
  const end = id.lastIndexOf(':')
  return { id, visit: id.slice(0, end), number: Number(id.slice(end + 1)) }
}

/** That of the page below the layers. */
let ownStep: ReturnType<typeof currentStep>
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
  const { id, visit, number } = currentStep()
  const isBack = visit !== ownStep.visit || number < ownStep.number
  if (isReturning && id === ownStep.id) {
    event.stopImmediatePropagation()
    layers.at(-1)?.ways.back?.()
  } else if (!isReturning && !isLeaving && isBack && layers.some(({ ways }) => ways.back)) {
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
