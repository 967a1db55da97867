import type { Notification } from '../../src/core/api/notifications.ts'
import { idOf } from './ids.mts'
import { pictureFile } from './people.mts'

export type Notice = Notification & { user_id: string }

const school = { name: 'Livia Frei', avatar: pictureFile(`people/adult/feminine/${idOf('admin@oakvane.test')}`) }

/** What each part of the school has to tell a parent, and where in the app it leads. */
const parentNotices: [module: string, body: string, redirect?: string][] = [
  ['Bill', 'The bill for December is ready.', '/billing'],
  ['Plan', 'Lena’s new care plan has been approved.'],
  ['Uam', 'Your account has been updated.', '/my-profile'],
  ['Tour', 'Thank you for visiting the school.'],
  ['Meal', 'Ida’s lunch has been changed to gluten free.'],
  ['User', 'Elsbeth Brunner may now collect Nils.', '/my-child'],
  ['Lead', 'We have received your registration.'],
  ['Lounge', 'New photos of the forest day are in the lounge.', '/lounge'],
  ['Group', 'Lena has a new room: Acorn.', '/my-child'],
  ['Event', 'The winter party begins at 16:00.', '/calendar'],
  ['Leave', 'Moritz’s absence has been noted.'],
  ['Attendance', 'Ida was signed out at 17:10.'],
  ['Child', 'Please check Nils’s health records.', '/my-child'],
]

const hour = 60 * 60 * 1000
const notice = (user_id: string, i: number, [module, body, redirect]: (typeof parentNotices)[number]): Notice => ({
  user_id,
  notification_id: idOf(`notice ${i} of ${user_id}`),
  body,
  read: false,
  created_at: new Date(Date.now() - (i * i + 1) * hour).toISOString(),
  actor: school,
  meta: { module, redirect },
})

export function seedNotices(): Notice[] {
  const parent = idOf('parent@oakvane.test')
  const superAdmin = idOf('superadmin@oakvane.test')
  const forParent = Array.from({ length: 46 }, (_, i) => ({
    ...notice(parent, i, parentNotices[i % parentNotices.length]!),
    read: i >= 20,
  }))
  const forSuperAdmin = Array.from({ length: 501 }, (_, i) =>
    notice(superAdmin, i, ['Lead', `A family has asked for a place (${501 - i}).`, '/leads']),
  )
  return [...forParent, ...forSuperAdmin]
}
