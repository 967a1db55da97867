import { usePathname } from 'expo-router'
import robot from 'lucide/dist/esm/icons/bot.mjs'
import notebook from 'lucide/dist/esm/icons/notebook-text.mjs'
import { Platform } from 'react-native'
import { urlByName, useManifestQuery, useMobileAppVersionQuery } from '@/core/api/tenant'
import { tenantConfig } from '@/core/config/tenantConfig'
import { UserRole } from '@/core/enums/users'
import { openOutside } from '@/core/utils/outward'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'

/** Lets nobody on with an app that is too old, and no parent before the school knows where they live. */
export function HomeGate() {
  const router = useExtendedRouter()
  const path = usePathname()
  const { data: manifest } = useManifestQuery()
  const { data: latest } = useMobileAppVersionQuery()
  const { currentUser, userMatchesRole } = useUserAuthority()

  // The school names the latest version, and where to get it, for Android only.
  const isOutdated =
    Platform.OS !== 'ios' &&
    tenantConfig.mobileAppVersion.android_current < (latest?.versions?.android_latest_major ?? 0)
  const isIncomplete = userMatchesRole(UserRole.PARENT) && !currentUser?.profile.addresses?.length
  const profilePath = `/my-profile/${currentUser?._id}/general`

  function updateApp() {
    const store = urlByName(manifest?.links, 'android_download_link')
    if (store) openOutside(store).catch(() => {})
  }

  return (
    <DeleteConfirmationModal
      undismissible
      open={isOutdated || (isIncomplete && path !== profilePath)}
      icon={isOutdated ? robot : notebook}
      description={isOutdated ? 'HINT_UPDATE_APP' : 'HINT_COMPLETE_PROFILE'}
      btnText={{ primary: isOutdated ? 'BTN_UPDATE_APP' : 'BTN_UPDATE_PROFILE' }}
      primaryBtnColor="primary.700"
      onClose={() => {}}
      onConfirmedClose={isOutdated ? updateApp : () => router.push(`${profilePath}?mode=edit-profile`)}
    />
  )
}
