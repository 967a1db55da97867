import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'
import { baseApi } from '../api/baseApi'
import type { FreshStart } from '../api/session'
import { tenantConfig } from '../config/tenantConfig'
import { leadFormSlice } from './leadFormSlice'
import { createMutationToastLogger, type Notify } from './mutationToastLogger'
import { createPersistor } from './persistence'
import { sessionWatch } from './sessionWatch'

const isPublicBuild = ['production', 'staging'].includes(tenantConfig.feKeys.environment)

/** The state that outlives a screen: the request cache, and the enrolment draft, which also outlives the run. */
export function createStore(notify: Notify, freshStart: FreshStart) {
  const { middleware: keepDrafts, ...persistor } = createPersistor()
  const store = configureStore({
    reducer: combineReducers({
      [baseApi.reducerPath]: baseApi.reducer,
      [leadFormSlice.name]: leadFormSlice.reducer,
    }),
    middleware: defaults =>
      defaults({ serializableCheck: false, thunk: { extraArgument: freshStart } }).concat(
        baseApi.middleware,
        sessionWatch,
        createMutationToastLogger(notify),
        keepDrafts,
      ),
    // Screens learn at once that a request has begun. With the next frame, a button that waits for the refetch after a
    // write would be free for a moment.
    enhancers: defaults => defaults({ autoBatch: { type: 'tick' } }),
    devTools: !isPublicBuild,
  })
  return { store, persistor }
}

export type AppStore = ReturnType<typeof createStore>['store']
export type RootState = ReturnType<AppStore['getState']>
export const useAppDispatch = useDispatch.withTypes<AppStore['dispatch']>()
export const useAppSelector = useSelector.withTypes<RootState>()
