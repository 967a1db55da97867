import { setupListeners } from '@reduxjs/toolkit/query'
import { AppState, Platform } from 'react-native'
import { tokenKey } from '@/core/api/baseApi'
import { readLostAgain } from '@/core/api/lostReads'
import { sessionApi } from '@/core/api/session'
import { connection } from '@/core/services/connection'
import { LuStorageService } from '@/core/services/LuStorageService'
import { createStore } from '@/core/store/createStore'
import { showResultToast } from '@/ui/overlays/toasts'
import { hideUpperLayers } from '@/ui/overlays/turns'

export const { store, persistor } = createStore(showResultToast, hideUpperLayers)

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

connection.onReturn(() => readLostAgain(store))
LuStorageService.watchItem(tokenKey, async token => {
  const { data: isAnother } = await store.dispatch(sessionApi.endpoints.followSession.initiate(token))
  if (isAnother) showResultToast('info', 'Somebody else has signed in to this browser, in another window.')
})
