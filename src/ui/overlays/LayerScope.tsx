import type { ReactNode } from 'react'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { FormsContext } from './entries'
import { FieldErrorContext, noFieldError } from './FieldErrorContext'

/** What lies over a page has no part in the page and the field from which it was opened. */
export const LayerScope = ({ children }: { children: ReactNode }) => (
  <PageTopContext value={undefined}>
    <FormsContext value={undefined}>
      <FieldErrorContext value={noFieldError}>{children}</FieldErrorContext>
    </FormsContext>
  </PageTopContext>
)
