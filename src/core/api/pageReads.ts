import { createContext, use, useMemo } from 'react'
import { useDispatch } from 'react-redux'

/** As much as a page has to know of what is read on it. */
type Read = {
  isSubscribed: () => boolean
  subscriptionOptions?: { refetchOnFocus?: boolean | number }
  refetch: () => unknown
}

export type PageReads = Set<Read>

/** Where the hooks of this folder note what they read for the page around them. */
export const PageReadsContext = createContext<PageReads | undefined>(undefined)

/** Reads anew what a page has as `readOnReturn`. */
export function readAnew(reads: PageReads) {
  for (const read of reads) if (read.isSubscribed() && read.subscriptionOptions?.refetchOnFocus) void read.refetch()
}

/** What the hooks of this folder send by. */
export const usePageDispatch = (() => {
  const dispatch = useDispatch()
  const reads = use(PageReadsContext)
  return useMemo(() => {
    if (!reads) return dispatch
    return (action: Parameters<typeof dispatch>[0]) => {
      const sent = dispatch(action) as Partial<Read>
      if (sent.isSubscribed) {
        for (const earlier of reads) if (!earlier.isSubscribed()) reads.delete(earlier)
        reads.add(sent as Read)
      }
      return sent
    }
  }, [dispatch, reads])
}) as typeof useDispatch
