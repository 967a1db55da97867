import { useNavigation } from 'expo-router'

/** Changes what the address of this very page says. The router's own way misses a page that is only just being drawn. */
export const useSetParams = <Params extends object>() =>
  useNavigation<{ setParams: (params: Params) => void }>().setParams
