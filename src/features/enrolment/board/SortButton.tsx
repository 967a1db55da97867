import down from 'lucide/dist/esm/icons/arrow-down-a-z.mjs'
import up from 'lucide/dist/esm/icons/arrow-up-a-z.mjs'
import upAndDown from 'lucide/dist/esm/icons/arrow-up-down.mjs'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'

export type SortDirection = 'asc' | 'desc'

const getSortIcon = (direction?: string) => (direction === 'asc' ? up : direction === 'desc' ? down : upAndDown)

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
