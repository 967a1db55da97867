import { findActiveItem, findStaffStart, listNavigationItems } from './navigation'

const authorityOf = (role: string, ...actions: string[]): Parameters<typeof listNavigationItems>[0] => ({
  isExternalUser: ['parent', 'authorized_pickup'].includes(role),
  isInternalUser: ['admin', 'teacher'].includes(role),
  userMatchesRole: (...roles) => roles.includes(role as never),
  currentUserHasPermission: (asked = []) => asked.some(action => actions.includes(action)),
})
const person = (role: string, ...actions: string[]) => listNavigationItems(authorityOf(role, ...actions))

test.each([
  ['parent', [], ['/my-bills', '/my-calendar', '/my-store', '/my-child', '/door-access', '/my-lounge']],
  ['authorized_pickup', [], ['/my-child', '/door-access', '/my-lounge']],
  ['teacher', [], ['/store', '/lounge']],
  ['teacher', ['tour.view', 'group.view'], ['/leads?view=tours', '/students', '/store', '/lounge']],
  ['admin', ['lead.view', 'user.view.parent'], ['/uam', '/leads?view=leads', '/store', '/lounge']],
  ['security', [], ['/lounge']],
])('a %s with %j is offered %j', (role, actions, paths) => {
  expect(person(role, ...actions).map(item => item.path)).toEqual(paths)
})

test.each([
  ['/my-store/my-camp/register-camp', 'parent', 'LABEL_CAMP'],
  ['/my-calendar/participate/new', 'parent', 'LABEL_REQUEST_EVENT'],
  ['/my-child/5/attendance', 'parent', 'My Child'],
  ['/leads/form', 'admin', 'LABEL_LEADS'],
  ['/students/5', 'admin', 'Students'],
  ['/groups/new', 'admin', 'Groups'],
  ['/get-web', 'admin', undefined],
])('%s belongs, for a %s, to %s', (path, role, name) => {
  const items = person(role, 'lead.view', 'school.student.view', 'group.view')
  expect(findActiveItem(items, path)?.name).toBe(name)
})

test.each([
  [['tour.view', 'user.view.parent'], '/leads?view=tours'],
  [['lead.view', 'user.view.parent'], '/leads?view=tours'],
  [['attendance.leave.view', 'calendar.event.view'], '/attendance'],
  [['attendance.update', 'calendar.event.view'], '/calendar'],
  [[], '/store'],
])('a teacher with %j begins at %s', (actions, start) => {
  expect(findStaffStart(authorityOf('teacher', ...actions), '/leads?view=tours')).toBe(start)
})
