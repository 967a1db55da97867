import { View } from 'react-native'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'
import { PopupList, type PopupListProps } from '@/ui/menus/PopupList'
import { themed } from '@/ui/theme/theme'
import { LuAvatar } from './LuAvatar'

type UIProfileMenuProps = Omit<PopupListProps, 'children'> & {
  items: {
    name: string
    /** The address of a photo. */
    avatar?: string | null
    /** How the person belongs here, or where: a text key, or the words themselves. */
    relation?: string
  }[]
}

const useStyles = themed(theme => ({
  list: { minWidth: 240, paddingVertical: theme.space(3) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
}))

/** Lists people, such as all the children of a parent. */
export function UIProfileMenu({ items, ...menu }: UIProfileMenuProps) {
  const styles = useStyles()
  return (
    <PopupList {...menu} contentStyle={styles.list}>
      {items.map((item, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: siblings can share all that is shown of them
        <View key={i} role="listitem" style={styles.row}>
          <LuAvatar size="sm" source={item.avatar}>
            {StringUtils.initial(item.name)}
          </LuAvatar>
          <View style={{ flexShrink: 1 }}>
            <UIText>{item.name}</UIText>
            <UIText text={item.relation} size={12} color="black60" />
          </View>
        </View>
      ))}
    </PopupList>
  )
}
