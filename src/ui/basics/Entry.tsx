import type { ReactNode } from 'react'
import { View } from 'react-native'
import { themed } from '@/ui/theme/theme'
import { Catch } from './Catch'
import { UIText } from './UIText'

const useStyles = themed(theme => ({
  line: { justifyContent: 'center', minHeight: 44, paddingHorizontal: theme.space(4) },
  row: { minHeight: 65, borderBottomWidth: 1, borderColor: theme.color('gray.200') },
}))

type EntryProps<Item> = { item: Item; children: (item: Item) => ReactNode }

/** An entry of a list. A record that can't be drawn, as something in it is missing or impossible, leaves the others be. */
export const Entry = <Item,>({ isRow, item, children }: EntryProps<Item> & { isRow?: boolean }) => (
  <Catch of={item} instead={() => <Unshown isRow={isRow} />}>
    <Drawn item={item}>{children}</Drawn>
  </Catch>
)

const Drawn = <Item,>({ item, children }: EntryProps<Item>) => children(item)

function Unshown({ isRow }: { isRow?: boolean }) {
  const styles = useStyles()
  return (
    <View role={isRow ? 'row' : undefined} style={[styles.line, isRow && styles.row]}>
      <View role={isRow ? 'cell' : undefined}>
        <UIText size={12} color="black60">
          This entry can’t be shown.
        </UIText>
      </View>
    </View>
  )
}
