import demanded from './demanded.json'

/** What is always there in a record, or in each record of a list. The tool that writes the file explains it. */
type Demanded = { [name: string]: Demanded | '' } | Demanded[]
type Values = Record<string, unknown>

const byEndpoint: Values = demanded
const byName: Values = Object.assign({}, ...Object.values(demanded))

/** Lists and records that the school hasn't sent. */
const madeUp = new WeakSet<object>()

/**
 * An answer of the school as its type has it. Many fields come as null for want of a value, or don't come at all. What is
 * optional is absent then; a list that is always there is empty, and a person has no name. A date that no calendar has is
 * none either.
 */
export function readAnswer(answer: unknown, { endpoint, type }: { endpoint: string; type: 'query' | 'mutation' }) {
  return complete(answer, (byEndpoint[endpoint] ?? ((type === 'mutation' && recognised(answer)) || {})) as Demanded)
}

/** A write also asks for what other endpoints read, to look whether it was done. Their answers go by the names in them. */
const recognised = (answer: unknown) =>
  Object.fromEntries(Object.entries(byName).filter(([name]) => name.replace('?', '') in Object(answer)))

function complete(value: unknown, demanded: Demanded = {}): unknown {
  if (Array.isArray(value)) {
    const item = (demanded as Demanded[])[0]
    return value.filter(isSomething).map(entry => complete(entry, item))
  }
  if (typeof value !== 'object' || value === null) return value
  const record: Values = {}
  // Elsewhere a list may go by the name of this record.
  const inner = Array.isArray(demanded) ? {} : (demanded as Record<string, Demanded>)
  for (const [name, field] of Object.entries(value))
    if (isSomething(field)) record[name] = complete(field, inner[name] ?? inner[`${name}?`])
  for (const [name, field] of Object.entries(inner))
    if (typeof field === 'object' && !name.endsWith('?')) record[name] ??= makeUp(field)
  return record
}

const isSomething = (value: unknown) => value !== null && !(typeof value === 'string' && isImpossible(value))

/** Whether a text is a day such as "2026-13-45", a time such as "99:99", or both. */
const isImpossible = (text: string) => /^(\d{4}-\d\d-\d\d)?T?(\d\d:\d\d\S*)?$/.test(text) && !possible.test(text)
const possible = /^(\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01]))?T?(([01]\d|2[0-4]):[0-5]\d\S*)?$/

function makeUp(demanded: Demanded) {
  const names = Object.entries(demanded).filter(([, field]) => field === '')
  const nothing = Array.isArray(demanded) ? [] : (complete(Object.fromEntries(names), demanded) as object)
  madeUp.add(nothing)
  return nothing
}

/** For what is sent: a record that travels back whole carries nothing that the school hasn't sent. */
export const withoutMadeUp = (_name: string, value: unknown) => (madeUp.has(value as object) ? undefined : value)
