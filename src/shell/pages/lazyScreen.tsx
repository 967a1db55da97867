import type { ComponentType } from 'react'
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
          <Screen {...props} />
        </PageLife>
      )
    },
    Loader,
    ErrorPanel,
  )
