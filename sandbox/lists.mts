import type { PagedList } from '../src/core/api/lists.ts'
import { isDay } from './days.mts'
import { Refusal } from './rest.mts'

export function readDay(value: unknown) {
  if (!isDay(value)) throw new Refusal(422, 'Name the day as "YYYY-MM-DD".')
  return String(value)
}

/** What a list was asked for; the app writes records in it as JSON text. */
export function readList(query: URLSearchParams) {
  const number = (name: string, otherwise: number) => Math.max(1, Number(query.get(name)) || otherwise)
  const words = query.get('query') ?? ''
  return {
    page: number('page', 1),
    perPage: number('per_page', 10),
    search: words === 'null' || words === 'undefined' ? '' : words,
    filter: readRecord(query.get('filter')),
    sortBy: readRecord(query.get('sort_by')),
  }
}

function readRecord(text: string | null): Record<string, unknown> {
  try {
    return JSON.parse(text ?? '') ?? {}
  } catch {
    return {}
  }
}

/** Few type a name with its accents, or know whether the school writes the family's name first. */
const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()

/** Whether a text holds each word of a search. */
export function finds(search: string, text: string) {
  const searched = simplify(text)
  return simplify(search)
    .split(/\s+/)
    .every(word => searched.includes(word))
}

/** Whether a value is among those that a filter names; a filter that names nothing lets everything pass. */
export const passes = (filter: unknown, ...values: (string | undefined)[]) =>
  !Array.isArray(filter) || filter.length === 0 || values.some(value => filter.includes(value))

/** In the order in which the records came, or the other way round if the list was asked for so. */
export const byCreation = <Item extends { created_at: string }>(
  all: readonly Item[],
  { sortBy }: Pick<ReturnType<typeof readList>, 'sortBy'>,
) => {
  const sorted = [...all].sort((a, b) => a.created_at.localeCompare(b.created_at))
  return sortBy.created_at === 'desc' ? sorted.reverse() : sorted
}

/** One page of a collection under its name. */
export function pageOf<Name extends string, Item>(
  name: Name,
  all: Item[],
  { page, perPage }: { page: number; perPage: number },
): PagedList<Name, Item> {
  const last_page = Math.ceil(all.length / perPage)
  const meta = {
    total: all.length,
    current: page,
    next: page < last_page ? page + 1 : null,
    previous: page > 1 ? page - 1 : null,
    last_page,
  }
  return { [name]: all.slice((page - 1) * perPage, page * perPage), meta } as PagedList<Name, Item>
}
