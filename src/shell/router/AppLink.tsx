import { Link } from 'expo-router'
import type { ComponentProps } from 'react'
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { preloadPage } from './preloadPage'
import { useExtendedRouter } from './useExtendedRouter'

type AppLinkProps = Omit<PressableProps, 'onPress' | 'style'> & {
  href: string
  style?: StyleProp<ViewStyle>
  /** Its page is in front already, whatever the query says: a press leaves it as it is. */
  isShown?: boolean
  /** For the navigation: its page begins anew, also where it is open already. */
  isNewVisit?: boolean
  /** What happens beside the navigation. */
  onPress?: () => void
  ref?: ComponentProps<typeof Pressable>['ref']
}

/** A link to a screen of the app, which follows the app's rule for pushing. */
export function AppLink({ href, isShown = false, isNewVisit, onPress, style, ...box }: AppLinkProps) {
  const router = useExtendedRouter()
  // Whoever points at it is likely to press it.
  const preload = () => void preloadPage(href)
  return (
    <Link
      asChild
      href={href}
      onPress={event => {
        const { metaKey, ctrlKey, shiftKey, altKey, button } = event as unknown as Partial<MouseEvent>
        // A new tab or window is the browser's business.
        if (metaKey || ctrlKey || shiftKey || altKey || button) return
        event.preventDefault()
        if (!isShown) router.push(href, isNewVisit)
        onPress?.()
      }}
    >
      {/* The router takes one style, no list. */}
      <Pressable onHoverIn={preload} onFocus={preload} {...box} style={StyleSheet.flatten(style)} />
    </Link>
  )
}
