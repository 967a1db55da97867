import { useRef } from 'react'
import { useDispatch } from 'react-redux'
import { baseApi } from '@/core/api/baseApi'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { isSame } from '@/core/utils/mergeChanges'
import { showResultToast } from '@/ui/overlays/toasts'

type Tag = NonNullable<Parameters<typeof baseApi.util.invalidateTags>[0][number]>

/**
 * Tells whether something is still as it stands on the page, so that nobody answers it, or agrees to it, unseen. `wishOf`
 * hands out what that depends on. If it has changed, `news` says so once, and whatever shows it is read anew.
 */
export function useUnchanged<Ask, Answer>(
  endpoint: Parameters<typeof useReadAnew<Ask, Answer>>[0],
  tag: Tag,
  wishOf: (answer: Answer) => unknown,
  news = 'This request has changed meanwhile. Please look at it once more.',
) {
  const dispatch = useDispatch()
  const read = useReadAnew(endpoint)
  const told = useRef<unknown>(undefined)
  return async (ask: Ask, seen: unknown) => {
    const latest = await latestOf(read(ask), wishOf)
    if (latest === undefined || isSame(latest, seen) || isSame(latest, told.current)) return true
    told.current = latest
    dispatch(baseApi.util.invalidateTags([tag]))
    showResultToast('info', news)
    return false
  }
}
