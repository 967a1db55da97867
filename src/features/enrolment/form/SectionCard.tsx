import check from 'lucide/dist/esm/icons/check.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { Children, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { AppLink } from '@/shell/router/AppLink'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import type { SectionStatus } from '../draft/leadFormStatus'

const useStyles = themed(theme => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  // From the middle of a picture to the edge of the next. Phones draw dots only as a border all around.
  line: {
    position: 'absolute',
    top: '50%',
    bottom: '-50%',
    left: 15,
    width: 2,
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: theme.color('primary.300'),
  },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 68,
    paddingVertical: theme.space(3),
    paddingHorizontal: theme.space(4),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  title: { flex: 1 },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('success.500'),
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
}))

/** The sections of the registration form; a line joins their pictures where they lead to a payment. */
export function SectionList({ isJoined, children }: { isJoined: boolean; children: ReactNode }) {
  const styles = useStyles()
  const sections = Children.toArray(children)
  return (
    <View style={{ gap: 16 }}>
      {sections.map((section, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the sections keep their places
        <View key={i}>
          {isJoined && i < sections.length - 1 && <View style={styles.line} />}
          {section}
        </View>
      ))}
    </View>
  )
}

type CardProps = {
  Picture: ComponentType
  /** A text key. */
  title: string
  /** Who stands in the section already. */
  people?: { basic_profile: { first_name: string; last_name: string } }[]
}

export function SectionCard({ Picture, title, people = [], children }: CardProps & { children: ReactNode }) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const names = people.flatMap(({ basic_profile }) => fullName(basic_profile) || []).join(', ')
  return (
    <View style={styles.row}>
      <Picture />
      <View style={styles.card}>
        <View style={styles.title}>
          <UIText text={title} heading={2} size={isSmall ? 14 : 16} weight="semiBold" />
          {names && (
            <UIText size={12} color="black60">
              {names}
            </UIText>
          )}
        </View>
        {children}
      </View>
    </View>
  )
}

const actions: Record<SectionStatus, { text: string; icon?: IconShape }> = {
  empty: { text: 'BTN_ADD' },
  incomplete: { text: 'BTN_CONTINUE', icon: loader },
  complete: { text: 'BTN_EDIT', icon: pen },
}

/** Leads to the pages of a section, and shows how far they have got. */
export function SectionLink({ status, href, ...card }: CardProps & { status: SectionStatus; href: string }) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const { text, icon } = actions[status]
  return (
    <AppLink href={href} aria-label={`${translate(card.title)}, ${translate(text)}`}>
      <SectionCard {...card}>
        {status === 'complete' && (
          <View style={styles.badge}>
            <LuIcon name={check} size={16} color="white" />
          </View>
        )}
        <View style={styles.action}>
          {!(icon && isSmall) && <UIText text={text} weight="semiBold" color="primary.700" />}
          {icon && <LuIcon name={icon} size={18} color="primary.700" />}
        </View>
      </SectionCard>
    </AppLink>
  )
}
