import { setupListeners } from '@reduxjs/toolkit/query'
import { createStore } from '@/core/store/createStore'
import { showResultToast } from '@/ui/toasts'

export const { store, persistor } = createStore(showResultToast)

// Lets screens read anew whenever somebody returns to the window (`refetchOnFocus`).
setupListeners(store.dispatch)
