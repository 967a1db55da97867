import { usePathname } from 'expo-router'

/** The path of the current page without its last segments. */
export const useParentPathname = (levels = 1) => usePathname().split('/').slice(0, -levels).join('/')
