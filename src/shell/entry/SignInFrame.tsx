import type { ReactNode } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useManifestQuery } from '@/core/api/tenant'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { MediaQueryMd, useMdMediaQuery, useXlMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { signedOutPictures } from './signedOutPictures'

const useStyles = themed(theme => ({
  page: { flexGrow: 1, backgroundColor: theme.color('white') },
  pattern: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(6),
    paddingHorizontal: theme.space(6),
    paddingBottom: theme.space(6),
  },
  columns: { flexDirection: 'row', gap: theme.space(24) },
  brand: { alignItems: 'center', gap: theme.space(4), maxWidth: 456 },
  card: { width: '100%' },
  wideCard: {
    width: 452,
    padding: theme.space(8),
    borderRadius: theme.radius.lg,
    backgroundColor: theme.color('white'),
  },
}))

/** The ground of the signed-out pages, between the school's pictures at the top and at the foot. */
export function SignedOutPage({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const isWide = useMdMediaQuery()
  const { left, right, bottom } = useSafeAreaInsets()

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      // The pictures fill the screen, also where a phone has bars of its own.
      style={{ marginLeft: -left, marginRight: -right, marginBottom: -bottom }}
      contentContainerStyle={styles.page}
    >
      <View style={styles.pattern}>
        <UIImage
          source={signedOutPictures(manifest).top}
          fit="cover"
          position="top"
          width="100%"
          height={isWide ? 272 : 127}
        />
      </View>
      <View style={[styles.content, { marginLeft: left, marginRight: right, paddingTop: isWide ? 96 : 72 }, style]}>
        {children}
      </View>
      <UIImage source={signedOutPictures(manifest).foot} fit="cover" position="bottom" width="100%" height={178} />
    </ScrollView>
  )
}

/** What the signed-out forms share: the school's name beside the card that holds the form. */
export function SignInFrame({ children }: { children: ReactNode }) {
  const theme = useTheme()
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const isWide = useMdMediaQuery()
  const isWidest = useXlMediaQuery()

  return (
    <SignedOutPage style={isWidest ? styles.columns : undefined}>
      <View style={styles.brand}>
        <UIImage
          source={signedOutPictures(manifest).logo}
          alt={manifest?.app_name}
          width={isWidest ? 456 : 300}
          height={isWidest ? 120 : 72}
        />
        <MediaQueryMd>
          <UIText
            text="HINT_INSPIRE_CHILDREN_MISSION"
            size={18}
            weight="semiBold"
            color="primary.700"
            align="center"
            style={{ maxWidth: 360 }}
          />
          <UIText text="HINT_ACQUIRE_EACH_CHILD_ESSENTIAL_KNOWLEDGE" color="black60" align="center" />
        </MediaQueryMd>
      </View>
      <View style={isWide ? [styles.wideCard, theme.shadow(3)] : styles.card}>{children}</View>
    </SignedOutPage>
  )
}
