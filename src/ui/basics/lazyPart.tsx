import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react'
import { connection } from '@/core/services/connection'
import { Loader } from './Loader'
import { LuButton } from './LuButton'

// Whatever is heavy and not always needed comes in a web bundle of its own, when it is first shown:
//
//   const MonthGrid = lazyPart(() => import('@/ui/MonthGrid').then(m => m.MonthGrid))
//
// Without React.lazy, as React holds every Suspense reveal back until 300 ms after the one before it.

type FailureProps = { error: unknown; retry: () => void }

/** In milliseconds, before each further try. A line that drops for a moment is nobody's concern. */
const pauses = [500, 1000, 2000]

async function loadInTheEnd<M>(load: () => Promise<M>): Promise<M> {
  for (const pause of pauses) {
    try {
      return await load()
    } catch {
      await new Promise(done => setTimeout(done, pause))
      await connection.untilBack()
    }
  }
  return load()
}

/** Something to load when it is first needed. The hook gives nothing until it is there, then at once in every place. */
export function lazyModule<M>(load: () => Promise<M>) {
  let loaded: M | undefined
  let loading: Promise<unknown> | undefined

  function start() {
    loading ??= loadInTheEnd(load).then(
      module => {
        loaded = module
      },
      error => {
        loading = undefined
        throw error
      },
    )
    return loading
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called at module level
  function useLazyModule() {
    const [, setLoaded] = useState(loaded !== undefined)
    const [failure, setFailure] = useState<FailureProps>()
    useEffect(() => {
      if (failure) return
      // Another place may have loaded it since this one was drawn.
      if (loaded) return setLoaded(true)
      start().then(
        () => setLoaded(true),
        error => setFailure({ error, retry: () => setFailure(undefined) }),
      )
    }, [failure])
    return { loaded, failure }
  }

  return Object.assign(useLazyModule, {
    /** Loads it ahead. Whether that works shows when it is needed. */
    preload: () => start().catch(() => {}),
  })
}

/** A component whose scripts can be there before it is shown. */
export type Preloadable<P extends object = object> = FunctionComponent<P> & { preload?: () => Promise<unknown> }

/** A component to load when it is first shown. `StandIn` holds its place with the same props, `Failure` if it can't come. */
export function lazyPart<P extends object>(
  load: () => Promise<ComponentType<P>>,
  StandIn: ComponentType<P> = Loader,
  Failure: ComponentType<P & FailureProps> = TryAgain,
): Preloadable<P> {
  const usePart = lazyModule(load)
  function LazyPart(props: P) {
    const { loaded: Part, failure } = usePart()
    if (Part) return <Part {...props} />
    return failure ? <Failure {...props} {...failure} /> : <StandIn {...props} />
  }
  return Object.assign(LazyPart, { preload: usePart.preload })
}

const TryAgain = ({ retry }: FailureProps) => (
  <LuButton variant="outline" onPress={retry}>
    BTN_TRY_AGAIN
  </LuButton>
)
