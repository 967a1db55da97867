import { Redirect } from 'expo-router'
import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import { useManifestQuery, useSiteUrl } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { openOutside } from '@/core/utils/outward'
import { StringUtils } from '@/core/utils/StringUtils'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { useSignOut } from '@/shell/session/useSignOut'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { usePhone } from '@/ui/theme/usePhone'

/** Points those whom the app doesn't serve on a phone to the school's website. */
export function GetWebPage() {
  const signOut = useSignOut()
  const { isExternalUser, isInternalUser } = useUserAuthority()
  const isPhone = usePhone()
  const { data: manifest } = useManifestQuery()
  const siteUrl = useSiteUrl()
  if (isExternalUser || (isInternalUser && !isPhone)) return <Redirect href="/" />

  const manifestName = StringUtils.capitalizeFirstLetter(manifest?.name ?? '')
  return (
    <>
      <PageTitle>HINT_PARENTS_APP_ONLY</PageTitle>
      <Notice title="HINT_PARENTS_APP_ONLY" hint={translate('HINT_CURRENTLY_ONLY_PARENTS_APP', { manifestName })}>
        <LuButton LeftIconName={arrowLeft} onPress={() => openOutside(siteUrl)}>
          BTN_VISIT_WEBSITE
        </LuButton>
        <LuButton variant="outline" LeftIconName={arrowLeft} onPress={signOut}>
          BTN_RETURN_HOME
        </LuButton>
      </Notice>
    </>
  )
}
