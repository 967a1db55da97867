import type { ChannelName } from '@/core/enums/channels'
import { useChannel } from '@/core/live/ActionCableProvider'
import { isOlder, useAskAnew } from '@/ui/lists/useAskAnew'

type Read = Parameters<typeof useAskAnew>[number]

/**
 * Keeps what a list has read in step with one of the school's live channels. `onNews` hears when the list has been read
 * anew, for whatever else shows the same.
 */
export function useLiveList<List extends Read>(channelName: ChannelName, list: List, onNews?: () => void): List {
  async function refetch() {
    await list.refetch()
    // The rest follows when the rows are on screen: together they would hold them up.
    if (onNews) requestAnimationFrame(() => setTimeout(onNews))
  }
  const live = { ...list, refetch }
  const askAnew = useAskAnew(live)
  useChannel({
    channelName,
    // Nobody told this page what has happened since it was last in front.
    onConnect: time => isOlder(list, time) && askAnew(),
    onReceive: askAnew,
  })
  return live
}
