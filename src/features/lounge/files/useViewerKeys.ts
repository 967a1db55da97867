type Keys = { isActive: boolean; step: (by: 1 | -1) => void; close: () => void }

/** Phones have no keys for it: there people swipe. */
export function useViewerKeys(_keys: Keys) {}
