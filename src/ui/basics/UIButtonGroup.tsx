import { View } from 'react-native'
import { useTheme } from '@/ui/theme/theme'
import { LuButton, type LuButtonProps } from './LuButton'

type UIButtonGroupProps = {
  items: (Pick<LuButtonProps, 'onPress' | 'testID' | 'variant'> & {
    /** A key, and the item's identity within the group. */
    title: string
    /** Tells which one is chosen, where one is. */
    'aria-pressed'?: boolean
  })[]
}

/** Buttons side by side, joined into one piece of equal shares. */
export function UIButtonGroup({ items }: UIButtonGroupProps) {
  const { radius } = useTheme()
  return (
    <View style={{ flexDirection: 'row' }}>
      {items.map(({ title, ...button }, i) => {
        const left = i === 0 ? radius.md : 0
        const right = i === items.length - 1 ? radius.md : 0
        const corners = {
          borderTopLeftRadius: left,
          borderBottomLeftRadius: left,
          borderTopRightRadius: right,
          borderBottomRightRadius: right,
        }
        return (
          <LuButton key={title} {...button} style={[{ flex: 1, marginLeft: i ? -1 : 0 }, corners]}>
            {title}
          </LuButton>
        )
      })}
    </View>
  )
}
