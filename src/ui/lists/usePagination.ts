import type { PageMeta } from '@/core/api/lists'

/** Where in the whole list a page stands: "11 to 20", and how many pages there are. */
export function usePagination(page: number, perPage: number, meta?: Pick<PageMeta, 'total'>) {
  const total = meta?.total ?? 0
  return {
    beginning: Math.min((page - 1) * perPage + 1, total),
    end: Math.min(page * perPage, total),
    lastPage: Math.ceil(total / perPage),
  }
}
