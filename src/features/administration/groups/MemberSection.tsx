import plus from 'lucide/dist/esm/icons/plus.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import type { Member } from './groupForm'

type MemberSectionProps = {
  /** The texts are keys. */
  title: string
  buttonText: string
  /** Said while there is nobody to list. */
  empty: string
  members: Member[]
  /** Opens the picker. */
  onAdd: () => void
  /** For those who press the title. */
  onPressTitle?: () => void
  /** Above the list, such as what narrows it. */
  header?: ReactNode
  /** Of the list, in pixels; beyond it the list scrolls. */
  maxHeight: number
  /** Stands at the end of each line. */
  about?: (member: Member) => ReactNode
}

const useStyles = themed(theme => ({
  section: { gap: theme.space(3) },
  frame: { borderWidth: 1, borderColor: theme.color('black12'), borderRadius: theme.radius.sm },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 80,
    padding: theme.space(4),
    backgroundColor: theme.color('whiteSmoke'),
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    minHeight: 52,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
  next: { borderTopWidth: 1, borderColor: theme.color('black12') },
  button: { alignSelf: 'flex-start' },
}))

/** The children or the staff of a group, and the way to others. */
export function MemberSection({
  title,
  buttonText,
  empty,
  members,
  onAdd,
  onPressTitle,
  header,
  maxHeight,
  about,
}: MemberSectionProps) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <UIText text={title} heading={2} weight="semiBold" onPress={onPressTitle} />
      <View style={styles.frame}>
        {header}
        {members.length === 0 ? (
          <View style={styles.empty}>
            <UIText text={empty} color="black60" align="center" />
          </View>
        ) : (
          <OverlayBody role="list" aria-label={translate(title)} style={{ maxHeight }}>
            {members.map((member, i) => (
              <View key={member.ref_id} role="listitem" style={[styles.line, i > 0 && styles.next]}>
                <Person name={member.name} photo={member.avatar?.url} />
                {about?.(member)}
              </View>
            ))}
          </OverlayBody>
        )}
      </View>
      <LuButton variant="outline" LeftIconName={plus} onPress={onAdd} style={styles.button}>
        {buttonText}
      </LuButton>
    </View>
  )
}
