/** Phones move the focus by themselves. */
export function useReturnToHeading() {}
