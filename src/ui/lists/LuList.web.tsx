import { startTransition, useEffect, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Entry } from '@/ui/basics/Entry'
import { growRows } from './growRows'
import type { LuListProps } from './LuList.types'

/**
 * A list that scrolls in the height that it is given, however long it is. All its rows stand in the page: there the
 * browser finds and reads them out, and no quick scroll shows a gap.
 */
export function LuList<Item extends { _id: string }>(props: LuListProps<Item>) {
  const { data, children, header, columns = 1, empty, ...list } = props
  const [drawn, setDrawn] = useState<readonly Item[]>([])
  const rows = growRows(data, drawn)
  useEffect(() => startTransition(() => setDrawn(rows)), [rows])
  return (
    // Takes the focus for the keys that scroll.
    <ScrollView tabIndex={0} {...list}>
      {header}
      {data.length === 0 && <EmptyState msg={empty} />}
      {columns > 1 ? (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          {rows.map(item => (
            <View key={item._id} style={{ width: `${100 / columns}%` }}>
              <Entry item={item}>{children}</Entry>
            </View>
          ))}
        </View>
      ) : (
        rows.map(item => (
          <Entry key={item._id} item={item}>
            {children}
          </Entry>
        ))
      )}
    </ScrollView>
  )
}
