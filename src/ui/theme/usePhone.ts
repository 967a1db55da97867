import { useEffect } from 'react'
import { Dimensions, useWindowDimensions } from 'react-native'
import { tabStorage } from '@/core/services/tabStorage'
import { tiers } from './responsive'

const key = 'wide'

/**
 * Whether the app runs on a phone. An enlarged page has as little room, but lies on a larger screen. Some browsers
 * shrink that, too, so whatever has been wide once is no phone.
 */
export function usePhone() {
  const { width } = useWindowDimensions()
  const isWide = Math.max(width, Dimensions.get('screen').width) >= tiers.md
  useEffect(() => {
    if (isWide) tabStorage.setItem(key, 'yes')
  }, [isWide])
  return !isWide && !tabStorage.getItem(key)
}
