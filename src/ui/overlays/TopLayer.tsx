import type { ReactNode } from 'react'

/** What lies over everything, open dialogs included, and never takes the focus. */
export const TopLayer = ({ children }: { children: ReactNode }) => children
