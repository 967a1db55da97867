// The keyboard in menus and lists of options in the browser.

const lists = '[role=menu], [role=listbox]'
const items = '[role^=menuitem]:not([aria-disabled=true]), [role=option]:not([aria-disabled=true])'

/** Where the keyboard begins in a list: at what is chosen, or else at the top. Nothing in any other layer. */
export function firstItem(layer: Element) {
  if (!layer.matches(lists)) return null
  const chosen = layer.querySelector<HTMLElement>('[aria-checked=true], [aria-selected=true]')
  return chosen ?? layer.querySelector<HTMLElement>(items)
}

/**
 * The arrows lead through a list, also from the text entry that filters it and back; there every other key belongs to
 * the text, which one can go on typing from the list, too.
 */
export function moveInList(event: KeyboardEvent) {
  const target = event.target as HTMLElement
  const filtered = document.getElementById(target.getAttribute('aria-controls') ?? '')
  const list = filtered ?? target.closest<HTMLElement>(lists)
  if (!list) return
  const filter = filtered ? null : document.querySelector<HTMLElement>(`input[aria-controls="${list.id}"]`)
  // The key itself then goes into the text.
  if (filter && (isLetter(event) || event.key === 'Backspace')) return filter.focus()
  const all = [...list.querySelectorAll<HTMLElement>(items)]
  const at = all.indexOf(target)
  const top = (item: Element) => item.getBoundingClientRect().top
  // Tiles stand side by side.
  const columns = all.filter(item => top(item) === top(all[0]!)).length
  const next =
    {
      ArrowDown: all[at + columns] ?? all[0],
      ArrowUp: all[at - columns] ?? filter ?? all.at(-1),
      ...(columns > 1 && { ArrowRight: all[at + 1], ArrowLeft: all[at - 1] }),
    }[event.key] ?? (filtered ? undefined : ({ Home: all[0], End: all.at(-1) }[event.key] ?? findTyped(event, all, at)))
  if (!next) return
  event.preventDefault()
  next.focus()
}

const isLetter = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) =>
  /^\S$/.test(key) && !ctrlKey && !metaKey && !altKey

/** What is being typed towards the name of an entry, and when its last letter came. */
let typed = { text: '', at: 0 }

/** Letters lead to the next entry that begins with them; the same one again and again leads through its entries. */
function findTyped(event: KeyboardEvent, all: HTMLElement[], at: number) {
  if (!isLetter(event)) return
  const soFar = event.timeStamp - typed.at < 1000 ? typed.text : ''
  typed = { text: soFar + event.key.toLowerCase(), at: event.timeStamp }
  const text = new Set(typed.text).size === 1 ? typed.text[0]! : typed.text
  const from = text.length === 1 ? at + 1 : at
  return [...all.slice(from), ...all.slice(0, from)].find(item => wordsOf(item).trim().toLowerCase().startsWith(text))
}

/** What an entry says; the letter in place of a photo is no part of it. */
function wordsOf(item: HTMLElement) {
  const spoken = item.cloneNode(true) as HTMLElement
  for (const hidden of spoken.querySelectorAll('[aria-hidden=true]')) hidden.remove()
  return spoken.textContent
}
