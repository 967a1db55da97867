import { useState } from 'react'

type ListState = { page?: number; perPage?: number; query?: string }

/** Which page of a list is asked for, and with what search text. */
export function useListQueryStates(initial: ListState = {}) {
  const [page, setPage] = useState(initial.page || 1)
  const [perPage, setPerPage] = useState(initial.perPage || 10)
  const [query, setQuery] = useState(initial.query ?? '')
  return { page, setPage, perPage, setPerPage, query, setQuery }
}
