import { createContext, type RefObject, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native'

/** Scrolls the page to its top. */
export const PageTopContext = createContext<(() => void) | undefined>(undefined)

type PageScrollProps = ScrollViewProps & { ref?: RefObject<ScrollViewInstance | null> }

/** What scrolls on a page. A form that is saved on it leaves the page at its top. */
export function PageScroll({ ref, ...page }: PageScrollProps) {
  const own = useRef<ScrollViewInstance>(null)
  const area = ref ?? own
  const [toTop] = useState(() => () => area.current?.scrollTo({ y: 0, animated: false }))
  return (
    <PageTopContext value={toTop}>
      <ScrollView ref={area} keyboardShouldPersistTaps="handled" {...page} />
    </PageTopContext>
  )
}
