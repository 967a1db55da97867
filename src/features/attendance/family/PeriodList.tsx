import type { ReactNode } from 'react'
import { RefreshControl, ScrollView, View } from 'react-native'
import { ListAnswer, type ListRead } from '@/shell/pages/ListAnswer'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Entry } from '@/ui/basics/Entry'
import { themed } from '@/ui/theme/theme'

type PeriodListProps<Answer, Item> = {
  /** What chooses the period. It stays in reach while the list loads, and when that fails. */
  header: ReactNode
  read: ListRead<Answer> & { isFetching: boolean }
  itemsOf: (answer: Answer) => Item[]
  children: (item: Item) => ReactNode
}

const useStyles = themed(theme => ({
  page: { flexGrow: 1 },
  // Leaves room for a button that floats over the end.
  body: { flexGrow: 1, paddingHorizontal: theme.space(4), paddingBottom: theme.space(24) },
  list: { gap: theme.space(3) },
  empty: { borderRadius: theme.radius.md },
}))

/** What the school knows of a child in one period. */
export function PeriodList<Answer, Item extends { _id: string }>(list: PeriodListProps<Answer, Item>) {
  const { header, read, itemsOf, children } = list
  const styles = useStyles()
  return (
    <ScrollView
      refreshControl={
        <RefreshControl refreshing={read.isFetching && !!read.currentData} onRefresh={() => void read.refetch()} />
      }
      contentContainerStyle={styles.page}
    >
      {header}
      <View style={styles.body}>
        <ListAnswer read={read}>
          {answer => {
            const items = itemsOf(answer)
            if (!items.length) return <EmptyState noFlex style={styles.empty} />
            return (
              <View role="list" style={styles.list}>
                {items.map(item => (
                  <View key={item._id} role="listitem">
                    <Entry item={item}>{children}</Entry>
                  </View>
                ))}
              </View>
            )
          }}
        </ListAnswer>
      </View>
    </ScrollView>
  )
}
