import { usePathname } from 'expo-router'
import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import angleLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import angleRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import warning from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import { memo, useEffect, useState } from 'react'
import { Animated, Pressable, ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { tenantConfig } from '@/core/config/tenantConfig'
import { translate } from '@/core/texts/translate'
import { AppLink } from '@/shell/router/AppLink'
import { type NavigationItem, useNavigationItems } from '@/shell/session/navigation'
import { useReadRights, useUserAuthority } from '@/shell/session/useUserAuthority'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { Collapse } from '@/ui/layout/Collapse'
import { LuTooltip } from '@/ui/menus/LuTooltip'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { useMovement } from '@/ui/theme/useMovement'
import { veils } from '@/ui/theme/veils'

const iconColumn = 60
const panelWidth = 240

const useStyles = themed(theme => ({
  place: { zIndex: 2 },
  veil: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 1024, backgroundColor: veils.light },
  rail: { height: '100%', backgroundColor: theme.color('white'), ...theme.shadow(2) },
  icons: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    backgroundColor: theme.color('primary.700'),
  },
  row: { flexDirection: 'row' },
  iconCell: {
    width: iconColumn,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    outlineOffset: -4,
    outlineColor: theme.color('white'),
  },
  // It keeps its width while the rail opens, so that nothing in it moves.
  panel: { width: panelWidth, overflow: 'hidden' },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: theme.space(4),
    outlineOffset: -2,
  },
  missing: { justifyContent: 'center', paddingHorizontal: theme.space(4) },
  subItem: { justifyContent: 'center', minHeight: 40, paddingLeft: theme.space(8), outlineOffset: -2 },
  toggle: {
    position: 'absolute',
    top: '50%',
    right: -16,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
    ...theme.shadow(2),
  },
}))

/**
 * The way through the signed-in area: a column of icons that opens to their names. Where the page has no room to spare,
 * the names lie above it until somebody has chosen.
 */
export const NavBar = memo(function NavBar() {
  const styles = useStyles()
  const items = useNavigationItems()
  const path = usePathname()
  const { data: manifest } = useManifestQuery()
  const hasRoom = useLgMediaQuery()
  const { left, bottom } = useSafeAreaInsets()
  const [isExpanded, setExpanded] = useState(false)
  const [isHovered, setHovered] = useState(false)
  const [hasFocus, setFocus] = useState(false)
  const [openEntry, setOpenEntry] = useState<string>()
  const width = useMovement(isExpanded ? iconColumn + panelWidth : iconColumn)
  const firstWithParts = items.find(({ subItems }) => subItems?.length)?.path

  // biome-ignore lint/correctness/useExhaustiveDependencies: each page opens the first entry with parts again
  useEffect(() => setOpenEntry(isExpanded ? firstWithParts : undefined), [isExpanded, path, firstWithParts])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page closes it
  useEffect(() => {
    if (!hasRoom) setExpanded(false)
  }, [path])

  const toggle = () => setExpanded(!isExpanded)
  const isToggleShown = isHovered || hasFocus
  return (
    <View style={[styles.place, { marginBottom: -bottom }, !hasRoom && { width: iconColumn }]}>
      {isExpanded && !hasRoom && <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={styles.veil} />}
      <Animated.View
        role="navigation"
        aria-label="Main"
        onPointerEnter={() => setHovered(true)}
        onPointerLeave={() => setHovered(false)}
        style={[styles.rail, { width }]}
      >
        {/* Its colour goes on to the edge of a phone’s screen. */}
        <View style={[styles.icons, { left: -left, width: left + iconColumn }]} />
        <Pressable
          role="none"
          accessible={false}
          tabIndex={-1}
          onPress={toggle}
          style={{ flex: 1, overflow: 'hidden' }}
        >
          <View style={styles.row}>
            <View style={[styles.iconCell, { height: 83 }]}>
              <UIImage
                source={urlByName(manifest?.icons, 'phone_logo')}
                alt={manifest?.app_name}
                width={30}
                height={38}
              />
            </View>
            <UIImage source={tenantConfig.headerPattern} fit="cover" width={panelWidth} height={83} />
          </View>
          <ScrollView showsVerticalScrollIndicator={false}>
            {items.map(item => (
              <Entry
                key={item.path}
                item={item}
                isExpanded={isExpanded}
                isOpen={openEntry === item.path}
                onToggle={() => setOpenEntry(openEntry === item.path ? undefined : item.path)}
              />
            ))}
            <MissingEntries isExpanded={isExpanded} />
          </ScrollView>
          <View style={{ marginLeft: iconColumn + 28, marginBottom: bottom + 40 }}>
            <UIImage source={urlByName(manifest?.icons, 'web_logo')} width={184} height={25} />
          </View>
        </Pressable>
        <Pressable
          role="button"
          aria-label={isExpanded ? 'Hide the names' : 'Show the names'}
          aria-expanded={isExpanded}
          onPress={toggle}
          onFocus={() => setFocus(true)}
          onBlur={() => setFocus(false)}
          // Unseen it must not take the touches that are meant for the page beneath it.
          style={[styles.toggle, !isToggleShown && { opacity: 0, pointerEvents: 'none' }]}
        >
          <LuIcon name={isExpanded ? angleLeft : angleRight} size={20} color="primary.700" />
        </Pressable>
      </Animated.View>
    </View>
  )
})

