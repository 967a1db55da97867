/** What stands at a time of a calendar, whatever lies behind it. */
export type CalendarItem = {
  /** Unique on each day: what lasts several days may have an item for each. */
  id: string
  title: string
  /** Both as the clock of the school shows it, "YYYY-MM-DDTHH:mm". */
  start: string
  end: string
  /** The same name always gives the same colour. */
  colorName: string
  /** "requested" is drawn white with a red edge. */
  state?: string
  /** Struck out, as it doesn’t take place. */
  isOff?: boolean
  /** Tells the state in words, too. */
  showsState?: boolean
  /** Has its colour when it is requested, too; only its dot in a month is white then. */
  keepsColor?: boolean
  /** Whose photo or first letter stands before it where there is room. */
  avatar?: { source?: string | null; name: string }
  /** A second line where there is room. */
  detail?: string
}
