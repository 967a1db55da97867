import { View } from 'react-native'
import type { StudentSummary } from '@/core/api/children'
import { path } from '@/core/api/path'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { HealthBadge } from '@/ui/people/HealthBadge'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { themed } from '@/ui/theme/theme'

type StudentLinkProps = {
  /** Leads by its `ref_id` if the row has one. */
  student: Pick<StudentSummary, '_id' | 'name' | 'stage' | 'dob' | 'avatar'> & { ref_id?: string }
  /** Names of health categories. */
  concerns?: string[]
}

const useStyles = themed(theme => ({
  // However wide the column, the mark stays beside the name.
  student: { alignSelf: 'flex-start', minWidth: 214, maxWidth: '100%' },
  link: { paddingVertical: theme.space(1) },
  // Beside the name, above the end of a long line about the child's age.
  badge: { position: 'absolute', right: 0, top: theme.space(1) },
}))

/** A child in a table of the office: the way to its page for those who may open it, and a mark for its health concerns. */
export function StudentLink({ student, concerns = [] }: StudentLinkProps) {
  const styles = useStyles()
  const mayOpen = useUserAuthority().currentUserHasPermission(['school.student.view'])
  const { _id, ref_id = _id, name, stage, dob, avatar } = student
  const card = <StudentInfoCard name={name} stage={stage} dob={dob} avatarUrl={avatar?.url} />
  return (
    <View style={styles.student}>
      {mayOpen && ref_id ? (
        <AppLink href={path`/students/${ref_id}`} style={styles.link}>
          {card}
        </AppLink>
      ) : (
        <View style={styles.link}>{card}</View>
      )}
      {concerns.length > 0 && (
        <View style={styles.badge}>
          <HealthBadge childName={name} categories={concerns} />
        </View>
      )}
    </View>
  )
}
