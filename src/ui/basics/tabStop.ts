import { Platform } from 'react-native'

/**
 * For the members of a group out of which one is chosen: the Tab key stops at that one alone, or at the first while
 * none is. From there the arrows lead on, see controlKeys.
 */
export const tabStop = (i: number, chosen: number) =>
  Platform.OS === 'web' ? { tabIndex: i === Math.max(chosen, 0) ? (0 as const) : (-1 as const) } : undefined
