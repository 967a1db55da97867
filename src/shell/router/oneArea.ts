import type { Stack } from 'expo-router'
import type { ComponentProps } from 'react'

type RouterOverride = NonNullable<ComponentProps<typeof Stack>['UNSTABLE_router']>

/**
 * The rule of the stack that holds the whole app. By itself the router keeps whatever another page covers, and with it
 * the area of everybody who has signed in before. Here the start page, which everybody enters by, leaves nothing below
 * it, and the signed-in area takes the place of an earlier one. The browser's history stays as it is.
 */
export const oneArea: RouterOverride = stack => ({
  getStateForAction(...request) {
    const outcome = stack.getStateForAction(...request)
    if (outcome === null || typeof outcome === 'string') return outcome
    const { routes, index } = outcome.state
    const front = routes[index]!.name
    const left = routes.filter(({ name }, i) => i >= index || (front !== 'index' && (front !== area || name !== area)))
    const state = { ...outcome.state, routes: left, index: index - (routes.length - left.length) }
    return { ...outcome, state }
  },
})

const area = '(app)'
