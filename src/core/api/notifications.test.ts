import { openStore, type Sent } from '../../../test/school'
import { type NotificationQuery, notificationsApi } from './notifications'

const { notifications } = notificationsApi.endpoints
const ask = (page: number, read: boolean | null = null): NotificationQuery => ({
  query: '',
  page,
  per_page: 2,
  filter: { read, modules: ['Bill', 'Child'] },
})

test('pages add up to one list without repeats, until the first page begins it anew', async () => {
  let notices = ['d', 'c', 'b', 'a']
  const answer = ({ query }: Sent) => {
    const page = Number(new URLSearchParams(query).get('page'))
    const shown = notices.slice((page - 1) * 2, page * 2)
    const meta = { current: page, next: null, all: notices.length, unread: 0, read: 0 }
    return { json: { notifications: shown.map(notification_id => ({ notification_id })), meta } }
  }
  const { store, sent } = openStore({ 'GET /notifications/my_notifications': answer })
  const read = async (query: NotificationQuery) => {
    await store.dispatch(notifications.initiate(query))
    const { data } = notifications.select(query)(store.getState())
    return [data?.notifications.map(notice => notice.notification_id).join(''), data?.meta.all]
  }

  expect(await read(ask(1))).toEqual(['dc', 4])
  // What arrives meanwhile pushes a notice from the first page to the second.
  notices = ['e', ...notices]
  expect(await read(ask(2))).toEqual(['dcb', 5])
  expect(await read(ask(3))).toEqual(['dcba', 5])
  expect(await read(ask(1, false))).toEqual(['ed', 5])
  expect(await read(ask(1))).toEqual(['ed', 5])
  expect(sent).toHaveLength(5)
  expect(await read(ask(1))).toEqual(['ed', 5])
  expect(sent).toHaveLength(5)
})
