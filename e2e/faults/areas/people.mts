import { personId, type Screens } from '../describe.mts'

const who = 'superadmin'

export const screens: Screens = {
  'people by role': { who, at: '/uam' },
  administrators: { who, at: '/uam/admins' },
  parents: { who, at: '/uam/parents' },
  'pickup persons': { who, at: '/uam/pickups' },
  teachers: { who, at: '/uam/teachers' },
  'page of a teacher': { who, at: `/uam/teachers/${personId('grace.whitfield')}` },
  // There is room for all of it on the person's page.
  'page of a parent, general': { who, at: `/uam/parents/${personId('parent')}/general` },
  'page of oneself': { who: 'teacher', at: `/uam/teachers/${personId('teacher')}` },
  groups: { who, at: '/groups' },
  'new group': { who, at: '/groups/new' },
}
