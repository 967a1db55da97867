import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import comments from 'lucide/dist/esm/icons/messages-square.mjs'
import longArrowLeft from 'lucide/dist/esm/icons/move-left.mjs'
import { memo, useState } from 'react'
import { View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { NotificationSlider } from '@/shell/notices/NotificationSlider'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useWayUp } from '@/shell/router/wayUp'
import { useDoorPin } from '@/shell/session/doorPin'
import { useActiveNavItem } from '@/shell/session/navigation'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { lazyPart } from '@/ui/basics/lazyPart'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { useToEdge } from '@/ui/layout/useToEdge'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { ProfileMenu } from './ProfileMenu'

type TopBarProps = {
  /** In place of the name of the page's part of the app. */
  title?: string
  hideTitle?: boolean
  /** Chat, notices and the profile menu, for those who are signed in. */
  showItems?: boolean
}

/** Phone numbers weigh more than the whole frame. */
const ChatIntegrationModal = lazyPart(
  () => import('./ChatIntegrationModal').then(module => module.ChatIntegrationModal),
  () => null,
)

const useStyles = themed(theme => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: 16,
    backgroundColor: theme.color('primary.700'),
  },
  title: { flex: 1 },
  mark: { alignItems: 'center', justifyContent: 'center', minWidth: 28, minHeight: 32 },
}))

/** The header on small screens. */
export const TopBar = memo(function TopBar({ title, hideTitle = false, showItems = false }: TopBarProps) {
  const styles = useStyles()
  const theme = useTheme()
  const isSmall = useSmMediaQuery()
  const router = useExtendedRouter()
  const { data: manifest } = useManifestQuery()
  const { currentUser, isAuthenticated } = useUserAuthority()
  const activeItem = useActiveNavItem()
  // An iPhone shows how it closes, so it stays once it was there.
  const [isChatOpen, setChatOpen] = useState<boolean>()
  const isAtDoor = useDoorPin() !== undefined
  const wayUp = useWayUp()
  const toEdge = useToEdge('primary.700', 'Left', 'Right')
  const shownTitle = title ?? activeItem?.name

  return (
    <View
      role="banner"
      // The ring of the focus is light there.
      {...{ dataSet: { ground: 'dark' } }}
      style={[styles.bar, toEdge, { paddingVertical: theme.space(isSmall ? 3 : 4) }]}
    >
      {wayUp ? (
        <Mark icon={longArrowLeft} label="Back" onPress={() => router.replace(wayUp)} />
      ) : (
        <UIImage source={urlByName(manifest?.icons, 'phone_logo')} alt={manifest?.app_name} width={26} height={32} />
      )}
      <UIText weight="semiBold" size={16} color="white" numberOfLines={1} style={styles.title}>
        {!hideTitle && shownTitle ? translate(shownTitle) : ''}
      </UIText>
      {isAtDoor && <Mark icon={logOut} label="Leave" onPress={() => router.replace('/pin-login')} />}
      {isAuthenticated && showItems && currentUser && (
        <>
          <Mark icon={comments} label="LABEL_CHAT" onPress={() => setChatOpen(true)} />
          {isChatOpen !== undefined && <ChatIntegrationModal isOpen={isChatOpen} onClose={() => setChatOpen(false)} />}
          <NotificationSlider compact />
          <ProfileMenu user={currentUser} label={`${currentUser.profile.first_name}, your account`}>
            <View style={styles.mark}>
              <LuAvatar source={currentUser.profile.avatar?.url} name={currentUser.profile.first_name} size={28} />
            </View>
          </ProfileMenu>
        </>
      )}
    </View>
  )
})

function Mark({ icon, label, onPress }: { icon: IconShape; label: string; onPress: () => void }) {
  const styles = useStyles()
  return (
    <LuTouchableOpacity aria-label={label} onPress={onPress} style={styles.mark}>
      <LuIcon name={icon} size={20} color="white" />
    </LuTouchableOpacity>
  )
}
