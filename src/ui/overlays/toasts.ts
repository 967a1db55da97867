import { announce } from '@/ui/basics/announce'
import type { LuToastProps } from './LuToast'

export type ToastPlacement = 'top-right' | 'bottom-right'
export type ToastRecord = LuToastProps & { id: number; placement: ToastPlacement }

/** Everything on screen, oldest first. A new list at each change, so that the host can compare. */
let shown: readonly ToastRecord[] = []
let lastId = 0
const listeners = new Set<() => void>()

function change(next: readonly ToastRecord[]) {
  shown = next
  for (const listener of listeners) listener()
}

export const toasts = {
  list: () => shown,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  /** Puts a toast on screen until it is closed or, if it has one, its lifetime in milliseconds has passed. */
  show(toast: Omit<ToastRecord, 'id'>, lifetime?: number): number {
    lastId += 1
    const id = lastId
    change([...shown, { ...toast, id }])
    announce(toast.msg, 'outcome')
    if (lifetime) setTimeout(() => toasts.close(id), lifetime)
    return id
  },
  close(id: number) {
    if (toasts.isActive(id)) change(shown.filter(toast => toast.id !== id))
  },
  /** Takes the notices of past outcomes away, and leaves those of work under way. */
  closeOutcomes: () => change(shown.filter(({ variant }) => variant === 'loading')),
  isActive: (id: number) => shown.some(toast => toast.id === id),
}

/** The notice of an outcome: top right, for seven seconds, with a close mark. */
export function showResultToast(variant: 'success' | 'info' | 'error', msg: string) {
  const id: number = toasts.show({ variant, msg, placement: 'top-right', onClose: () => toasts.close(id) }, 7000)
  return id
}

/** Tells of work under way; whoever shows it closes it when the work has ended. */
export const showProgressToast = (msg: string) => toasts.show({ variant: 'loading', msg, placement: 'bottom-right' })
