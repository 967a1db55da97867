import hand from 'lucide/dist/esm/icons/hand-helping.mjs'
import { View } from 'react-native'
import picture from '@/assets/images/availed-extra-care-list.svg'
import { translate } from '@/core/texts/translate'
import { AppLink } from '@/shell/router/AppLink'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { IconDisc } from '@/ui/layout/IconFact'
import type { ColorToken } from '@/ui/theme/theme'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  words: { flex: 1 },
  booked: {
    minHeight: 56,
    paddingHorizontal: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
  },
  link: { justifyContent: 'center', minHeight: 44 },
}))

type StoreHintProps = { text: string; icon?: IconShape; color?: ColorToken }

/** What a page or a dialog of the store is for. */
export function StoreHint({ text, icon = hand, color = 'primary.500' }: StoreHintProps) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <IconDisc icon={icon} color={color} />
      <UIText text={text} style={styles.words} />
    </View>
  )
}

/** Leads to the list of what a family has booked already. */
export function BookedCareLink({ title, href }: { title: string; href: string }) {
  const styles = useStyles()
  return (
    <View style={[styles.line, styles.booked]}>
      <UIImage source={picture} width={32} height={32} />
      <UIText text={title} weight="semiBold" style={styles.words} />
      <AppLink href={href} aria-label={`${translate('LABEL_VIEW_ALL')}: ${translate(title)}`} style={styles.link}>
        <UIText text="LABEL_VIEW_ALL" weight="bold" color="primary.700" />
      </AppLink>
    </View>
  )
}
