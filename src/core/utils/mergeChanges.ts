type Entries = Record<string, unknown>

const isRecord = (value: unknown): value is Entries =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Whoever writes something and takes it away again has entered nothing. */
const wordsOf = (value: unknown) =>
  JSON.stringify(value, (_, part) => {
    if (part === '' || part === null || part?.length === 0) return undefined
    return isRecord(part) ? Object.fromEntries(Object.entries(part).sort()) : part
  })

/** Whether two values say the same. */
export const isSame = (one: unknown, other: unknown) => wordsOf(one) === wordsOf(other)

/** What tells the entries of a list apart, as others may have come, gone or moved: an id, or a stored file's name. */
const nameOf = (entry: unknown) => (isRecord(entry) ? (entry._id ?? entry.ref_id ?? entry.blob) : entry)

const isNamed = (list: unknown[]) => list.every(entry => nameOf(entry) !== undefined)

/**
 * Brings what somebody has changed in a record, from what it was `before` to their `own`, into the record as it stands
 * `now`. What others have changed meanwhile stays as they left it, unless it was changed here, too.
 */
export function mergeChanges<Value>(before: Value, own: Value, now: Value): Value {
  if (isSame(own, before)) return now
  if (isSame(now, before)) return own
  if (isRecord(own) && isRecord(now)) return mergeRecords(isRecord(before) ? before : {}, own, now) as Value
  if (Array.isArray(own) && Array.isArray(now))
    return mergeLists(Array.isArray(before) ? before : [], own, now) as Value
  return own
}

const mergeRecords = (before: Entries, own: Entries, now: Entries) =>
  Object.fromEntries(
    Object.keys({ ...now, ...own }).map(name => [name, mergeChanges(before[name], own[name], now[name])]),
  )

/** Whatever has gone stays away, whoever took it out. */
function mergeLists(before: unknown[], own: unknown[], now: unknown[]) {
  if (![before, now].every(isNamed)) {
    // Such as addresses: only their places tell them apart.
    const isAligned = before.length === own.length && now.length === own.length
    return isAligned ? own.map((entry, i) => mergeChanges(before[i], entry, now[i])) : own
  }
  const find = (list: unknown[], entry: unknown) => list.find(other => nameOf(other) === nameOf(entry))
  const kept = now.flatMap(entry => {
    const [old, ours] = [find(before, entry), find(own, entry)]
    if (ours === undefined) return old === undefined ? [entry] : []
    return [mergeChanges(old, ours, entry)]
  })
  const isNew = (entry: unknown) => ![...before, ...now].some(other => nameOf(other) === nameOf(entry))
  return [...kept, ...own.filter(isNew)]
}
