import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { LoungeFolder } from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { ArrowButton } from '@/ui/basics/ArrowButton'
import { useOpenInView } from '@/ui/layout/useOpenInView'
import { themed } from '@/ui/theme/theme'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'
import { ChipLink } from './ChipLink'

type GroupChipsProps = {
  groups: LoungeFolder[]
  /** The room in which the folder on show lies. */
  groupFid?: string
  folderId?: string
}

const useStyles = themed(theme => ({
  bar: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  chips: { flexGrow: 0, flexShrink: 1 },
  row: { gap: theme.space(2) },
}))

/** The rooms that one may choose from. */
export function GroupChips({ groups, groupFid, folderId }: GroupChipsProps) {
  const styles = useStyles()
  const isReduced = useReducedMotion()
  const { topAddress } = useLoungeAddresses()
  const { row, place } = useOpenInView(groups.findIndex(({ ref_id }) => ref_id === groupFid))
  const [x, setX] = useState(0)
  const [width, setWidth] = useState(0)
  const [length, setLength] = useState(0)

  /** What stood at the edge stays in view. */
  const turn = (to: -1 | 1) => row.current?.scrollTo({ x: Math.max(x + to * width * 0.8, 0), animated: !isReduced })
  const arrow = { color: 'primary.500', disabledColor: 'black24' } as const
  const hasArrows = groups.length > 2
  return (
    <View role="navigation" aria-label="Rooms" style={styles.bar}>
      {hasArrows && (
        <ArrowButton
          to="left"
          aria-label="Previous rooms"
          testID="angleLeft"
          isDisabled={x <= 0}
          onPress={() => turn(-1)}
          {...arrow}
        />
      )}
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setX(nativeEvent.contentOffset.x)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={setLength}
        style={styles.chips}
        contentContainerStyle={styles.row}
      >
        {groups.map(({ ref_id, name }, i) => (
          <View key={ref_id} onLayout={place(i)}>
            <ChipLink
              href={topAddress(ref_id, ref_id)}
              isShown={ref_id === folderId}
              isSelected={ref_id === groupFid}
              aria-current={ref_id === groupFid ? 'page' : undefined}
            >
              {written(name)}
            </ChipLink>
          </View>
        ))}
      </ScrollView>
      {hasArrows && (
        <ArrowButton
          to="right"
          aria-label="Next rooms"
          testID="angleRight"
          isDisabled={x + width >= length - 1}
          onPress={() => turn(1)}
          {...arrow}
        />
      )}
    </View>
  )
}
