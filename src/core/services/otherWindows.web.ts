/** Has somebody look whenever another window of this browser may have stored something. */
export function onOtherWindow(look: () => unknown) {
  window.addEventListener('storage', look)
  // A page that was asleep hasn't been told.
  window.addEventListener('pageshow', look)
  document.addEventListener('visibilitychange', look)
}
