import { useEffect } from 'react'
import type { News } from '@/core/api/session'
import { showResultToast } from '@/ui/overlays/toasts'
import { takeNews } from './startAnew'

const texts: Record<News, Parameters<typeof showResultToast>> = {
  userSignOut: ['success', 'SUCCESS_SIGN_OUT'],
  deleteCurrentUser: ['success', 'Your account has been deleted'],
  followSession: ['info', 'Somebody else has signed in to this browser, in another window.'],
}

/** Tells whoever is here why the app has started anew. */
export function useNews() {
  useEffect(() => {
    void takeNews().then(news => news && showResultToast(...texts[news]))
  }, [])
}
