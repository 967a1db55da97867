import type { ReactNode } from 'react'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { FieldErrorContext, noFieldError } from './FieldErrorContext'
import { OnLayerContext, SendKeyContext } from './formContexts'

/** What lies over a page has no part in the page, the form and the field from which it was opened. */
export const LayerScope = ({ children }: { children: ReactNode }) => (
  <OnLayerContext value>
    <PageTopContext value={undefined}>
      <SendKeyContext value={undefined}>
        <FieldErrorContext value={noFieldError}>{children}</FieldErrorContext>
      </SendKeyContext>
    </PageTopContext>
  </OnLayerContext>
)
