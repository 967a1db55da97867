// Phones only: browsers scroll by themselves to what has the focus.
import { type HostInstance, Platform, type ScrollViewInstance, TextInput } from 'react-native'

type Element = HostInstance['children'][number]

/** The `id` of whatever holds a field with an error. */
export const faulty = 'faulty'
/** Around a field, for its label and for the line that tells its error. */
const margin = 32

/** Scrolls the field that is typed into to where it can be seen, as when the keyboard has taken the lower part of a page. */
export function showField() {
  if (Platform.OS !== 'web') scrollTo(TextInput.State.currentlyFocusedInput())
}

/** Scrolls to the first field of a form that shows an error. */
export const showFault = (form: HostInstance | null) => scrollTo(findFault(form))

function findFault(element: Element | null): Element | undefined {
  if (element?.id === faulty) return element
  for (const child of element?.children ?? []) {
    const fault = findFault(child)
    if (fault) return fault
  }
}

function scrollTo(element: Element | null | undefined) {
  let area = element?.parentElement
  // What scrolls is known by what scrolls it. The page below a dialog stays as it is.
  while (area && !('scrollTo' in area)) area = area.nodeName === 'RN:ModalHostView' ? null : area.parentElement
  if (!element || !area) return
  const place = element.getBoundingClientRect()
  const edges = area.getBoundingClientRect()
  const above = place.top - margin - edges.top
  const below = place.bottom + margin - edges.bottom
  // What is higher than the area is read from its beginning.
  const way = Math.min(above, Math.max(below, 0))
  if (way !== 0) (area as ScrollViewInstance).scrollTo({ y: Math.max(area.scrollTop + way, 0) })
}
