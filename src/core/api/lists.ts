/** What a paged list is asked for. The back end reads `filter` and `sort_by` as JSON text. */
export type ListQuery = {
  page?: number
  per_page?: number
  query?: string
  filter?: Record<string, unknown> | null
  /** A direction for each field, as a rule. */
  sort_by?: Record<string, string | null> | null
}

export type PageMeta = {
  /** Number of records over all pages. */
  total: number
  next: number | null
  previous: number | null
  current: number
  last_page: number
}

/** A list answer: the collection under a name of its own, and where in the whole list it stands. */
export type PagedList<Name extends string, Item> = Record<Name, Item[]> & { meta: PageMeta }

/** For reads of what others change meanwhile: whoever returns to a page, or to the app, sees how it stands now. */
export const keptFresh = { refetchOnMountOrArgChange: true, refetchOnFocus: true }
