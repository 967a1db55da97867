import { getDocumentAsync } from 'expo-document-picker'
import { idOf } from '../../sandbox/seeds/ids.mts'
import { loungeId } from '../../sandbox/seeds/lounge.mts'
import { leave, miss, open, openApp, press, see, signIn, visit } from './phone'

const tablet = [1024, 768] as const
openApp(...tablet)

visit('security', { '/pin-authentication-daily-attendance': 'Or you can also enter the 6-digit code' })

describe('the office', () => {
  beforeAll(() => signIn('admin'))

  test('changes an event from its details', async () => {
    open('/calendar/event-requests')
    await press(/^Lantern Party/)
    await press('Edit Lantern Party')
    await see('Update Event')
    await leave()
    await leave()
  })

  test('decides on a visit, and is back on the page', async () => {
    open(`/calendar?tourId=${idOf('tour of Yara Benz')}`)
    await press(/^Reschedule/)
    await press('Rejected')
    await press(/^yes/i)
    await miss('Yara Benz')
    await press('Today')
  })

  test('puts a photo into the lounge', async () => {
    open(`/lounge/${loungeId('Photos')}`)
    const photos = { assets: [{ uri: 'file:///garden.jpg', name: 'Garden.jpg', mimeType: 'image/jpeg', size: 1 }] }
    jest.mocked(getDocumentAsync).mockResolvedValueOnce(photos as never)
    await press('Upload Media Files')
    await press('Actions for Garden.jpg')
    await leave()
  })
})

visit('admin', {
  '/attendance': 'Students signed in for today',
  '/attendance/leaves': 'Sick Leave',
  '/attendance/qr': 'Regenerate',
  '/attendance/schedule-requests': 'Levin Amrein',
  '/billing': 'CHF 30.00',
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
