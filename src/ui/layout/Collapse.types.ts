import type { ReactNode } from 'react'

export type CollapseProps = { isOpen: boolean; children: ReactNode }
