import type { ComponentType } from 'react'
import { AuthorityGuard, type GuardTests } from '@/shell/session/AuthorityGuard'

/**
 * A page, or the frame of several, for those who may see it. Of the tests of one guard any one admits; of several guards
 * all must.
 */
export const guarded = (Page: ComponentType, ...guards: [GuardTests, ...GuardTests[]]) =>
  guards.reduceRight<ComponentType>(
    (Inner, tests) => () => (
      <AuthorityGuard {...tests}>
        <Inner />
      </AuthorityGuard>
    ),
    Page,
  )
