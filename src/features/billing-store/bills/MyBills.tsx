import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { BillState } from '@/core/enums/bills'
import { translate } from '@/core/texts/translate'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { useScrollToIndex } from '@/ui/layout/useScrollToIndex'
import { themed } from '@/ui/theme/theme'
import { billLooks } from './billLooks'
import { ParentBills } from './ParentBills'

/** What is most urgent comes first. */
const states = [BillState.OVERDUE, BillState.PENDING, BillState.PAID, BillState.CANCELLED]

const useStyles = themed(theme => ({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { flexDirection: 'row', gap: theme.space(2), padding: theme.space(4), paddingBottom: theme.space(3) },
}))

/** The family's bills, one state at a time. An address may name the one to begin with. */
export function MyBills() {
  const styles = useStyles()
  const router = useRouter()
  const { activeBillChip } = useLocalSearchParams<{ activeBillChip?: string }>()
  const linked = states.indexOf(activeBillChip as BillState)
  const [active, setActive] = useState(Math.max(linked, 0))
  const scrollViewRef = useRef<ScrollViewInstance>(null)
  const { handleUpdateViewWidth, scrollToIndex } = useScrollToIndex({ scrollViewRef, length: states.length })

  function select(i: number) {
    setActive(i)
    scrollToIndex(i)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another link leads elsewhere
  useEffect(() => {
    if (linked < 0) return
    // The row can scroll as soon as it has been laid out.
    const frame = requestAnimationFrame(() => {
      select(linked)
      // The same link works again after its reader has moved on.
      router.setParams({ activeBillChip: undefined })
    })
    return () => cancelAnimationFrame(frame)
  }, [linked])

  return (
    <>
      <ScrollView
        ref={scrollViewRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={handleUpdateViewWidth}
        style={styles.row}
      >
        <View role="group" aria-label={translate('LABEL_BILLS')} style={styles.chips}>
          {states.map((state, i) => (
            <LuChipItem
              key={state}
              selected={i === active}
              disabled={i === active}
              // The list is built once the press has been answered.
              onSelectionChange={() => requestAnimationFrame(() => select(i))}
            >
              {billLooks[state].title}
            </LuChipItem>
          ))}
        </View>
      </ScrollView>
      <ParentBills key={active} status={states[active]!} />
    </>
  )
}
