import { View } from 'react-native'
import { PopupList, type PopupListProps } from '@/ui/menus/PopupList'
import { themed } from '@/ui/theme/theme'
import { Person } from './Person'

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
  row: { flexDirection: 'row', paddingHorizontal: theme.space(4), paddingVertical: theme.space(2) },
}))

/** Lists people, such as all the children of a parent. */
export function UIProfileMenu({ items, ...menu }: UIProfileMenuProps) {
  const styles = useStyles()
  return (
    <PopupList {...menu} contentStyle={styles.list}>
      {items.map((item, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: siblings can share all that is shown of them
        <View key={i} role="listitem" style={styles.row}>
          <Person name={item.name} photo={item.avatar} about={item.relation} />
        </View>
      ))}
    </PopupList>
  )
}
