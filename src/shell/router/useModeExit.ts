import { useNavigation } from 'expo-router'

/** Leaves an editor that the page's `mode` has brought, unless its owner closes it another way. */
export function useModeExit(onClose?: () => void) {
  const navigation = useNavigation<{ setParams: (params: { mode: undefined }) => void }>()
  return onClose ?? (() => navigation.setParams({ mode: undefined }))
}
