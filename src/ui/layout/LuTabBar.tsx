import { Pressable, ScrollView } from 'react-native'
import { translate } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { tabStop } from '@/ui/basics/tabStop'
import { UIText } from '@/ui/basics/UIText'
import { useResponsiveValue, useSmMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { useOpenInView } from './useOpenInView'

export type TabTitle = {
  /** Unique among the tabs. */
  key: string
  /** A text key. */
  title: string
  iconName?: IconShape
}

type LuTabBarProps = {
  /** That of the tab view: each tab has it with its position, the open section with "panel". */
  id: string
  tabs: TabTitle[]
  index: number
  onPick: (index: number) => void
  noPadding?: boolean
}

const useStyles = themed(theme => ({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: theme.color('white') },
  wideBar: { borderBottomWidth: 1, borderBottomColor: theme.color('black12') },
  padding: { paddingLeft: theme.space(6), paddingBottom: theme.space(2) },
  tab: {
    alignItems: 'center',
    columnGap: theme.space(2),
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 4,
    // The bar would cut a ring around it.
    outlineOffset: -2,
  },
  wideTab: { paddingHorizontal: 18, paddingTop: 16, paddingBottom: 8 },
  title: { textTransform: 'uppercase' },
}))

/** The titles of a tab view. */
export function LuTabBar({ id, tabs, index, onPick, noPadding }: LuTabBarProps) {
  const theme = useTheme()
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const flexDirection = useResponsiveValue({ base: 'column', sm: 'row' } as const)
  const { row, place } = useOpenInView(index)

  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, !isSmall && styles.wideBar]}
      contentContainerStyle={!isSmall && !noPadding && styles.padding}
    >
      {tabs.map((tab, i) => {
        const isOpen = i === index
        const title = translate(tab.title)
        const underline = isSmall ? (isOpen ? 1 : 0.5) : 2
        return (
          <Pressable
            key={tab.key}
            id={`${id}${i}`}
            testID={`${title.replace(' ', '')}Tab`}
            role="tab"
            aria-selected={isOpen}
            aria-controls={isOpen ? `${id}panel` : undefined}
            {...tabStop(i, index)}
            onLayout={place(i)}
            onPress={() => onPick(i)}
            style={state => [
              styles.tab,
              !isSmall && styles.wideTab,
              {
                flexDirection,
                borderBottomWidth: underline,
                borderBottomColor: theme.color(isOpen ? 'primary.600' : 'black12'),
                backgroundColor: isLit(state) ? theme.color('primary.50') : undefined,
              },
            ]}
          >
            {tab.iconName && <LuIcon name={tab.iconName} color={isOpen ? 'primary.600' : 'black60'} />}
            <UIText
              size={isSmall ? 12 : 14}
              weight="semiBold"
              color={isOpen ? 'primary.800' : 'black60'}
              style={styles.title}
            >
              {title}
            </UIText>
          </Pressable>
        )
      })}
    </ScrollView>
  )
}
