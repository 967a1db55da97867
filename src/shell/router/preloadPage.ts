/** A phone has all of the app's scripts from the start. */
export const preloadPage = async (_address: string) => {}
