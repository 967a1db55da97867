/** Shows what a browser has drawn behind the splash of the page. */
export const endSplash = () => globalThis.document?.getElementById('splash')?.remove()
