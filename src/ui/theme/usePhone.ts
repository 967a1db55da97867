import { useEffect } from 'react'
import { Dimensions, useWindowDimensions } from 'react-native'
import { tiers } from './responsive'

const key = 'wide'

/** Browsers remember it for the tab, also when the page is loaded again. */
let hasBeenWide = false
try {
  hasBeenWide = globalThis.sessionStorage?.getItem(key) != null
} catch {
  // Some people let no page store anything.
}

function noteWide() {
  hasBeenWide = true
  try {
    globalThis.sessionStorage?.setItem(key, 'yes')
  } catch {}
}

/**
 * Whether the app runs on a phone. An enlarged page has as little room, but lies on a larger screen. Some browsers
 * shrink that, too, so whatever has been wide once is no phone.
 */
export function usePhone() {
  const { width } = useWindowDimensions()
  const isWide = Math.max(width, Dimensions.get('screen').width) >= tiers.md
  useEffect(() => {
    if (isWide) noteWide()
  }, [isWide])
  return !isWide && !hasBeenWide
}
