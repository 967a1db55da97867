import { type ComponentRef, createContext, useRef, useState } from 'react'
import { ScrollView, type ScrollViewProps } from 'react-native'

/** Scrolls the page to its top. */
export const PageTopContext = createContext<(() => void) | undefined>(undefined)

/** What scrolls on a page. A form that is saved on it leaves the page at its top. */
export function PageScroll(page: ScrollViewProps) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null)
  const [toTop] = useState(() => () => view.current?.scrollTo({ y: 0, animated: false }))
  return (
    <PageTopContext value={toTop}>
      <ScrollView ref={view} keyboardShouldPersistTaps="handled" {...page} />
    </PageTopContext>
  )
}
