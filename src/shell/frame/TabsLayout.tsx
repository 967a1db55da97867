import { Tabs } from 'expo-router'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import doorOpen from 'lucide/dist/esm/icons/door-open.mjs'
import fileText from 'lucide/dist/esm/icons/file-text.mjs'
import folders from 'lucide/dist/esm/icons/folders.mjs'
import handHeart from 'lucide/dist/esm/icons/hand-heart.mjs'
import cart from 'lucide/dist/esm/icons/shopping-cart.mjs'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { enableScreens } from 'react-native-screens'
import { UserRole } from '@/core/enums/users'
import { HomeGate } from '@/shell/entry/HomeGate'
import { AuthorityGuard } from '@/shell/pages/AuthorityGuard'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { usePagesAhead } from '@/shell/router/usePagesAhead'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useToEdge } from '@/ui/layout/useToEdge'
import { useFoot } from '@/ui/overlays/foot'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'
import { addressOfTab } from './addressOfTab'
import { TabBar } from './TabBar'

// Browsers would otherwise keep the pages of the other tabs within reach of the Tab key and of screen readers.
enableScreens()

type Tab = {
  name: string
  title: string
  icon: IconShape
  forParents?: boolean
}

const tabs: Tab[] = [
  { name: 'my-bills/index', title: 'Billing', icon: fileText, forParents: true },
  { name: 'my-calendar/index', title: 'My Calendar', icon: calendar, forParents: true },
  { name: 'my-child', title: 'My Child', icon: handHeart },
  { name: 'door-access/index', title: 'Sign In/Out', icon: doorOpen },
  { name: 'my-lounge', title: 'Lounge', icon: folders },
  { name: 'my-store/index', title: 'Store', icon: cart, forParents: true },
]

/** Pages without a tab of their own. One that isn't named here would lead to the first tab when opened by its address. */
const hidden = [
  'my-profile/index',
  'my-profile/[userId]/general',
  'my-profile/[userId]/index',
  'my-profile/[userId]/quick-actions/change-password',
  'my-profile/[userId]/quick-actions/delete-account',
  'my-profile/[userId]/quick-actions/index',
  'my-profile/[userId]/children/index',
  'my-profile/[userId]/children/add',
  'my-calendar/edit-event',
  'my-calendar/event-details',
  'my-calendar/participate/index',
  'my-calendar/participate/new',
  'my-store/my-camp/index',
  'my-store/my-camp/register-camp/index',
  'my-store/my-camp/register-camp/register-confirmation',
  'my-store/my-voucher/index',
  'my-store/my-voucher/my-extra-hour-requests/index',
  'my-store/my-extra-day/index',
  'my-store/my-extra-day/my-extra-day-requests/index',
]

/** The home of families, with its tabs under the thumb. */
export default function TabsLayout() {
  return (
    <AuthorityGuard roleType="external">
      <FamilyTabs />
      <HomeGate />
    </AuthorityGuard>
  )
}

type Place = { isFocused: () => boolean; getState: () => { routes: { key: string; state?: Stack }[] } }
type Stack = { routes: { name: string }[] }

/** The tab in front leads back to where it begins, also from a page below it that was opened by its address. */
function useWayToStart() {
  const { replace } = useExtendedRouter()
  return ({ navigation, route }: { navigation: Place; route: { key: string; name: string } }) => ({
    tabPress() {
      const { state } = navigation.getState().routes.find(({ key }) => key === route.key) ?? {}
      const [first, ...above] = state?.routes ?? []
      const isAlone = first !== undefined && first.name !== 'index' && above.length === 0
      if (navigation.isFocused() && isAlone) replace(addressOfTab(route.name))
    },
  })
}

function FamilyTabs() {
  const listeners = useWayToStart()
  const theme = useTheme()
  // On a large screen the side rail leads to the same places.
  const isLarge = useLgMediaQuery()
  const toEdge = useToEdge('white', 'Left', 'Right', 'Bottom')
  // Below the names of the tabs is the bar with which a phone is swiped home, or some room.
  const { bottom } = useSafeAreaInsets()
  const foot = Math.max(12 - bottom, 0)
  const height = 68 + foot
  useFoot(isLarge ? 0 : height)
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const shownTabs = tabs.filter(({ forParents }) => isParent || !forParents)
  usePagesAhead(shownTabs.map(({ name }) => addressOfTab(name)))
  return (
    <Tabs
      tabBar={TabBar}
      backBehavior="history"
      screenOptions={{
        headerShown: false,
        freezeOnBlur: true,
        tabBarHideOnKeyboard: true,
        tabBarLabelPosition: 'below-icon',
        tabBarLabel: TabLabel,
        tabBarItemStyle: { padding: 0 },
        tabBarStyle: isLarge
          ? { display: 'none' }
          : {
              // Grows with the names of whoever reads large letters.
              height: 'auto',
              minHeight: height + bottom,
              paddingHorizontal: 0,
              paddingBottom: foot,
              borderTopWidth: 0,
              ...toEdge,
              backgroundColor: theme.color('white'),
              boxShadow: `0 8px 12px ${theme.color('primary.500')}`,
            },
        sceneStyle: { backgroundColor: theme.color('turquoiseBlue') },
      }}
    >
      {tabs.map(({ name, title, icon, forParents }) => (
        <Tabs.Screen
          key={name}
          name={name}
          listeners={listeners}
          options={{ title, tabBarIcon: buildRenderTabIcon(icon), ...(forParents && !isParent && { href: null }) }}
        />
      ))}
      {hidden.map(name => (
        <Tabs.Screen key={name} name={name} options={{ href: null }} />
      ))}
    </Tabs>
  )
}

/** Wraps where the window is too narrow for it, within a word if need be, rather than end in dots. */
const TabLabel = ({ focused, children }: { focused: boolean; children: string }) => (
  <UIText size={10} weight="semiBold" align="center" color={focused ? 'primary.700' : 'black60'} style={tabLabel}>
    {children}
  </UIText>
)

const tabLabel = { alignSelf: 'stretch', hyphens: 'auto', overflowWrap: 'anywhere' } as object

const buildRenderTabIcon = (icon: IconShape) => (state: { focused: boolean }) => <TabIcon icon={icon} {...state} />

/** The tab in front stands out of the bar. */
function TabIcon({ icon, focused }: { icon: IconShape; focused: boolean }) {
  const theme = useTheme()
  const size = focused ? 60 : 28
  return (
    <View
      style={{
        width: size,
        height: size,
        margin: focused ? 0 : 14,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: theme.radius.full,
        backgroundColor: theme.color('white'),
      }}
    >
      <View
        style={{
          width: 32,
          height: 32,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: focused ? 1 : 0,
          borderColor: theme.color('primary.500'),
          borderRadius: theme.radius.full,
        }}
      >
        <LuIcon name={icon} size={18} color={focused ? 'primary.700' : 'black60'} />
      </View>
    </View>
  )
}
