import type { BottomTabBarProps } from 'expo-router/js-tabs'
import type { CSSProperties, MouseEvent } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { addressOfTab } from './addressOfTab'

const link: CSSProperties = {
  // The mark of those who have their device choose the colours lies in it.
  position: 'relative',
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  minWidth: 0,
  padding: 5,
  outlineOffset: -2,
  textDecoration: 'none',
}

/**
 * The places of a family, in the browser of a phone. They are links: those of the router are the tabs of a list, in
 * which the arrow keys would leave a half-filled page.
 */
export function TabBar({ state, descriptors, emitter, navigateToTab }: BottomTabBarProps) {
  const front = state.routes[state.index]!

  function press(event: MouseEvent, key: string) {
    // A new tab or window is the browser's business.
    if (event.metaKey || event.ctrlKey || event.shiftKey || event.altKey) return
    event.preventDefault()
    const { defaultPrevented } = emitter.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (key !== front.key && !defaultPrevented) navigateToTab(key)
  }

  return (
    <Animated.View role="navigation" style={[{ flexDirection: 'row' }, descriptors[front.key]!.options.tabBarStyle]}>
      {state.routes.map(({ key, name }) => {
        const { title = '', tabBarIcon, tabBarLabel, tabBarButton } = descriptors[key]!.options
        // The router gives one that draws nothing to pages without a place here.
        if (tabBarButton) return null
        const look = { focused: key === front.key, color: '' }
        return (
          <a
            key={key}
            href={addressOfTab(name)}
            aria-current={look.focused ? 'page' : undefined}
            onClick={event => press(event, key)}
            style={link}
          >
            <View style={styles.icon}>{tabBarIcon?.({ ...look, size: 28 })}</View>
            {typeof tabBarLabel === 'function' && tabBarLabel({ ...look, position: 'below-icon', children: title })}
          </a>
        )
      })}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ icon: { height: 28, alignItems: 'center', justifyContent: 'center' } })
