/*
 * Shows one section of the gallery at a time next to links to all of them. The section query
 * parameter is the only state: a link changes the URL, and the screen looks up the title and
 * component to render from it.
 */
import { useLocalSearchParams } from 'expo-router'
import { ScrollView, View } from 'react-native'
import { AppLink } from '@/shell/router/AppLink'
import { PageTitle } from '@/shell/router/PageTitle'
import { UIText } from '@/ui/basics/UIText'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { sections } from './sections'

/**
 * A ScrollView grows by default; flexGrow: 0 keeps the links to the size of their content and
 * leaves the rest to the section.
 */
const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  links: { flexGrow: 0, backgroundColor: theme.color('turquoiseBlue') },
  link: { justifyContent: 'center', minHeight: 44, paddingHorizontal: theme.space(4) },
  current: { backgroundColor: theme.color('primary.100') },
  section: { padding: theme.space(4), gap: theme.space(10), paddingBottom: theme.space(20) },
}))

/** Every piece of the kit in every state, for those who build with it. */
export default function GalleryScreen() {
  const styles = useStyles()
  // Turns both the page and the links: side by side with a vertical list when wide, stacked with a
  // horizontal strip otherwise.
  const isWide = useLgMediaQuery()
  const { section = 'buttons' } = useLocalSearchParams<{ section?: string }>()
  // A key that is not in sections falls back to the buttons, so a mistyped URL still renders a
  // page.
  const { title, Section } = sections[section] ?? sections.buttons!

  // The key on the second ScrollView remounts it when the section changes. Without it, the new
  // section would open at the scroll position of the previous one.
  return (
    <View style={[styles.page, { flexDirection: isWide ? 'row' : 'column' }]}>
      <PageTitle>{title}</PageTitle>
      <ScrollView role="navigation" aria-label="Sections" horizontal={!isWide} style={styles.links}>
        {Object.entries(sections).map(([key, { title }]) => (
          <AppLink
            key={key}
            href={`/gallery?section=${key}`}
            aria-current={key === section ? 'page' : undefined}
            style={[styles.link, key === section && styles.current]}
          >
            <UIText weight={key === section ? 'semiBold' : 'regular'}>{title}</UIText>
          </AppLink>
        ))}
      </ScrollView>
      <ScrollView key={section} style={{ flex: 1 }} contentContainerStyle={styles.section}>
        <UIText heading={1} size={24} weight="bold">
          {title}
        </UIText>
        <Section />
      </ScrollView>
    </View>
  )
}
