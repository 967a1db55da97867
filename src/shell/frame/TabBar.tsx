/** Phones draw their own. */
export const TabBar = undefined
