import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { getSortIcon } from './leadRecords'

export type SortDirection = 'asc' | 'desc'

type SortButtonProps = {
  /** The title of the column, a text key. */
  title: string
  direction: SortDirection
  onChange: (direction: SortDirection) => void
}

/** Turns the order of a table round. It is the `control` of a column. */
export const SortButton = ({ title, direction, onChange }: SortButtonProps) => (
  <LuTouchableOpacity
    aria-label={`Sort by ${translate(title)}, ${direction === 'asc' ? 'earliest' : 'latest'} first`}
    onPress={() => onChange(direction === 'asc' ? 'desc' : 'asc')}
  >
    <LuIcon name={getSortIcon(direction)} color="black54" />
  </LuTouchableOpacity>
)
