import { tokenKey } from '@/core/api/baseApi'
import { sessionApi } from '@/core/api/session'
import { tenantApi } from '@/core/api/tenant'
import { LuStorageService } from '@/core/services/LuStorageService'
import { onClosedWindow } from '@/core/services/otherWindows'
import { familyHome } from '@/shell/entry/homes'
import { loadSignedOutPictures } from '@/shell/entry/signedOutPictures'
import { preloadPage } from '@/shell/router/preloadPage'
import { store } from '@/shell/session/appStore'

// Whatever the first page waits for. The frame finds the answers waiting.
const manifest = store.dispatch(tenantApi.endpoints.manifest.initiate())
store.dispatch(sessionApi.endpoints.authenticatedStatus.initiate())

/** Goes on with a “Log out” that waits for its answer, from before a reload or in a window that has been closed. */
async function finishLeaving() {
  const { leaving, userSignOut } = sessionApi.endpoints
  if (leaving.select()(store.getState()).data) return
  const { data } = await store.dispatch(leaving.initiate(undefined, { forceRefetch: true }))
  if (data) void store.dispatch(userSignOut.initiate())
}
onClosedWindow(finishLeaving)

async function begin() {
  await finishLeaving()
  if (!(await LuStorageService.getItem(tokenKey))) return loadSignedOutPictures((await manifest).data)
  // Whoever has a session most likely gets on with it.
  store.dispatch(sessionApi.endpoints.currentUser.initiate(undefined, { subscribe: false }))
  const address = globalThis.location?.pathname ?? '/'
  // Where the role will lead isn't known yet. Most are parents.
  await preloadPage(address === '/' ? familyHome : address)
}
void begin()
