import { type ComponentType, useSyncExternalStore } from 'react'
import { Overlay } from '@/ui/overlays/Overlay'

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

/** What draws each dialog. */
export type Dialogs<Params extends object> = {
  [Name in keyof Params]: ComponentType<{ modal: ModalHandle<Params, Name> }>
}

type Opened<Params extends object> = { id: number; name: keyof Params; params: object }

/** Dialogs that any screen opens by name, one above the other. Whoever draws the host hands in what draws them. */
export function createModalStack<Params extends object>() {
  type HostProps = { dialogs: Dialogs<Params> }
  let opened: readonly Opened<Params>[] = []
  let lastId = 0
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
  const closeAllModals = () => change([])
  const close = (id?: number) => change(opened.filter(modal => modal.id !== id))

  /** Each layer holds the next one, as a phone shows a dialog only from within the one below it. */
  // biome-ignore lint/correctness/noComponentHookFactories: a stack is made at module level
  function Layer({ dialogs, stack: [modal, ...above] }: HostProps & { stack: readonly Opened<Params>[] }) {
    if (!modal) return null
    const Dialog = dialogs[modal.name] as ComponentType<{ modal: ModalHandle<Params> }>
    const handle = {
      getParam: (key: string) => (modal.params as Record<string, unknown>)[key],
      closeModal(name?: keyof Params, afterwards?: () => void) {
        close(name ? opened.findLast(other => other.name === name)?.id : modal.id)
        afterwards?.()
      },
      closeAllModals,
      openModal,
    } as ModalHandle<Params>
    return (
      <Overlay isOpen onClose={() => close(modal.id)}>
        <Dialog key={modal.id} modal={handle} />
        <Layer dialogs={dialogs} stack={above} />
      </Overlay>
    )
  }

  // biome-ignore lint/correctness/noComponentHookFactories: as above
  function ModalHost({ dialogs }: HostProps) {
    return <Layer dialogs={dialogs} stack={useSyncExternalStore(subscribe, () => opened)} />
  }

  return { openModal, closeAllModals, ModalHost }
}
