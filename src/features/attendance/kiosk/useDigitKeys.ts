import type { RefObject } from 'react'

/** Phones and tablets open their own keyboard over the screen; there a press on the field asks for it. */
export function useDigitKeys(_field: RefObject<{ focus: () => void } | null>) {}
