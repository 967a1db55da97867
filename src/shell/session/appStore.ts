import { setupListeners } from '@reduxjs/toolkit/query'
import { AppState, Platform } from 'react-native'
import { tokenKey } from '@/core/api/baseApi'
import { readLostAgain } from '@/core/api/lostReads'
import { sessionApi } from '@/core/api/session'
import { connection } from '@/core/services/connection'
import { LuStorageService } from '@/core/services/LuStorageService'
import { answerOtherWindows } from '@/core/services/otherWindows'
import { createStore } from '@/core/store/createStore'
import { isAnythingUnsaved } from '@/ui/entries/keptForms'
import { showResultToast } from '@/ui/overlays/toasts'
import { hideUpperLayers } from '@/ui/overlays/turns'
import { startAnew } from './startAnew'

export const { store, persistor } = createStore(showResultToast, { clearScreen: hideUpperLayers, startAnew })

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
LuStorageService.watchItem(tokenKey, token => store.dispatch(sessionApi.endpoints.followSession.initiate(token)))
answerOtherWindows(isAnythingUnsaved)
