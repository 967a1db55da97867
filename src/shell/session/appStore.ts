import { setupListeners } from '@reduxjs/toolkit/query'
import { AppState, Platform } from 'react-native'
import { createStore } from '@/core/store/createStore'
import { showResultToast } from '@/ui/overlays/toasts'

export const { store, persistor } = createStore(showResultToast)

// Lets screens read anew whenever somebody returns to the window or, on a phone, to the app (`refetchOnFocus`).
setupListeners(
  store.dispatch,
  Platform.OS === 'web'
    ? undefined
    : (dispatch, { onFocus, onFocusLost }) => {
        const changes = AppState.addEventListener('change', state =>
          dispatch(state === 'active' ? onFocus() : onFocusLost()),
        )
        return () => changes.remove()
      },
)
