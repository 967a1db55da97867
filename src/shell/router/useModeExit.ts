import { useSetParams } from './useSetParams'

/** Leaves an editor that the page's `mode` has brought, unless its owner closes it another way. */
export function useModeExit(onClose?: () => void) {
  const setParams = useSetParams<{ mode: undefined }>()
  return onClose ?? (() => setParams({ mode: undefined }))
}
