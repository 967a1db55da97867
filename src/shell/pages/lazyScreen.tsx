import { useLocalSearchParams } from 'expo-router'
import type { ComponentType, ReactNode } from 'react'
import { Catch } from '@/ui/basics/Catch'
import { Loader } from '@/ui/basics/Loader'
import { lazyPart } from '@/ui/basics/lazyPart'
import { PageLife } from '@/ui/overlays/PageLife'
import { ErrorPanel } from './ErrorPanel'

/** A screen in a web bundle of its own. */
export const lazyScreen = <P extends object>(load: () => Promise<{ default: ComponentType<P> }>) =>
  lazyPart<P>(
    async () => {
      const Screen = (await load()).default
      return props => (
        <PageLife>
          <Standing>
            <Screen {...props} />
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
