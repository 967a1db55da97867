import { type Manifest, urlByName } from '@/core/api/tenant'
import { tenantConfig } from '@/core/config/tenantConfig'

/** The pictures of the signed-out pages: the school's name, and what stands at the top and at the foot. */
export const signedOutPictures = (manifest: Manifest | undefined) => ({
  logo: urlByName(manifest?.icons, 'web_logo'),
  top: tenantConfig.headerPattern,
  foot: urlByName(manifest?.icons, 'auth_wave'),
})

/** Loads them in a browser while the page is still being drawn, so that they appear with it. */
export function loadSignedOutPictures(manifest: Manifest | undefined) {
  if (typeof Image === 'undefined') return
  for (const address of Object.values(signedOutPictures(manifest))) if (address) new Image().src = address
}
