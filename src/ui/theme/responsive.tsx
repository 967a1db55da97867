import { type ReactNode, useEffect, useState } from 'react'
import { Keyboard, useWindowDimensions } from 'react-native'
import { breakpoints } from './theme'

export const tiers = { md: 640, lg: 1024, xl: 1200 }

/** The window's height and width, followed as they change. */
export function useGetScreenDimension() {
  const { height, width } = useWindowDimensions()
  return { height, width }
}

export const useMdMediaQuery = () => useWindowDimensions().width >= tiers.md
export const useLgMediaQuery = () => useWindowDimensions().width >= tiers.lg
export const useXlMediaQuery = () => useWindowDimensions().width >= tiers.xl
/** Holds when no wider tier does: a phone held upright. */
export const useSmMediaQuery = () => !useMdMediaQuery()

/** The window's height, or what a phone's keyboard leaves of it. */
export function useFreeHeight() {
  const { height } = useWindowDimensions()
  const isTyping = useKeyboardVisible()
  return (isTyping && Keyboard.metrics()?.screenY) || height
}

/** The entry of the widest tier that holds; nothing when that very entry is missing. */
export function useBreakpointValue<T>(values: { sm?: T; md?: T; lg?: T; xl?: T }): T | undefined {
  const { width } = useWindowDimensions()
  if (width >= tiers.xl) return values.xl
  if (width >= tiers.lg) return values.lg
  if (width >= tiers.md) return values.md
  return values.sm
}

type Responsive<T> = { base: T } & Partial<Record<keyof typeof breakpoints, T>>

/** A layout value that changes at the theme's breakpoints; a missing entry keeps that of the next narrower one. */
export function useResponsiveValue<T>(values: Responsive<T>): T {
  const { width } = useWindowDimensions()
  let value = values.base
  for (const [name, from] of Object.entries(breakpoints) as [keyof typeof breakpoints, number][]) {
    if (width >= from && name in values) value = values[name] as T
  }
  return value
}

export function MediaQueryMd({ children }: { children: ReactNode }) {
  return useMdMediaQuery() ? children : null
}

export function MediaQuerySm({ children }: { children: ReactNode }) {
  return useSmMediaQuery() ? children : null
}

/** Whether the on-screen keyboard is up, as far as it has moved since the caller is there. */
export function useKeyboardVisible() {
  const [isVisible, setVisible] = useState(false)
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setVisible(true))
    const hidden = Keyboard.addListener('keyboardDidHide', () => setVisible(false))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [])
  return isVisible
}
