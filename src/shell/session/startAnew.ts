import { reloadAppAsync } from 'expo'
import type { FreshStart, News } from '@/core/api/session'
import { AsyncStorageService } from '@/core/services/AsyncStorageService'
import { hideUpperLayers } from '@/ui/overlays/turns'

const newsKey = 'news'

export const startAnew: FreshStart['startAnew'] = async news => {
  // A phone that can’t store it starts without.
  if (news) await AsyncStorageService.setItem(newsKey, news).catch(() => {})
  // The page takes only one with it.
  await hideUpperLayers()
  await reloadAppAsync()
}

/** What is to be told after a start, once. */
export async function takeNews() {
  const news = await AsyncStorageService.getItem(newsKey)
  if (news) await AsyncStorageService.removeItem(newsKey)
  return news as News | null
}
