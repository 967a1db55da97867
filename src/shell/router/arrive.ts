import { tell } from '@/ui/basics/tell'
import { isVisible } from '@/ui/overlays/layerFocus'

/** Whether anybody has done anything since the app was loaded. Browsers tell by themselves what they have loaded. */
let hasBegun = false
for (const deed of ['keydown', 'pointerdown']) window.addEventListener(deed, () => (hasBegun = true), true)

/**
 * The focus goes with the page on which a link or a button was pressed. Whoever works by keyboard or listens goes on at
 * the heading of the new page, once that is there. If the focus is elsewhere by then, such as in a field or still on a
 * link of the rail, the title is told, if there is a new one. The result ends the waiting.
 */
export function arrive(title?: string) {
  if (!hasBegun) return
  const changes = new MutationObserver(goOn)
  changes.observe(document.body, { childList: true, subtree: true })
  // By then a page that keeps its place has found it, and the one before is hidden.
  const frame = requestAnimationFrame(goOn)
  return stop

  function goOn() {
    const heading = [...document.querySelectorAll<HTMLElement>('h1')].find(isVisible)
    if (!heading) return
    stop()
    const { activeElement } = document
    if (activeElement && isVisible(activeElement) && !activeElement.contains(heading)) {
      if (title) tell(title)
      return
    }
    heading.tabIndex = -1
    heading.style.outline = 'none'
    heading.focus({ preventScroll: true })
  }

  function stop() {
    changes.disconnect()
    cancelAnimationFrame(frame)
  }
}
