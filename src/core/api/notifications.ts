import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import { path } from './path'

export type Notification = {
  notification_id: string
  body: string
  read: boolean
  created_at: string
  actor: { name: string; avatar?: Attachment | null }
  meta: {
    module: string
    /** Where in the app the notice leads. */
    redirect?: string | null
  }
}

export type NotificationList = {
  notifications: Notification[]
  meta: { current: number; next: number | null; all: number; unread: number; read: number }
}

export type NotificationQuery = {
  query: string
  page: number
  per_page: number
  /** `read` null asks for all of them. */
  filter: { read: boolean | null; modules: string[] }
}

/** Pages add up to one list; what it holds already stays as it is until the first page comes anew. */
function addPage(held: NotificationList, page: NotificationList): NotificationList {
  if (page.meta.current === 1 || held.notifications.length === 0) return page
  const known = new Set(held.notifications.map(notice => notice.notification_id))
  const added = page.notifications.filter(notice => !known.has(notice.notification_id))
  return { meta: page.meta, notifications: [...held.notifications, ...added] }
}

/** What the school has told the person who is signed in. */
export const notificationsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    notifications: build.query<NotificationList, NotificationQuery>({
      query: params => ({ url: '/notifications/my_notifications', params }),
      // All pages of one tab and search share an entry.
      serializeQueryArgs: ({ queryArgs: { query, filter } }) => `${filter.read}-${query}-${filter.modules}`,
      forceRefetch: ({ currentArg, previousArg }) => JSON.stringify(currentArg) !== JSON.stringify(previousArg),
      merge: addPage,
      providesTags: ['Notification'],
    }),
    markAllNotificationsAsRead: build.mutation<unknown, void>({
      query: () => ({ url: '/notifications/mark_all_read', method: RestMethods.PUT }),
      invalidatesTags: ['Notification'],
    }),
    markNotificationAsRead: build.mutation<unknown, { notificationId: string }>({
      query: ({ notificationId }) => ({
        url: path`/notifications/${notificationId}/mark_as_read`,
        method: RestMethods.PUT,
      }),
      extraOptions: { unanswered: 'fail' },
      invalidatesTags: ['Notification'],
    }),
  }),
})

export const { useNotificationsQuery, useMarkAllNotificationsAsReadMutation, useMarkNotificationAsReadMutation } =
  notificationsApi
