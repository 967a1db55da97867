import x from 'lucide/dist/esm/icons/x.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { useClearOfNotices } from '@/ui/basics/clearOfNotices'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

export type OverlayHeaderProps = {
  title: Words
  /** White with a line below, or the tenant's colour. */
  tone?: 'plain' | 'tenant'
  /** What stands before the title, such as a way back. */
  start?: ReactNode
  /** What stands before the close mark. */
  children?: ReactNode
  /** Brings the close mark. */
  onClose?: () => void
  closeTestID?: string
}

const useStyles = themed(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(5),
    minHeight: 56,
    paddingHorizontal: theme.space(6),
    paddingVertical: theme.space(3),
  },
  plain: { borderBottomWidth: 1, borderColor: theme.color('black12') },
  tenant: { backgroundColor: theme.color('primary.700') },
  start: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  title: { flex: 1 },
  mark: { width: 24, height: 24, alignItems: 'center' },
}))

/** The head of a dialog or panel: what it is, and the way out. */
export function OverlayHeader({ title, tone = 'plain', start, children, onClose, closeTestID }: OverlayHeaderProps) {
  const styles = useStyles()
  const color = tone === 'tenant' ? 'white' : 'darkBlack'
  return (
    <View ref={useClearOfNotices('top')} style={[styles.header, styles[tone]]}>
      <View style={styles.start}>
        {start}
        <UIText text={title} heading={2} size={16} weight="semiBold" color={color} style={styles.title} />
      </View>
      {children}
      {onClose && <HeaderMark icon={x} color={color} onPress={onClose} testID={closeTestID} />}
    </View>
  )
}

type HeaderMarkProps = {
  icon: IconShape
  color: ColorToken
  onPress?: () => void
  label?: string
  disabled?: boolean
  testID?: string
}

/** An icon in the head of a dialog or panel that leads out of it. */
export function HeaderMark({ icon, color, label = 'BTN_CLOSE', ...touchable }: HeaderMarkProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <LuTouchableOpacity
      aria-label={label}
      // The ring that shows the focus has to stand out from the tenant's colour, too.
      style={[styles.mark, { outlineColor: theme.color(color) }, touchable.disabled && { opacity: 0.48 }]}
      {...touchable}
    >
      <LuIcon name={icon} size={20} color={color} />
    </LuTouchableOpacity>
  )
}
