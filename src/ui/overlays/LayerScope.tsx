import { createContext, type ReactNode } from 'react'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { FormsContext } from '@/ui/entries/entries'
import { FieldErrorContext, noFieldError } from '@/ui/entries/FieldErrorContext'

type LayerName = { 'aria-label'?: string; 'aria-labelledby'?: string }

/** How a browser names a layer, for those of its parts that the keyboard reaches as a whole. */
export const LayerNameContext = createContext<LayerName | undefined>(undefined)

/** What lies over a page has no part in the page and the field from which it was opened. */
export const LayerScope = ({ name, children }: { name?: LayerName; children: ReactNode }) => (
  <LayerNameContext value={name}>
    <PageTopContext value={undefined}>
      <FormsContext value={undefined}>
        <FieldErrorContext value={noFieldError}>{children}</FieldErrorContext>
      </FormsContext>
    </PageTopContext>
  </LayerNameContext>
)
