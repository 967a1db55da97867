import type { RefObject } from 'react'

/** Phones report what they fill in like typed text. */
export const useAutofilled = (_entry: RefObject<unknown>) => false
