import { useGlobalSearchParams, usePathname, useSegments } from 'expo-router'
import { inAppPath } from './inAppPath'

type Params = Record<string, string | undefined>

/**
 * Where the arrow of the small header leads: to where the page was opened from, else one level up with what the page
 * was given; the first pages have none.
 */
export function findWayUp(path: string, segments: string[], { from, ...params }: Params): string | undefined {
  const parentPath = path.split('/').slice(0, -1).join('/')
  const isExistingFamily = parentPath === '/onboarding' && params.existing_user === 'true'
  if (isExistingFamily) return undefined
  const origin = inAppPath(from)
  if (origin) return origin
  if (['', '/my-profile', '/my-lounge'].includes(parentPath)) return undefined
  // What stands in the path isn't part of the query.
  const query = Object.entries(params).filter(([name]) => !segments.includes(`[${name}]`)) as [string, string][]
  return query.length > 0 ? `${parentPath}?${new URLSearchParams(query)}` : parentPath
}

export const useWayUp = () => findWayUp(usePathname(), useSegments(), useGlobalSearchParams<Params>())
