import type { Page } from 'playwright-core'
import { type Screens, seen, type Writes } from '../describe.mts'

const notices = { who: 'parent', open: (page: Page) => page.getByTestId('notificationIcon').click() }

export const writes: Writes = {
  markAllNotificationsAsRead: { ...notices, request: 'PUT /notifications/mark_all_read', send: 'Mark all as read' },
  markNotificationAsRead: {
    ...notices,
    request: 'PUT /notifications/*/mark_as_read',
    send: page => seen(page.getByRole('dialog').getByRole('button', { name: /ago/ })).click(),
    isUnasked: true,
  },
}

export const screens: Screens = { notices: { ...notices, hasFrame: true } }
