import type { RequestFailure } from './isRefused'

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

/** So many pages of a list are asked for together, once it is known how many there are. */
const atOnce = 5

type ReadPage = (request: { url: string; params: object }) => unknown

/**
 * The answer of a `queryFn` that wants all of a list, however many pages it fills: menus and pickers without a search
 * offer every record, and sums count every one.
 *
 *   queryFn: (filter, _api, _options, read) => readWholeList<Bill>(read, '/bills', 'bills', { filter }),
 */
export async function readWholeList<Item extends { _id: string }>(
  read: ReadPage,
  url: string,
  name: string,
  params: object = {},
): Promise<{ data: Item[]; error?: undefined } | { data?: undefined; error: RequestFailure }> {
  const found = new Map<string, Item>()
  let next: number | null | undefined = 1
  let last = 1
  while (next) {
    const pages = Array.from({ length: Math.max(1, Math.min(last - next + 1, atOnce)) }, (_, i) => next! + i)
    const answers = await Promise.all(pages.map(page => read({ url, params: { ...params, page, per_page: 100 } })))
    for (const answer of answers) {
      const { data, error } = answer as { data: Partial<PagedList<string, Item>>; error?: RequestFailure }
      if (error) return { error }
      // A record that comes in meanwhile moves the others on, and the last of one page is read again on the next.
      for (const item of data[name] as Item[]) found.set(item._id, item)
      next = data.meta?.next
      last = data.meta?.last_page ?? 1
    }
  }
  return { data: [...found.values()] }
}

/** For reads of what others change meanwhile: whoever returns to a page, or to the app, sees how it stands now. */
export const readOnReturn = { refetchOnMountOrArgChange: true, refetchOnFocus: true }
