import { useLocalSearchParams } from 'expo-router'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import outside from 'lucide/dist/esm/icons/external-link.mjs'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { QuickActionSvg } from '@/illustrations/QuickActionSvg'
import { TermsLinks } from '@/shell/entry/TermsLinks'
import { ProfilePage } from '@/shell/pages/ProfilePage'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 64,
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

/** What people settle about their account, and what they have agreed to. */
export default function ProfileSettings() {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const home = `/my-profile/${userId}/quick-actions`
  return (
    <ProfilePage title="LABEL_QUICK_ACTIONS" hint="HINT_QUICK_ACTIONS" picture={<QuickActionSvg />}>
      <LinkCard href={`${home}/change-password`} title="Change Password" color="primary.700" />
      <View style={styles.card}>
        <UIText color="black60" style={{ flex: 1 }}>
          {translate('HINT_READ_AGREED', { manifestAppName: manifest?.app_name ?? '' })}{' '}
          <TermsLinks terms="LABEL_TERMS_OF_USE" />
        </UIText>
        <LuIcon name={outside} size={20} color="primary.700" />
      </View>
      <LinkCard href={`${home}/delete-account`} title="Delete Account" color="error.700" />
    </ProfilePage>
  )
}

function LinkCard({ href, title, color }: { href: string; title: string; color: ColorToken }) {
  const styles = useStyles()
  return (
    <AppLink href={href} style={styles.card}>
      <UIText weight="bold" color={color}>
        {title}
      </UIText>
      <LuIcon name={chevronRight} size={20} color={color} />
    </AppLink>
  )
}
