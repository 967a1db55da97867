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

/** Whether `other` is what the school has made of an entry without a name: the answer that gives it one got lost. */
function hasArrivedAs(other: unknown, entry: unknown) {
  if (!isRecord(entry) || !isRecord(other) || nameOf(entry) !== undefined) return false
  const { creation_id } = other
  // A school may keep it to itself.
  if (entry.creation_id && creation_id) return entry.creation_id === creation_id
  return isSame({ ...other, ...entry, creation_id }, other)
}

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
  const added = now.filter(entry => find(before, entry) === undefined)
  const ours = own.map(entry => {
    const arrived = added.find(other => hasArrivedAs(other, entry))
    return arrived ? { ...(arrived as Entries), ...(entry as Entries) } : entry
  })
  const kept = now.flatMap(entry => {
    const [old, changed] = [find(before, entry), find(ours, entry)]
    if (changed === undefined) return old === undefined ? [entry] : []
    // What has only arrived from here stands there as it was then.
    return [old === undefined ? changed : mergeChanges(old, changed, entry)]
  })
  const isNew = (entry: unknown) => ![...before, ...now].some(other => nameOf(other) === nameOf(entry))
  return [...kept, ...ours.filter(isNew)]
}
