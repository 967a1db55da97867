import { createHash } from 'node:crypto'

/** The id of a record that is seeded under a name of its own: the same at every start. */
export const idOf = (name: string) => createHash('sha256').update(name).digest('hex').slice(0, 24)

/** The id of a record's row, where lists give their rows ids of their own. */
export const rowIdOf = (id: string) => idOf(`row of ${id}`)
