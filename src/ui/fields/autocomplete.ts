import type { ReactNode } from 'react'
import type { TriggerProps } from '@/ui/menus/Popup'
import type { Placement } from '@/ui/menus/place'

export type AutocompleteItem<Value = string> = {
  label: string
  value: Value
  /** The address of a photo. */
  imageUrl?: string | null
}

export type LuAutocompleteInputProps<Value = string> = {
  /** What stands in the search field at first. */
  query?: string
  /** Told the text 300 ms after its last change, and once at the start. */
  onQueryChange: (query: string) => void
  /** What the owner offers for the text; nothing is left out of it here. */
  items: AutocompleteItem<Value>[]
  onSelectItem: (value: Value, item: AutocompleteItem<Value>) => void
  /** What is chosen here: the words of the trigger. */
  placeholder?: string
  selectedValue?: Value | null
  /** On a phone, makes the trigger a field that shows the choice. */
  singleSelection?: boolean
  /** Draws what opens the search: the props go onto anything pressable. */
  CustomTrigger?: (props: TriggerProps) => ReactNode
  /** Where the menu of wide screens opens. */
  placement?: Placement
  itemsHaveAvatars?: boolean
  /** On a phone, keeps what `renderSelections` draws in a box under the list. */
  showSelectionsBox?: boolean
  renderSelections?: () => ReactNode
  /** For the trigger on a phone; that of wide screens is always "autocompleteInput". */
  testID?: string
  /** Stands below the entries, such as a `searchNote`. */
  note?: string
  /** Whose entries these are, where that has to be said. */
  source?: string
  /** The search was closed, with or without a choice. */
  onClose?: () => void
}

/** The first ten whose label contains the text: as many as one looks through. */
export function firstMatches<Item extends { label: string }>(items: Item[], query: string) {
  const text = simplify(query.trim())
  return items.filter(({ label }) => simplify(label).includes(text)).slice(0, 10)
}

/**
 * What there is to know about a search of the school's records, which hands out only the first ones: how many more there
 * are, or that there is nothing to offer. `found` is its first page, and `total` their number over all pages.
 */
export function searchNote(offered: readonly unknown[], found?: readonly unknown[], total = 0) {
  if (!found) return undefined
  if (total > found.length) return `${total - found.length} more. Search for them by name.`
  if (offered.length > 0) return undefined
  return found.length > 0 ? 'Nothing else found.' : 'Nothing found.'
}

/** Few type a name with its capitals, accents and curly apostrophes. */
const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/’/g, "'")
    .toLowerCase()
