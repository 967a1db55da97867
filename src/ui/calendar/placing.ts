// What the calendar decides: which items a day shows, and where. Times are minutes from midnight, places are pixels.

type Timed = { start: string; end: string }

/** What one day has of an item. */
export type Piece<Item> = {
  item: Item
  from: number
  to: number
  /** When the whole item starts and ends: "09:00 - 10:30". */
  times: string
}

const wholeDay = 24 * 60
/** Less would leave no room for a line of text. */
const shortest = 15

/** The items of each day in order of time. What lasts beyond midnight shows on the next day, too. */
export function piecesByDay<Item extends Timed>(items: readonly Item[], days: readonly string[]): Piece<Item>[][] {
  const read = items.map(item => {
    const [first, start] = item.start.split('T') as [string, string]
    const [last, end] = item.end.split('T') as [string, string]
    return { item, first, last, from: toMinutes(start), to: toMinutes(end), times: `${start} - ${end}` }
  })
  return days.map(day =>
    read
      // What ends at midnight has nothing of the day that begins then. What ends before it starts still shows.
      .filter(({ first, last, to }) => day === first || (day > first && (day < last || (day === last && to > 0))))
      .map(({ item, first, last, from: start, to: end, times }) => {
        const from = day === first ? Math.min(start, wholeDay - shortest) : 0
        return { item, times, from, to: Math.max(day < last ? wholeDay : day === last ? end : 0, from + shortest) }
      })
      .sort((a, b) => a.from - b.from || b.to - a.to),
  )
}

const toMinutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5))

/** Where an item stands on its day, or the button for those that found no room. */
export type Spot<Item> = {
  from: number
  to: number
  left: number
  width: number
  /** Exactly one, but for the button. */
  pieces: Piece<Item>[]
  isMore: boolean
}

const moreWidth = 36

/** How many columns find room beside the button; in a very narrow day it takes the whole width. */
const countBesideButton = (width: number, narrowest: number) =>
  width < 2 * moreWidth ? 0 : Math.max(1, Math.floor((width - moreWidth) / narrowest))

/**
 * Puts the pieces of a day side by side where they overlap. Those that would be narrower than `narrowest` give way to a
 * button for all of them.
 */
export function placePieces<Item>(pieces: readonly Piece<Item>[], width: number, narrowest = 0): Spot<Item>[] {
  return findCrowds(pieces).flatMap(columns => {
    const fits = columns.length === 1 || width / columns.length >= narrowest
    const shown = fits ? columns.length : countBesideButton(width, narrowest)
    const step = (fits ? width : width - moreWidth) / shown
    const spots = columns.slice(0, shown).flatMap((column, i) =>
      column.map(piece => {
        const { from, to } = piece
        // As wide as its neighbours to the right leave it.
        const next = columns
          .slice(i + 1, shown)
          .findIndex(other => other.some(near => near.from < to && near.to > from))
        const span = next === -1 ? shown - i : next + 1
        return { from, to, left: i * step, width: span * step, pieces: [piece], isMore: false }
      }),
    )
    const hidden = columns.slice(shown).flat()
    if (hidden.length) {
      const left = shown && width - moreWidth
      spots.push({
        from: Math.min(...hidden.map(piece => piece.from)),
        to: Math.max(...hidden.map(piece => piece.to)),
        left,
        width: width - left,
        pieces: hidden,
        isMore: true,
      })
    }
    return spots.sort((a, b) => a.from - b.from || a.left - b.left)
  })
}

/** Pieces that overlap, if only through others, in as few columns as they need. */
function findCrowds<Item>(pieces: readonly Piece<Item>[]): Piece<Item>[][][] {
  const crowds: Piece<Item>[][][] = []
  let end = 0
  for (const piece of pieces) {
    if (piece.from >= end || !crowds.length) crowds.push([])
    end = Math.max(end, piece.to)
    const columns = crowds.at(-1)!
    const free = columns.find(column => column.at(-1)!.to <= piece.from)
    if (free) free.push(piece)
    else columns.push([piece])
  }
  return crowds
}

/** The minute at which the hours open: two hours before the time asked for, else before the first item, else before now. */
export function findOpening(days: readonly Piece<unknown>[][], time?: string, now = new Date()): number {
  const starts = days.flatMap(pieces => pieces.slice(0, 1).map(piece => piece.from))
  const wanted = time ? toMinutes(time) : starts.length ? Math.min(...starts) : now.getHours() * 60 + now.getMinutes()
  return Math.max(0, wanted - 120)
}
