/** In a browser the school answers on the page's own origin unless the build names another address. */
export const ownOrigin = window.location.origin
