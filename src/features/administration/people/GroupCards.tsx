import type { TeacherRoom } from '@/core/api/users'
import { UIProfileCard } from '@/ui/people/UIProfileCard'

type GroupCardsProps = {
  groups: readonly TeacherRoom[]
  /** Lets groups be taken out. */
  onRemove?: (id: string) => void
}

/** The groups of a teacher in a dialog. */
export const GroupCards = ({ groups, onRemove }: GroupCardsProps) =>
  groups.map(({ _id, name, email }) => (
    // A group without an address keeps the height of the others.
    <UIProfileCard key={_id} id={_id} room={{ name }} email={email || ' '} paddingVertical={8} onDeselect={onRemove} />
  ))
