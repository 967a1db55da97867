/*
 * Lists a user's own notices and marks them as read. The notices lie in `school.notices`, and
 * after a change a broadcast tells that user's listeners to look again.
 */
import { finds, pageOf, passes, readList } from '../lists.mts'
import { broadcast } from '../live.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'

guarded('GET /notifications/my_notifications', ({ query }, user) => {
  const list = readList(query)
  const { read, modules } = list.filter
  // Kept apart from the filtered list, because the counts in `meta` cover all of the user's
  // notices whatever is searched: 10 with 3 unread give 7 read.
  const own = school.notices.filter(({ user_id }) => user_id === user._id)
  const found = own.filter(
    notice =>
      (typeof read !== 'boolean' || notice.read === read) &&
      passes(modules, notice.meta.module) &&
      finds(list.search, notice.body),
  )
  const { notifications, meta } = pageOf('notifications', found, list)
  const unread = own.filter(notice => !notice.read).length
  return {
    notifications: notifications.map(({ user_id: _, ...notice }) => notice),
    meta: { ...meta, all: own.length, unread, read: own.length - unread },
  }
})

const tellListeners = (user_id: string) =>
  broadcast({ channel: 'UserNotificationChannel', message: { changed: true }, user_id })

guarded('PUT /notifications/mark_all_read', (_, user) => {
  for (const notice of school.notices) if (notice.user_id === user._id) notice.read = true
  tellListeners(user._id)
  return {}
})

guarded('PUT /notifications/:id/mark_as_read', ({ params }, user) => {
  const notice = school.notices.find(({ notification_id }) => notification_id === params.id)
  // Somebody else's notice gets the same answer as one that doesn't exist.
  if (notice?.user_id !== user._id) throw new Refusal(404, 'There is no such notice.')
  notice.read = true
  tellListeners(user._id)
  return {}
})
