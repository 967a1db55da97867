import { View } from 'react-native'
import type { HealthProfile } from '@/core/api/children'
import { HealthHeartSvg } from '@/illustrations/HealthHeartSvg'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { UIText } from '@/ui/basics/UIText'
import { FileDownload } from '@/ui/files/FileDownload'
import { RichText } from '@/ui/notes/RichText'
import { useCategoryLabels } from '@/ui/people/useHealthCategories'
import { themed } from '@/ui/theme/theme'

type HealthConcernCardProps = {
  concern: HealthProfile
  /** Left out where the card is only read. */
  onEdit?: () => void
  onDelete?: () => void
}

const useStyles = themed(theme => ({
  card: {
    flexGrow: 1,
    gap: theme.space(3),
    padding: theme.space(4),
    paddingBottom: theme.space(12),
    borderRadius: theme.radius.md,
    borderBottomWidth: 2,
    borderColor: theme.color('gray.300'),
    backgroundColor: theme.color('white'),
    backgroundImage: `linear-gradient(to right, ${theme.color('white')}, ${theme.color('primary24')})`,
  },
  head: { flexDirection: 'row', marginRight: -12, marginTop: -10 },
  name: { flex: 1, paddingTop: 10 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: theme.space(1),
    borderRadius: 12,
    backgroundColor: theme.color('gray.100'),
  },
  heart: { position: 'absolute', right: theme.space(3), bottom: theme.space(3) },
}))

/** One health concern: what it is, and what to do. */
export function HealthConcernCard({ concern, onEdit, onDelete }: HealthConcernCardProps) {
  const styles = useStyles()
  const { name, categories, actions, attachments = [] } = concern
  const labels = useCategoryLabels(categories)
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <UIText heading={2} size={18} weight="semiBold" style={styles.name}>
          {name}
        </UIText>
        <EntryButtons name={name} onEdit={onEdit} onDelete={onDelete} />
      </View>
      {labels.length > 0 && (
        <View style={styles.badges}>
          {labels.map((label, i) => (
            <View key={categories![i]} style={styles.badge}>
              <UIText size={12}>{label}</UIText>
            </View>
          ))}
        </View>
      )}
      {!!actions && <RichText html={actions} size={16} />}
      {attachments.map(({ url, blob, file_name }, i) => (
        <FileDownload key={url} title={file_name || `Attachment ${i + 1}`} blob={blob} bgColor="white" />
      ))}
      <View style={styles.heart}>
        <HealthHeartSvg />
      </View>
    </View>
  )
}
