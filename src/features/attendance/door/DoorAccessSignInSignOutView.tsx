import { useCallback, useRef, useState } from 'react'
import { RefreshControl, ScrollView, View } from 'react-native'
import { attendanceOf } from '@/features/attendance/parts/signing'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Entry } from '@/ui/basics/Entry'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { DoorAccessSignInSignOutCard } from './DoorAccessSignInSignOutCard'
import { NoChildAddedView } from './NoChildAddedView'
import type { DoorList } from './useDoorList'

type DoorAccessSignInSignOutViewProps = DoorList & {
  /** Every child on the list has been signed in or out: the next person may scan. */
  onAllSigned: () => void
}

const useStyles = themed(theme => ({
  list: { flexGrow: 1, flexBasis: 0, backgroundColor: theme.color('blueLight') },
  content: { alignSelf: 'center', width: '100%', maxWidth: 592, gap: theme.space(4), padding: theme.space(4) },
  head: { alignItems: 'center', gap: theme.space(1) },
  cards: { gap: theme.space(4) },
}))

/** The children whom a person brings or collects, each with its one button. */
export function DoorAccessSignInSignOutView({
  by,
  children,
  records,
  isRefreshing,
  isError,
  refetch,
  onAllSigned,
}: DoorAccessSignInSignOutViewProps) {
  const styles = useStyles()
  const [isPulled, setPulled] = useState(false)
  const signed = useRef(new Set<string>())
  const count = children?.length

  const noteSigned = useCallback(
    (childId: string) => {
      signed.current.add(childId)
      if (signed.current.size === count) onAllSigned()
    },
    [count, onAllSigned],
  )

  async function refresh() {
    setPulled(true)
    await refetch()
    setPulled(false)
  }

  if (!children || !records) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return (
    <ScrollView
      nestedScrollEnabled
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={refresh} />}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {children.length === 0 ? (
        <NoChildAddedView />
      ) : (
        <>
          <View style={styles.head}>
            <UIText
              text="LABEL_SIGNING_STUDENTS"
              heading={1}
              size={18}
              weight="semiBold"
              color="primary.800"
              align="center"
            />
            <UIText text="HINT_SIGN_IN_LITTLE_ONE" color="black60" align="center" />
          </View>
          <View role="list" style={styles.cards}>
            {children.map(child => (
              <Entry key={child._id} item={child}>
                {child => (
                  <DoorAccessSignInSignOutCard
                    child={child}
                    record={attendanceOf(child._id, records)}
                    by={by}
                    isRefreshing={isRefreshing}
                    onSigned={noteSigned}
                  />
                )}
              </Entry>
            ))}
          </View>
        </>
      )}
    </ScrollView>
  )
}
