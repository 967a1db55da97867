/** More than a window shows, and few enough to be there at once. */
const step = 30

/** The rows to draw next: whatever is drawn already, and with it a first part of what is new. */
export function growRows<Item extends { _id: string }>(data: readonly Item[], drawn: readonly Item[]) {
  const known = new Set(drawn.map(item => item._id))
  let added = 0
  const end = data.findIndex(item => !known.has(item._id) && ++added > step)
  return end < 0 ? data : data.slice(0, end)
}
