import { FlashList } from '@shopify/flash-list'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Entry } from '@/ui/basics/Entry'
import type { LuListProps } from './LuList.types'

/** A list that scrolls in the height that it is given, however long it is. */
export function LuList<Item extends { _id: string }>({
  data,
  children,
  header,
  columns,
  empty,
  ...list
}: LuListProps<Item>) {
  return (
    <FlashList
      {...list}
      data={data}
      keyExtractor={item => item._id}
      renderItem={({ item }) => <Entry item={item}>{children}</Entry>}
      numColumns={columns}
      ListHeaderComponent={header}
      ListEmptyComponent={<EmptyState msg={empty} />}
    />
  )
}
