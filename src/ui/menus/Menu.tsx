import check from 'lucide/dist/esm/icons/check.mjs'
import type { ReactNode } from 'react'
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { knownRole } from '@/ui/basics/knownRole'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { useTheme } from '@/ui/theme/theme'
import { Popup, type PopupProps, useClosePopup } from './Popup'

export type MenuProps = Omit<PopupProps, 'role' | 'children'> & {
  /** A "listbox" offers the values of a field, a "menu" things to do. */
  role?: 'menu' | 'listbox'
  maxHeight?: number
  /** How far down a long list begins on a phone; a browser goes to the chosen entry by itself. */
  startsAt?: number
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A list of choices that opens beside its trigger. The arrows, Home, End and first letters lead through it. */
export function Menu({ role = 'menu', maxHeight, startsAt = 0, contentStyle, children, ...popup }: MenuProps) {
  return (
    <Popup {...popup} role={role}>
      <ScrollView
        style={{ maxHeight }}
        contentOffset={{ x: 0, y: startsAt }}
        contentContainerStyle={contentStyle}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </Popup>
  )
}

type ItemLook = StyleProp<ViewStyle>

export type MenuItemProps = Omit<PressableProps, 'style' | 'onPress' | 'role'> & {
  role?: 'menuitem' | 'menuitemradio' | 'option'
  /** Ticks the one that holds now. */
  isChosen?: boolean
  onPress?: () => void
  style?: ItemLook | ((state: PressableStateCallbackType) => ItemLook)
}

/** One choice of a menu: it closes the menu, then does what it says. */
export function MenuItem({ role = 'menuitem', isChosen, onPress, style, children, ...item }: MenuItemProps) {
  const theme = useTheme()
  const close = useClosePopup()
  return (
    <Pressable
      role={knownRole(role)}
      {...(role === 'option' ? { 'aria-selected': isChosen } : { 'aria-checked': isChosen })}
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
          // The edge of the menu would cut a ring around it.
          outlineOffset: -2,
          backgroundColor: isLit(state) ? theme.color('primary.50') : undefined,
        },
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {state => (
        <>
          {typeof children === 'function' ? children(state) : children}
          {isChosen && (
            <View style={{ marginLeft: 'auto' }}>
              <LuIcon name={check} color="primary.500" />
            </View>
          )}
        </>
      )}
    </Pressable>
  )
}
