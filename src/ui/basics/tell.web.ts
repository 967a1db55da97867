import { translate, type Words } from '@/core/texts/translate'

let place: HTMLElement | undefined

/** Tells those who listen to the page what neither the focus nor a role would have their browser read out. */
export function tell(text: Words) {
  place ??= createPlace()
  const line = document.createElement('p')
  line.textContent = translate(text)
  // What comes later than the place itself is heard, and nobody comes upon it when they read on.
  setTimeout(() => place!.append(line), 100)
  setTimeout(() => line.remove(), 5000)
}

/** Beside the app, which a dialog silences, and apart from its texts, which may say the same. */
function createPlace() {
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden'
  const element = document.createElement('div')
  element.ariaLive = 'polite'
  return host.attachShadow({ mode: 'closed' }).appendChild(element)
}
