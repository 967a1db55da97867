import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect } from 'react'
import { useListQuery } from '@/shell/pages/useListQuery'

/** What the board of leads hands to each of its two lists. */
export type BoardListProps = {
  /** What is searched for in both. */
  query: string
}

/**
 * What a list of the board is asked for. The search stands above both lists: with another text this one begins at its
 * first page, as it does with another filter. With `keptAs` whoever returns to the board finds it as they left it.
 */
export function useBoardList<Filters extends object>(query: string, filters: Filters, keptAs?: string) {
  const list = useListQuery<Filters>({ filters: () => filters, query, keptAs })
  if (list.searchField.query !== query) list.searchField.onQueryChange(query)
  return list
}

/** A list writes this into the address once it has followed a link. */
const followed = 'undefined'

/** What a link to the board says; nothing once it has been followed. */
export const linked = (param: string | undefined) => (param === followed ? undefined : param)

/**
 * The row to which a link has led, by its `_id`. It is marked for a moment, from when there is something to see: then the
 * address forgets it, and the same link may come again.
 */
export function useMarkedRow(name: 'leadId' | 'tourId', time: number, rows?: { _id: string; ref_id: string }[]) {
  const router = useRouter()
  const id = linked(useLocalSearchParams<Record<typeof name, string>>()[name])
  const isShown = rows !== undefined
  useEffect(() => {
    if (!id || !isShown) return
    const timer = setTimeout(() => router.setParams({ [name]: followed, query: followed }), time)
    return () => clearTimeout(timer)
  }, [id, isShown, name, time, router])
  return rows?.find(({ ref_id }) => ref_id === id)?._id
}
