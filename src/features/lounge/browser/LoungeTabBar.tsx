import { ScrollView, View } from 'react-native'
import { FolderCategory } from '@/core/enums/lounge'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { useOpenInView } from '@/ui/layout/useOpenInView'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { ChipLink } from './ChipLink'

export type LoungeTab = { id: string; name: string; category?: string; href: string }

type LoungeTabBarProps = {
  folders: LoungeTab[]
  activeFolderId?: string
  /** The page on show is that of the active tab itself, not of a folder further down. */
  isAtTop: boolean
}

const useStyles = themed(theme => ({
  strip: {
    // A long strip goes on to the edges of the window.
    marginHorizontal: -theme.space(4),
    flexDirection: 'row',
    alignItems: 'center',
    // Also while the school is asked for the tabs.
    minHeight: 47,
    borderBottomWidth: 1,
    borderBottomColor: theme.color('black12'),
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  tabs: { paddingHorizontal: theme.space(4) },
  tab: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
    // The strip would cut a ring around it.
    outlineOffset: -2,
  },
  active: { borderBottomColor: theme.color('primary.600') },
  end: { marginLeft: 'auto', paddingHorizontal: theme.space(4) },
}))

/** The ways to the root folders. On a large screen the papers stand apart from what is there to be looked at. */
export function LoungeTabBar({ folders, activeFolderId, isAtTop }: LoungeTabBarProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const papers = isLarge ? folders.find(({ category }) => category === FolderCategory.DOCUMENTS) : undefined
  const tabs = folders.filter(folder => folder !== papers)
  const { row, place } = useOpenInView(tabs.findIndex(({ id }) => id === activeFolderId))
  const stateOf = ({ id }: LoungeTab) => ({
    isShown: isAtTop && id === activeFolderId,
    'aria-current': id === activeFolderId ? ('page' as const) : undefined,
  })

  return (
    <View role="navigation" aria-label="Lounge" style={styles.strip}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.tabs}
      >
        {tabs.map((tab, i) => {
          const isActive = tab.id === activeFolderId
          return (
            <View key={tab.id} onLayout={place(i)}>
              <AppLink
                href={tab.href}
                {...stateOf(tab)}
                testID={tab.name}
                style={[styles.tab, isActive && styles.active]}
              >
                <UIText weight="semiBold" color={isActive ? 'primary.700' : 'black60'}>
                  {tab.name}
                </UIText>
              </AppLink>
            </View>
          )
        })}
      </ScrollView>
      {papers && (
        <View style={styles.end}>
          <ChipLink href={papers.href} {...stateOf(papers)} isSelected={papers.id === activeFolderId}>
            LABEL_DOCUMENTS
          </ChipLink>
        </View>
      )}
    </View>
  )
}
