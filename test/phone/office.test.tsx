import { idOf } from '../../sandbox/seeds/ids.mts'
import { openApp, visit } from './phone'

const tablet = [1024, 768] as const
openApp(...tablet)

visit('security', { '/pin-authentication-daily-attendance': 'Or you can also enter the 6-digit code' })

visit('admin', {
  '/attendance': 'Students signed in for today',
  '/attendance/leaves': 'Sick Leave',
  '/attendance/qr': 'Regenerate',
  '/attendance/schedule-requests': 'Levin Amrein',
  '/billing': 'CHF 35.70',
  '/calendar': 'Add Event',
  '/calendar/event-requests': 'Watch Me Work',
  '/groups': 'Acorn',
  '/groups/new': 'Group Capacity',
  '/leads': 'Théo Savary',
  '/leads/form': 'Apply Staff Benefits',
  '/lounge': 'Swimming course',
  '/meals': 'Students at Oakvane',
  '/store': 'Avail Extra Care',
  '/students': 'Lena Brunner',
  [`/students/${idOf('Ida Brunner of parent@oakvane.test')}`]: 'Mara Brunner (Mother - Custodian)',
  '/uam': '14 Admins',
  '/uam/admins': 'Nora Zgraggen',
  '/uam/parents': 'Kantonsspital Zürich',
  '/uam/pickups': 'Hans Brunner',
  '/uam/teachers': 'Noa Steiner',
  [`/uam/teachers/${idOf('teacher@oakvane.test')}`]: 'Acorn, Elm, Juniper',
})
