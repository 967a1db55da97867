/** Has somebody look whenever another window of this browser may have stored something. */
export function onOtherWindow(look: () => unknown) {
  window.addEventListener('storage', look)
  // A page that was asleep hasn't been told.
  window.addEventListener('pageshow', look)
  document.addEventListener('visibilitychange', look)
}

const windows = openChannel()

/** Firefox opens none for a page that mustn’t store anything: there is nobody to hear from then. */
function openChannel() {
  try {
    return new BroadcastChannel('windows')
  } catch {
    return undefined
  }
}

window.addEventListener('pagehide', () => windows?.postMessage('closed'))

/** Has somebody look when another window has been closed, or its page loaded anew. */
export const onClosedWindow = (look: () => unknown) =>
  windows?.addEventListener('message', ({ data }) => data === 'closed' && look())

/** Has this window say whether it holds something entered, when another one asks. */
export function answerOtherWindows(hasEntries: () => boolean) {
  windows?.addEventListener('message', ({ data }) => {
    if (data === 'question' && hasEntries()) windows.postMessage('yes')
  })
}

/** Whether another window holds something entered. One that doesn’t answer at once keeps nobody waiting. */
export const hasEntriesElsewhere = () =>
  new Promise<boolean>(done => {
    const hear = ({ data }: MessageEvent) => data === 'yes' && end(true)
    function end(answer: boolean) {
      windows?.removeEventListener('message', hear)
      done(answer)
    }
    windows?.addEventListener('message', hear)
    windows?.postMessage('question')
    setTimeout(() => end(false), 150)
  })
