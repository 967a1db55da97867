import { type ComponentType, useEffect, useState } from 'react'
import { Loader } from '@/ui/Loader'

/**
 * A screen in a web bundle of its own. Without React.lazy, as React holds every Suspense reveal back until 300 ms
 * after the one before it.
 */
export function lazyScreen<P extends object>(load: () => Promise<{ default: ComponentType<P> }>): ComponentType<P> {
  let Screen: ComponentType<P> | undefined
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each route file, at module level
  return function LazyScreen(props: P) {
    const [, setLoaded] = useState(Screen !== undefined)
    const [failure, setFailure] = useState<{ error: unknown }>()
    useEffect(() => {
      if (Screen) return
      load().then(
        module => {
          Screen = module.default
          setLoaded(true)
        },
        error => setFailure({ error }),
      )
    }, [])
    if (failure) throw failure.error
    return Screen ? <Screen {...props} /> : <Loader />
  }
}
