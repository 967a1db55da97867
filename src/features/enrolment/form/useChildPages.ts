import { useLocalSearchParams, usePathname } from 'expo-router'
import { useFormAddress } from '../draft/useFormAddress'

/** The addresses of the pages about one child, and of the list to which they return. */
export function useChildPages() {
  const { hrefTo } = useFormAddress()
  const { studentIndex = 0 } = useLocalSearchParams<{ studentIndex?: string }>()
  const list = usePathname().split('/add')[0]!
  const pageOf = (step: string, index: string | number = studentIndex, more = {}) =>
    hrefTo(`${list}/add${step}`, { studentIndex: index, ...more })
  return {
    list: hrefTo(list),
    health: pageOf('/health'),
    schedules: pageOf('/schedules'),
    /** The same page at its second step, so that the way back leads to the first. */
    additions: pageOf('/schedules', studentIndex, { step: 'additions' }),
    generalOf: (index?: number) => pageOf('', index),
  }
}
