import type { ReactNode } from 'react'

export type OutLinkProps = { href?: string; children: ReactNode }
