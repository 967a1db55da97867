import type { ReactNode } from 'react'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { FieldErrorContext, noFieldError } from './FieldErrorContext'

/** What lies over a page has no part in the page and the field from which it was opened. */
export const LayerScope = ({ children }: { children: ReactNode }) => (
  <PageTopContext value={undefined}>
    <FieldErrorContext value={noFieldError}>{children}</FieldErrorContext>
  </PageTopContext>
)
