import { UserRole, UserState } from '@/core/enums/users'
import type { ListedRole } from './peopleLists'
import { listPersonActions } from './personActions'

const nothing = () => {}
const deeds = { onEdit: nothing, onReinvite: nothing, onActivate: nothing, onArchive: nothing, onDelete: nothing }
const all = () => true

test.each<[ListedRole, UserState, (actions: string[]) => boolean, string[]]>([
  [UserRole.ADMIN, UserState.INACTIVE, all, ['EDIT', 'REINVITE', 'ARCHIVE', 'DELETE']],
  [UserRole.TEACHER, UserState.ARCHIVE, all, ['EDIT', 'REINVITE', 'UNARCHIVE', 'DELETE']],
  [UserRole.PARENT, UserState.ARCHIVE, all, ['EDIT', 'REINVITE', 'DELETE']],
  [UserRole.TEACHER, UserState.ACTIVE, ([action]) => action === 'user.archive.teacher', ['ARCHIVE']],
])('what can be done about a %s in the state %s', (roleName, state, may, names) => {
  expect(listPersonActions(roleName, state, may, deeds).map(({ name }) => name)).toEqual(
    names.map(name => `LABEL_${name}`),
  )
})
