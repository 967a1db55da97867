import { useEffect, useState } from 'react'
import { useKept } from '@/shell/router/kept'
import { useToday } from '@/ui/basics/useToday'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'

type ListQueryOptions<Filters> = {
  /** What the list is narrowed to at first. What is taken from today's date ("YYYY-MM-DD") goes on with the new day. */
  filters: (today: string) => Filters
  /** Has the list found as it was left by whoever returns to its page. Side panels go without: they begin anew. */
  keptAs?: string
  /** What is searched for at first, such as by a link. */
  query?: string
  perPage?: number
}

/** As much of a list as its owner needs to hand on. */
export type ListState<Filters> = ReturnType<typeof useListQuery<Filters & object>>

/**
 * What a list by pages is asked for: its page, search text and filters. Another search or filter begins at the first
 * page.
 */
export function useListQuery<Filters extends object>({
  filters: startOn,
  keptAs,
  ...start
}: ListQueryOptions<Filters>) {
  const today = useToday()
  const [left, leave] = useKept<{ page: number; query: string; filters: Filters; day: string }>(keptAs)
  const { page, setPage, query, search, ...size } = useListQueryStates({ ...start, ...left })
  const [filters, setFilters] = useState(() => left?.filters ?? startOn(today))
  const [day, setDay] = useState(left?.day ?? today)

  // biome-ignore lint/correctness/useExhaustiveDependencies: left whenever it changes
  useEffect(() => leave({ page, query, filters, day }), [page, query, filters, day])

  function changeFilters(change: Partial<Filters>) {
    setFilters(current => ({ ...current, ...change }))
    setPage(1)
  }

  // The list may have been open overnight, or left yesterday.
  if (day !== today) {
    setDay(today)
    const change = followDay(filters, startOn(day), startOn(today))
    if (change) changeFilters(change)
  }

  return {
    /** Go into the request. */
    params: { page, query, per_page: size.perPage, filter: filters },
    filters,
    changeFilters,
    /** For the `ListBar` above the list. */
    searchField: { query, onQueryChange: search },
    /** For `ListPages` below it. */
    pages: { page, perPage: size.perPage, onPageChange: setPage },
  }
}

/** What changes when the day does: whatever showed its date. A day that somebody has chosen stays. */
export function followDay<Filters extends object>(filters: Filters, before: Filters, after: Filters) {
  const moved = (Object.keys(after) as (keyof Filters)[]).filter(
    name => typeof after[name] === 'string' && after[name] !== before[name] && filters[name] === before[name],
  )
  return moved.length > 0 ? (Object.fromEntries(moved.map(name => [name, after[name]])) as Partial<Filters>) : undefined
}
