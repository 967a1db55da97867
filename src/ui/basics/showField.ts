import { Platform, type ScrollViewInstance, TextInput } from 'react-native'

/** Below the field, for the line that tells its error. */
const margin = 32

/**
 * Scrolls the field that is typed into to where it can be seen, as when a phone's keyboard has taken the lower part of
 * the screen. Browsers do so by themselves.
 */
export function showField() {
  const field = Platform.OS === 'web' ? undefined : TextInput.State.currentlyFocusedInput()
  let area = field?.parentElement
  // What scrolls is known by what scrolls it. The page below a dialog stays as it is.
  while (area && !('scrollTo' in area)) area = area.nodeName === 'RN:ModalHostView' ? null : area.parentElement
  if (!field || !area) return
  const place = field.getBoundingClientRect()
  const edges = area.getBoundingClientRect()
  // What is higher than the area is read from its beginning.
  const hidden = Math.min(place.bottom + margin - edges.bottom, place.top - edges.top)
  if (hidden > 0) (area as ScrollViewInstance).scrollTo({ y: area.scrollTop + hidden })
}
