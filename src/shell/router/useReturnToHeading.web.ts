import { useEffect } from 'react'
import { arrive } from './arrive'

/** For an editor in place of what a page shows: once it has gone, whoever works by keyboard goes on at the page’s heading. */
export function useReturnToHeading() {
  useEffect(() => () => void arrive(), [])
}
