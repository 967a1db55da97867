/*
 * Draws one linked chip per room and passes the position of the chosen room to useOpenInView.
 */
import { View } from 'react-native'
import type { LoungeFolder } from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { ChipStrip } from '@/ui/choices/ChipStrip'
import { useOpenInView } from '@/ui/layout/useOpenInView'
import { ChipLink } from './ChipLink'

type GroupChipsProps = {
  groups: LoungeFolder[]
  /** The room in which the folder on show lies. */
  groupFid?: string
  /**
   * Decides isShown, whereas groupFid decides isSelected: in a folder deeper inside a room, that
   * room's chip is selected without being the one on show.
   */
  folderId?: string
}

/** The rooms that one may choose from. */
export function GroupChips({ groups, groupFid, folderId }: GroupChipsProps) {
  const { topAddress } = useLoungeAddresses()
  // The search gives -1 when no room matches, as without a groupFid. Its index and the one given
  // to place have to count over the same array.
  const { row, place } = useOpenInView(groups.findIndex(({ ref_id }) => ref_id === groupFid))
  return (
    <View role="navigation" aria-label="Rooms" style={{ flexShrink: 1 }}>
      <ChipStrip ref={row} hasArrows={groups.length > 2}>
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
      </ChipStrip>
    </View>
  )
}
