import type { FreshStart, News } from '@/core/api/session'
import { tabStorage } from '@/core/services/tabStorage'
import { noteOpening } from '@/core/utils/outward'

const newsKey = 'news'

export const startAnew: FreshStart['startAnew'] = async (news, address) => {
  tabStorage.setItem(newsKey, news ?? '')
  // The place in the history stays: after a new one, the way back could bring this page to life again.
  if (address) window.history.replaceState(null, '', address)
  // Whoever leaves has been asked already.
  noteOpening()
  // No answer arrives any more while the page waits for the next one.
  window.stop()
  window.location.reload()
  await new Promise(() => {})
}

/** What is to be told after a start, once. */
export async function takeNews() {
  const news = tabStorage.getItem(newsKey)
  tabStorage.setItem(newsKey, '')
  return news as News | '' | undefined
}
