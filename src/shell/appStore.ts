import { createStore } from '@/core/store/createStore'
import { showResultToast } from '@/ui/toasts'

export const { store, persistor } = createStore(showResultToast)
