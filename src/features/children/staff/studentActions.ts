import archive from 'lucide/dist/esm/icons/archive.mjs'
import exchange from 'lucide/dist/esm/icons/arrow-left-right.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import toggle from 'lucide/dist/esm/icons/toggle-left.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { StudentStatus } from '@/core/enums/students'
import type { MenuAction } from '@/ui/menus/LuMenu'

type Deeds = {
  onEdit?: () => void
  onChangeRooms?: () => void
  onChangeState: (status: StudentStatus) => void
  /** Only a child's own page offers to terminate it. */
  mayTerminate?: boolean
}

/** What can be done about a child in that state, as far as this person may. What isn't handed in isn't offered. */
export function listStudentActions(
  state: StudentStatus | undefined,
  may: (actions: string[]) => boolean,
  { onEdit, onChangeRooms, onChangeState, mayTerminate = false }: Deeds,
): MenuAction[] {
  const isHere = state === StudentStatus.ACTIVE
  const change = (status: StudentStatus) => () => onChangeState(status)
  const actions: (MenuAction & { right: string; isFitting: boolean })[] = [
    { right: 'school.student.update', isFitting: !!onEdit, name: 'LABEL_EDIT', icon: pen, onPress: onEdit },
    {
      right: 'group.change',
      isFitting: !!onChangeRooms,
      name: 'LABEL_CHANGE_CLASSROOM',
      icon: exchange,
      onPress: onChangeRooms,
    },
    {
      right: 'school.student.activate',
      isFitting: !isHere,
      name: 'LABEL_ACTIVATE',
      icon: toggle,
      onPress: change(StudentStatus.ACTIVE),
    },
    {
      right: 'school.student.archive',
      isFitting: isHere,
      name: 'LABEL_ARCHIVE',
      icon: archive,
      onPress: change(StudentStatus.ARCHIVE),
    },
    {
      right: 'school.student.delete',
      isFitting: isHere && mayTerminate,
      name: 'LABEL_TERMINATE',
      icon: x,
      color: 'error.500',
      onPress: change(StudentStatus.TERMINATE),
    },
  ]
  return actions
    .filter(({ right, isFitting }) => isFitting && may([right]))
    .map(({ right: _, isFitting: __, ...action }) => action)
}