/** Says that there is more than stands above, for as long as the office's rights couldn't be read. */
function MissingEntries({ isExpanded }: { isExpanded: boolean }) {
  const styles = useStyles()
  const readRights = useReadRights()
  const { hasUnreadRights, isExternalUser } = useUserAuthority()
  if (!hasUnreadRights || isExternalUser) return null
  const name = 'Some entries are missing'
  const retry = translate('BTN_TRY_AGAIN')
  return (
    <LuTooltip label={isExpanded ? undefined : name} placement="right">
      <Pressable role="button" aria-label={`${name}. ${retry}`} onPress={() => void readRights()} style={styles.row}>
        <View style={styles.iconCell}>
          <LuIcon name={warning} size={20} color="white" />
        </View>
        <View style={[styles.panel, styles.missing]}>
          <UIText color="black60">{name}</UIText>
          <UIText weight="semiBold" color="primary.700">
            {retry}
          </UIText>
        </View>
      </Pressable>
    </LuTooltip>
  )
}

type EntryProps = { item: NavigationItem; isExpanded: boolean; isOpen: boolean; onToggle: () => void }

function Entry({ item, isExpanded, isOpen, onToggle }: EntryProps) {
  const theme = useTheme()
  const styles = useStyles()
  const path = usePathname()
  const name = translate(item.name)
  const parts = item.subItems ?? []
  const isHere = (place: { path: string; rawPath?: string }) => path === place.path || path === place.rawPath
  const isActive = parts.some(isHere) || isHere(item) || path.startsWith(`${item.path}/`)
  const isNamed = parts.some(part => part.path === path) || path === item.path
  const label = (
    <>
      <UIText>{name}</UIText>
      {parts.length > 0 && <LuIcon name={isOpen ? chevronUp : chevronDown} color="black60" />}
    </>
  )
  const lit = theme.color('primary.100')

  return (
    <View style={styles.row}>
      <LuTooltip label={isExpanded ? undefined : name} placement="right">
        <AppLink
          href={item.path}
          isShown={isHere(item)}
          isNewVisit
          testID={`btn${name}`}
          aria-label={name}
          aria-current={isActive ? 'page' : undefined}
          // Beside its name the icon is only one more place to press.
          tabIndex={isExpanded ? -1 : 0}
          style={[styles.iconCell, isActive && { backgroundColor: theme.color('primary.900') }]}
        >
          <LuIcon name={item.iconName} size={20} color={isActive ? 'white' : 'primary.50'} />
        </AppLink>
      </LuTooltip>
      <View
        {...{ inert: !isExpanded }}
        aria-hidden={!isExpanded}
        style={[styles.panel, isOpen && { backgroundColor: theme.color('gray.50') }]}
      >
        {parts.length > 0 ? (
          <Pressable
            role="button"
            aria-expanded={isOpen}
            testID={`btn${name}`}
            onPress={onToggle}
            style={state => [styles.label, { backgroundColor: isLit(state) || isNamed ? lit : undefined }]}
          >
            {label}
          </Pressable>
        ) : (
          <AppLink
            href={item.path}
            isShown={isHere(item)}
            isNewVisit
            testID={`btn${name}`}
            style={[styles.label, { backgroundColor: isNamed ? lit : undefined }]}
          >
            {label}
          </AppLink>
        )}
        {parts.length > 0 && (
          <Collapse isOpen={isOpen}>
            {parts.map(part => (
              <AppLink key={part.path} href={part.path} isShown={isHere(part)} isNewVisit style={styles.subItem}>
                <UIText
                  text={part.name}
                  weight={part.path === path ? 'semiBold' : 'regular'}
                  color={part.path === path ? 'primary.700' : 'black87'}
                />
              </AppLink>
            ))}
          </Collapse>
        )}
      </View>
    </View>
  )
}
