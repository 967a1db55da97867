import triangle from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { PageTitle } from '@/shell/router/PageTitle'
import { useAddress } from '@/shell/router/stack'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { useUserAuthority } from './useUserAuthority'

/** Stands in for what isn't meant for whoever is here. Those who sign in for it come back to it. */
export function NotAuthorized() {
  const router = useExtendedRouter()
  const address = useAddress()
  const isSmall = useSmMediaQuery()
  const isSignedIn = useUserAuthority().isAuthenticated === true
  // In its place: the way back leads past it.
  const signIn = () => router.replace({ pathname: '/', params: { next: address } })
  const title = isSignedIn ? translate('ERROR_NOT_AUTHORIZED') : 'You are not signed in.'
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 }}>
      <PageTitle>{title}</PageTitle>
      <LuIcon name={triangle} size={isSmall ? 160 : 254} color="error.500" strokeWidth={1} />
      <UIText heading={1} size={isSmall ? 16 : 24} weight="semiBold" align="center">
        {title}
      </UIText>
      <UIText size={isSmall ? 14 : 16} color="black60" align="center">
        {isSignedIn ? translate('HINT_NOT_AUTHORIZED_TO_VIEW') : 'Please sign in to view this page.'}
      </UIText>
      <LuButton onPress={isSignedIn ? () => router.push('/') : signIn}>
        {isSignedIn ? translate('Return Home') : 'Sign In'}
      </LuButton>
    </View>
  )
}
