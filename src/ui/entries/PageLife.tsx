import { createContext, type ReactNode, useLayoutEffect, useState } from 'react'

/** Of the page around the caller: whether it has gone, and the caller only with it. */
export const PageLifeContext = createContext({ isOver: false })

/** Stands around a page, so that what goes with it can be told from what somebody has closed on it. */
export function PageLife({ children }: { children: ReactNode }) {
  const [life] = useState({ isOver: false })
  // Over before the effects of what stands on the page end: React ends those of layouts first.
  useLayoutEffect(() => {
    life.isOver = false
    return () => {
      life.isOver = true
    }
  }, [life])
  return <PageLifeContext value={life}>{children}</PageLifeContext>
}
