import { type ComponentType, type ReactNode, useState, useSyncExternalStore } from 'react'
import { Catch } from '@/ui/basics/Catch'
import { lazyPart } from '@/ui/basics/lazyPart'
import { PageLife } from '@/ui/entries/PageLife'
import { FormOverlay } from '@/ui/overlays/FormOverlay'
import { arrival, hideUpperLayers } from '@/ui/overlays/turns'
import { DialogFailed, DialogLoading } from './LateDialog'

/** What a dialog gets to read what it was given, to close itself and others, and to open the next one. */
export type ModalHandle<Params extends object, Name extends keyof Params = keyof Params> = {
  getParam: <Key extends keyof Params[Name]>(key: Key) => Params[Name][Key] | undefined
  /** Closes this dialog, or the one of that name; `afterwards` runs when it has gone. */
  closeModal: (name?: keyof Params, afterwards?: () => void) => void
  closeAllModals: () => void
  openModal: OpenModal<Params>
}

type OpenModal<Params extends object> = <Name extends keyof Params>(
  name: Name,
  ...params: object extends Params[Name] ? [Params[Name]?] : [Params[Name]]
) => void

/** Where each dialog comes from when it is first opened: `() => import('…')` of its file. */
export type Dialogs<Params extends object> = {
  [Name in keyof Params]: () => Promise<{ default: ComponentType<{ modal: ModalHandle<Params, Name> }> }>
}

type Opened<Params extends object> = { id: number; name: keyof Params; params: object }

/** Dialogs that any screen opens by name, one above the other. Whoever draws the host says where they come from. */
export function createModalStack<Params extends object>() {
  type Layers = Record<keyof Params, ComponentType<LayerProps<Params>>>
  let opened: readonly Opened<Params>[] = []
  let lastId = 0
  /** Another page, with dialogs of its own. */
  let page = 0
  const listeners = new Set<() => void>()

  function change(next: readonly Opened<Params>[]) {
    opened = next
    for (const listener of listeners) listener()
  }
  function subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }

  const openModal: OpenModal<Params> = (name, ...[params]) => {
    lastId += 1
    change([...opened, { id: lastId, name, params: params ?? {} }])
  }
  async function closeAllModals() {
    const coming = opened.length > 0 && arrival()
    if (coming) await coming
    if (opened.length > 1) await hideUpperLayers()
    page += 1
    change([])
  }
  async function close(id?: number, afterwards?: () => void) {
    const coming = arrival()
    // Mostly there is none, and the dialog goes at once.
    if (coming) await coming
    change(opened.filter(modal => modal.id !== id))
    afterwards?.()
  }

  /** Each layer holds the next one, as a phone shows a dialog only from within the one below it. */
  function drawStack(layers: Layers, [modal, ...above]: readonly Opened<Params>[]): ReactNode {
    if (!modal) return null
    const Layer: ComponentType<LayerProps<Params>> = layers[modal.name]
    const handle = {
      getParam: (key: string) => (modal.params as Record<string, unknown>)[key],
      closeModal(name?: keyof Params, afterwards?: () => void) {
        void close(name ? opened.findLast(other => other.name === name)?.id : modal.id, afterwards)
      },
      closeAllModals,
      openModal,
    } as ModalHandle<Params>
    return (
      <Layer key={modal.id} modal={handle} onClose={() => void close(modal.id)}>
        {drawStack(layers, above)}
      </Layer>
    )
  }

  // biome-ignore lint/correctness/noComponentHookFactories: a stack is made at module level
  function ModalHost({ dialogs }: { dialogs: Dialogs<Params> }) {
    const [layers] = useState(() => {
      const names = Object.keys(dialogs) as (keyof Params)[]
      return Object.fromEntries(names.map(name => [name, layerOf(dialogs[name])])) as Layers
    })
    const shown = useSyncExternalStore(subscribe, () => opened)
    return <PageLife key={page}>{drawStack(layers, shown)}</PageLife>
  }

  return { openModal, closeAllModals, ModalHost }
}

type LayerProps<Params extends object> = { modal: ModalHandle<Params>; onClose: () => void; children: ReactNode }

/** A dialog on a layer that opens when its content is there: it then has a name, and the focus a place to go to. */
function layerOf<Params extends object>(load: Dialogs<Params>[keyof Params]) {
  return lazyPart<LayerProps<Params>>(
    async () => {
      const Dialog = (await load()).default as ComponentType<{ modal: ModalHandle<Params> }>
      return ({ modal, onClose, children }) => (
        <Catch
          of={Dialog}
          instead={retry => (
            <DialogFailed retry={retry} onClose={onClose} reason="This can’t be shown at the moment." />
          )}
        >
          <FormOverlay isOpen onClose={onClose}>
            <Dialog modal={modal} />
            {children}
          </FormOverlay>
        </Catch>
      )
    },
    DialogLoading,
    DialogFailed,
  )
}
