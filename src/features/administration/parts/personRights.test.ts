import { UserRole } from '@/core/enums/users'
import { personRights } from './personRights'

const viewer = (role: UserRole, ...rights: string[]) => ({
  userMatchesId: (id: string) => id === 'me',
  isSuperAdminTypeUser: role === UserRole.SUPER_ADMIN,
  isAdminTypeUser: role === UserRole.SUPER_ADMIN || role === UserRole.ADMIN,
  currentUserHasPermission: (actions: string[] = []) => actions.some(action => rights.includes(action)),
})
const { SUPER_ADMIN, ADMIN, TEACHER, PARENT } = UserRole
const helper = viewer(TEACHER, 'user.update.parent', 'user.update.teacher')

test.each([
  ['a colleague', viewer(TEACHER), 'other', TEACHER, []],
  ['a colleague, by right', helper, 'other', TEACHER, ['mayEdit']],
  ['a parent, by right', helper, 'other', PARENT, ['mayEdit']],
  ['an administrator, by the right to change others', helper, 'other', ADMIN, []],
  ['oneself', viewer(TEACHER), 'me', TEACHER, ['seesAll', 'mayEdit', 'editsStaffRecord']],
  ['oneself as a parent', viewer(PARENT), 'me', PARENT, ['seesAll', 'mayEdit']],
  ['a teacher, as admin', viewer(ADMIN), 'other', TEACHER, ['seesAll', 'mayEdit', 'editsStaffRecord', 'editsDiscount']],
  ['oneself as admin', viewer(ADMIN), 'me', ADMIN, ['seesAll', 'mayEdit', 'editsStaffRecord']],
  [
    'oneself as super admin',
    viewer(SUPER_ADMIN),
    'me',
    SUPER_ADMIN,
    ['seesAll', 'mayEdit', 'editsStaffRecord', 'editsDiscount'],
  ],
  ['a parent, as admin', viewer(ADMIN), 'other', PARENT, ['seesAll', 'mayEdit']],
])('what one may do about %s', (_, who, _id, name, expected) => {
  const { isOwn, ...rights } = personRights(who, { _id, role: { _id: 'role', name } })
  expect(isOwn).toBe(_id === 'me')
  expect(Object.entries(rights).flatMap(([right, holds]) => (holds ? [right] : []))).toEqual(expected)
})
