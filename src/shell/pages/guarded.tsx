import type { FunctionComponent } from 'react'
import { AuthorityGuard, type GuardTests } from '@/shell/pages/AuthorityGuard'
import type { Preloadable } from '@/ui/basics/lazyPart'

/**
 * A page, or the frame of several, for those who may see it. Of the tests of one guard any one admits; of several guards
 * all must.
 */
export function guarded(Page: Preloadable, ...guards: [GuardTests, ...GuardTests[]]): Preloadable {
  const Guarded = guards.reduceRight<FunctionComponent>(
    (Inner, tests) => () => (
      <AuthorityGuard {...tests}>
        <Inner />
      </AuthorityGuard>
    ),
    Page,
  )
  return Object.assign(Guarded, { preload: Page.preload })
}
