import type { ReactNode } from 'react'
import { Pressable, type PressableProps, ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { isLit } from './LuButton'
import { Popup, type PopupProps, useClosePopup } from './Popup'
import { useTheme } from './theme'

export type MenuProps = Omit<PopupProps, 'role'> & {
  /** A "listbox" offers the values of a field, a "menu" things to do. */
  role?: 'menu' | 'listbox'
  maxHeight?: number
  contentStyle?: StyleProp<ViewStyle>
}

/** A list of choices that opens beside its trigger. The arrows, Home, End and first letters lead through it. */
export function Menu({ role = 'menu', maxHeight, contentStyle, children, ...popup }: MenuProps) {
  return (
    <Popup {...popup} role={role}>
      <ScrollView style={{ maxHeight }} contentContainerStyle={contentStyle} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </Popup>
  )
}

type MenuItemProps = Omit<PressableProps, 'style' | 'onPress' | 'role'> & {
  role?: 'menuitem' | 'menuitemradio' | 'option'
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One choice of a menu: it closes the menu, then does what it says. */
export function MenuItem({ role = 'menuitem', onPress, style, ...item }: MenuItemProps) {
  const theme = useTheme()
  const close = useClosePopup()
  return (
    <Pressable
      role={role as 'menuitem'}
      {...item}
      onPress={() => {
        close()
        onPress?.()
      }}
      style={state => [
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: theme.space(3),
          minHeight: 44,
          paddingHorizontal: theme.space(4),
          paddingVertical: theme.space(2),
          backgroundColor: isLit(state) ? theme.color('primary.50') : undefined,
        },
        style,
      ]}
    />
  )
}
