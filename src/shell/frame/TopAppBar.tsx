import { useGlobalSearchParams, usePathname } from 'expo-router'
import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import angleLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { NotificationSlider } from '@/shell/notices/NotificationSlider'
import { inAppPath } from '@/shell/router/inAppPath'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useActiveNavItem } from '@/shell/session/navigation'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { useToEdge } from '@/ui/layout/useToEdge'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { Person } from '@/ui/people/Person'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { ProfileMenu } from './ProfileMenu'

const useStyles = themed(theme => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    height: 60,
    paddingRight: theme.space(6),
    backgroundColor: theme.color('white'),
    zIndex: 1,
    ...theme.shadow(1),
  },
  back: {
    alignItems: 'center',
    width: 48,
    height: 60,
    borderTopRightRadius: theme.radius.sm,
    borderBottomRightRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.200'),
  },
  title: { flex: 1, paddingLeft: theme.space(4) },
  person: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), minHeight: 44 },
}))

/** The texts have none for the school's guards. */
const roleName = (role: UserRole) =>
  role === UserRole.SECURITY ? 'Security' : translate(`LABEL_${role.toUpperCase()}`)

/** The header of the signed-in area on large screens. */
export function TopAppBar() {
  const styles = useStyles()
  const router = useExtendedRouter()
  const { data: manifest } = useManifestQuery()
  const { currentUser, isAuthenticated, isLoading } = useUserAuthority()
  const activeItem = useActiveNavItem()
  const parentPath = useParentPathname()
  const isDeep = usePathname().split('/').filter(Boolean).length > 1
  const from = inAppPath(useGlobalSearchParams().from)
  const isNarrow = useSmMediaQuery()
  const photo = currentUser?.profile.avatar?.url

  return (
    <View role="banner" style={[styles.bar, useToEdge('white', 'Right')]}>
      {(from || isDeep) && (
        <LuTouchableOpacity
          testID="navigateBtn"
          aria-label="Back"
          style={styles.back}
          onPress={() => (router.canGoBack() ? router.back() : router.replace(from ?? parentPath))}
        >
          <LuIcon name={angleLeft} size={24} color="primary.700" />
        </LuTouchableOpacity>
      )}
      <UIText size={18} weight="semiBold" color="black60" numberOfLines={1} style={styles.title}>
        {activeItem ? translate(activeItem.name) : !isLoading && manifest?.name}
      </UIText>
      {isAuthenticated && currentUser && (
        <>
          <ProfileMenu user={currentUser} label={isNarrow ? fullName(currentUser.profile) : undefined}>
            <View style={styles.person}>
              {isNarrow ? (
                <LuAvatar source={photo} name={currentUser.profile.first_name} size={36} />
              ) : (
                <Person
                  name={fullName(currentUser.profile)}
                  photo={photo}
                  about={roleName(currentUser.role.name)}
                  // A long one would push bell and menu out of the bar.
                  nameLength={24}
                />
              )}
              <LuIcon name={chevronDown} color="black60" />
            </View>
          </ProfileMenu>
          <NotificationSlider />
        </>
      )}
    </View>
  )
}
