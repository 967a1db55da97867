import { useCallback, useEffect } from 'react'
import { preloadPage } from './preloadPage'

/**
 * Loads the pages that may come next, one after the other, once the page in front has had time to get what it needs
 * itself. Hands out a function that doesn't wait for that.
 */
export function usePagesAhead(addresses: (string | undefined)[]) {
  const list = addresses.join()
  const load = useCallback(async () => {
    for (const address of list.split(',')) await preloadPage(address)
  }, [list])
  useEffect(() => {
    const timer = setTimeout(load, 3000)
    return () => clearTimeout(timer)
  }, [load])
  return load
}
