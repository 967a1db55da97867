import { useIsFocused, useLocalSearchParams } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react'
import { type PageReads, PageReadsContext, readAnew } from '@/core/api/pageReads'
import { Catch } from '@/ui/basics/Catch'
import { Loader } from '@/ui/basics/Loader'
import { lazyPart } from '@/ui/basics/lazyPart'
import { PageLife } from '@/ui/entries/PageLife'
import { ErrorPanel } from './ErrorPanel'

/** A screen in a web bundle of its own. */
export const lazyScreen = <P extends object>(load: () => Promise<{ default: ComponentType<P> }>) =>
  lazyPart<P>(
    async () => {
      const Screen = (await load()).default
      return props => (
        <PageLife>
          <Standing>
            <Fresh>
              <Screen {...props} />
            </Fresh>
          </Standing>
        </PageLife>
      )
    },
    Loader,
    ErrorPanel,
  )

/** A page that fails leaves the bars around it, and with them the way to others. */
function Standing({ children }: { children: ReactNode }) {
  const address = JSON.stringify(useLocalSearchParams())
  return (
    <Catch of={address} instead={retry => <ErrorPanel retry={retry} retryText="BTN_GO_BACK" />}>
      {children}
    </Catch>
  )
}

/** Many pages stay open while another one is in front. Whoever comes back sees how things stand there now. */
function Fresh({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused()
  const wasInFront = useRef(isInFront)
  const [reads] = useState<PageReads>(() => new Set())
  useEffect(() => {
    if (isInFront && !wasInFront.current) readAnew(reads)
    wasInFront.current = isInFront
  }, [isInFront, reads])
  return <PageReadsContext value={reads}>{children}</PageReadsContext>
}
