import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useLgMediaQuery, useResponsiveValue } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  row: { flexDirection: 'row', gap: theme.space(3) },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 36,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(1),
    backgroundColor: theme.color('primary.300'),
  },
  body: { flex: 1, padding: theme.space(2) },
  pressable: { borderRadius: theme.radius.sm, outlineOffset: -2 },
}))

type FigureCardProps = {
  icon: IconShape
  /** The sum, and what it counts. */
  title: string
  /** Its part of the row in which the cards stand on a large screen. */
  share: number
  children: ReactNode
}

/** The row of figures above a list of the staff. On a tablet it takes as many lines as it needs. */
export function FigureRow({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return <View style={[styles.row, !useLgMediaQuery() && { flexWrap: 'wrap' }]}>{children}</View>
}

/** The figures of a day or of the school. */
export function FigureCard({ icon, title, share, children }: FigureCardProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  return (
    <View style={[styles.card, { flexGrow: share, flexShrink: 1, flexBasis: isLarge ? 0 : 300 }]}>
      <View style={styles.head}>
        <LuIcon name={icon} color="primary.800" />
        <UIText heading={2} weight="semiBold" style={{ flexShrink: 1 }}>
          {title}
        </UIText>
      </View>
      <View style={styles.body}>{children}</View>
    </View>
  )
}

/** What leads from the figures of a card to the people behind them; it lights up under the pointer. */
export function FigureButton({ style, ...button }: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <Pressable
      role="button"
      {...button}
      style={state => [
        styles.pressable,
        !button.disabled && isLit(state) && { backgroundColor: theme.color('primary.50') },
        style,
      ]}
    />
  )
}

type FigureProps = { count?: number; color?: ColorToken; children: string }

/** "3 nido"; "- nido" for as long as the count isn't known. */
export function Figure({ count, color, children }: FigureProps) {
  const size = useResponsiveValue<12 | 14>({ base: 14, lg: 12, xl: 14 })
  return (
    <UIText size={size} style={{ flexShrink: 1 }}>
      <UIText size={size} weight="semiBold" color={color}>
        {count ?? '-'}
      </UIText>
      {` ${children}`}
    </UIText>
  )
}
