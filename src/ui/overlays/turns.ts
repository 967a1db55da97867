import { useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { Platform } from 'react-native'

// An iPhone drops a layer that comes while another one is on its way out, and freezes when one goes from below another or
// before it has come. So they take turns: of those that close the innermost goes first, then new ones come.

type Stage = 'out' | 'coming' | 'there' | 'leaving'
type Layer = {
  stage: Stage
  isWanted: boolean
  /** Has a Modal, by which the phone hears of a stage as soon as React gets to it. */
  isDrawn?: boolean
  timer?: ReturnType<typeof setTimeout>
}

/** In milliseconds. The phone tells nothing of a layer that its owner has dropped, nor of one that it doesn’t show. */
const longestWay = 500

/** Those that are wanted or still on the screen, in the order in which they were opened. */
let layers: readonly Layer[] = []
const listeners = new Set<() => void>()

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

function move(layer: Layer, stage: Stage) {
  layer.stage = stage
  clearTimeout(layer.timer)
  if (!layer.isDrawn) setLimit(layer)
}

/** The phone has its time from now on. Without a word from it a layer counts as having arrived. */
function setLimit(layer: Layer) {
  const { stage } = layer
  clearTimeout(layer.timer)
  if (stage !== 'coming' && stage !== 'leaving') return
  const arrive = () => reach(layer, stage === 'coming' ? 'there' : 'out')
  // What it has told while the app was busy is heard first.
  layer.timer = setTimeout(() => (layer.timer = setTimeout(arrive)), longestWay)
}

function takeTurns() {
  layers = layers.filter(({ stage, isWanted }) => isWanted || stage !== 'out')
  if (!layers.some(({ stage }) => stage === 'leaving')) {
    const closed = layers.findLast(({ isWanted }) => !isWanted)
    if (closed?.stage === 'there') move(closed, 'leaving')
    if (!closed) for (const layer of layers) if (layer.stage === 'out') move(layer, 'coming')
  }
  for (const listener of listeners) listener()
}

function reach(layer: Layer, stage: 'there' | 'out') {
  // The phone may tell of it after the time was up.
  if (layer.stage !== (stage === 'out' ? 'leaving' : 'coming')) return
  move(layer, stage)
  takeTurns()
}

function want(layer: Layer, isWanted: boolean) {
  layer.isWanted = isWanted
  if (isWanted && !layers.includes(layer)) layers = [...layers, layer]
  takeTurns()
}

/** Where a layer is on the screen, and what its Modal has to tell of that. Other phones show and drop it as they are told. */
export const useTurn = Platform.OS === 'ios' ? useOwnTurn : (isOpen: boolean) => ({ stage: isOpen ? 'coming' : 'out' })

function useOwnTurn(isOpen: boolean) {
  const [layer] = useState<Layer>({ stage: 'out', isWanted: false })
  const stage = useSyncExternalStore(subscribe, () => layer.stage)
  useLayoutEffect(() => {
    layer.isDrawn = true
    return () => {
      layer.isDrawn = false
      setLimit(layer)
    }
  }, [layer])
  // biome-ignore lint/correctness/useExhaustiveDependencies: the phone has heard of the stage once it is drawn
  useLayoutEffect(() => setLimit(layer), [stage])
  useLayoutEffect(() => {
    if (!isOpen) return
    want(layer, true)
    return () => want(layer, false)
  }, [isOpen, layer])
  return { stage, onShow: () => reach(layer, 'there'), onDismiss: () => reach(layer, 'out') }
}

const isComing = () => layers.some(({ stage }) => stage === 'coming')

/** Ends when whatever comes onto an iPhone’s screen at the moment is there, for those who would drop it. */
export const arrival = () =>
  isComing()
    ? new Promise<void>(done => {
        const stop = subscribe(() => {
          if (isComing()) return
          stop()
          done()
        })
      })
    : undefined

const shown = () => layers.filter(({ isWanted, stage }) => isWanted && stage !== 'out')

async function hide(hidden: readonly Layer[]) {
  if (hidden.length === 0) return
  for (const layer of hidden) layer.isWanted = false
  takeTurns()
  await new Promise<void>(done => {
    const stop = subscribe(() => {
      if (hidden.some(layer => layers.includes(layer))) return
      stop()
      done()
    })
  })
}

/**
 * Takes the top layer off an iPhone’s screen before its owner does, who may then close what lies below, too, or open
 * something of the phone’s own. Nobody else has to wait.
 */
export const hideLayer = () => hide(shown().slice(-1))

/** Leaves only the lowest layer, which can then go with its page. */
export const hideUpperLayers = () => hide(shown().slice(1))

/** Closes from the top layer what lies below: `onClose={inTurn(closePanel)}`. */
export const inTurn =
  <Args extends unknown[]>(close?: (...args: Args) => unknown) =>
  async (...args: Args) => {
    await hideLayer()
    await close?.(...args)
  }
