import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { VectorBg } from '@/illustrations/VectorBg'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type InformationPanelProps = {
  icon: IconShape
  /** A text key. */
  title: string
  /** The address of its editor. */
  editHref?: string
  header?: ReactNode
  children: ReactNode
}

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(4),
    overflow: 'hidden',
    padding: theme.space(4),
    // Below the text grows what is drawn in the corner.
    paddingBottom: theme.space(14),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  // The strip is translucent, and would let the drawing through.
  ground: { borderRadius: theme.radius.sm, backgroundColor: theme.color('white') },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 44,
    paddingLeft: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('fog50'),
  },
  icon: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('white'),
  },
  edit: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}))

/** One subject of a profile, with a way to its editor. */
export function InformationPanel({ icon, title, editHref, header, children }: InformationPanelProps) {
  const styles = useStyles()
  return (
    <View style={styles.panel}>
      {/* The corners are decoration: what the panel holds lies over them. */}
      <VectorBg />
      {header}
      <View style={styles.ground}>
        <View style={styles.strip}>
          <View style={styles.icon}>
            <LuIcon name={icon} color="primary.700" />
          </View>
          <UIText heading={2} weight="semiBold" style={{ flex: 1, minWidth: 0 }}>
            {translate(title).toUpperCase()}
          </UIText>
          {editHref && (
            <AppLink href={editHref} aria-label={`${translate('BTN_EDIT')} ${translate(title)}`} style={styles.edit}>
              <LuIcon name={pen} size={18} color="primary.700" />
            </AppLink>
          )}
        </View>
      </View>
      {children}
    </View>
  )
}
