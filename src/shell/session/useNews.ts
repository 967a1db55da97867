import { useEffect } from 'react'
import { ApiToastMessages } from '@/core/store/ApiToastMessages'
import { showResultToast } from '@/ui/overlays/toasts'
import { takeNews } from './startAnew'

/** Tells whoever is here why the app has started anew. */
export function useNews() {
  useEffect(() => {
    async function tell() {
      const news = await takeNews()
      if (news === 'followSession')
        showResultToast('info', 'Somebody else has signed in to this browser, in another window.')
      else if (news) showResultToast('success', ApiToastMessages[news]!.success!)
    }
    void tell()
  }, [])
}
