import { useLocalSearchParams, usePathname } from 'expo-router'
import { useFormAddress } from '../draft/useFormAddress'

/** The addresses of the pages about one child, and of the list to which they return. */
export function useChildPages() {
  const { hrefTo } = useFormAddress()
  const { studentIndex = 0 } = useLocalSearchParams<{ studentIndex?: string }>()
  const list = usePathname().split('/add')[0]!
  const pageOf = (step: string, index: string | number = studentIndex) =>
    hrefTo(`${list}/add${step}`, { studentIndex: index })
  return {
    list: hrefTo(list),
    health: pageOf('/health'),
    schedules: pageOf('/schedules'),
    generalOf: (index?: number) => pageOf('', index),
  }
}
