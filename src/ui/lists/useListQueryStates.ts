import { useState } from 'react'

type ListState = { page?: number; perPage?: number; query?: string }

/** Which page of a list is asked for, and with what search text. */
export function useListQueryStates(initial: ListState = {}) {
  const [page, setPage] = useState(initial.page || 1)
  const [perPage, setPerPage] = useState(initial.perPage || 10)
  const [query, setQuery] = useState(initial.query ?? '')

  /** Another text begins at the first page; a search field also tells of the text that it starts with. */
  function search(text: string) {
    if (text === query) return
    setQuery(text)
    setPage(1)
  }
  return { page, setPage, perPage, setPerPage, query, setQuery, search }
}
