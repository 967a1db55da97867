import minus from 'lucide/dist/esm/icons/minus.mjs'
import { View } from 'react-native'
import type { Attachment } from '@/core/api/attachments'
import { EmptyState } from '@/ui/basics/EmptyState'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { Person } from '@/ui/people/Person'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { type Choice, idsOf, isTicked, tick } from './choosing'

type Row = Choice & {
  name: string
  avatar?: Attachment | null
  /** Who is told beside the name. */
  parent?: string
}

type PeopleChoiceProps = {
  rows: Row[]
  /** How many there are altogether; the list may hold the first of them only. */
  total: number
  viewerIds: string[]
  onChange: (viewerIds: string[]) => void
  rowTestID: string
  /** The heads of the two columns. */
  columns?: [string, string]
}

const useStyles = themed(theme => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 48,
    paddingVertical: theme.space(2),
    borderTopWidth: 1,
    borderColor: theme.color('black12'),
  },
  all: { minHeight: 44, justifyContent: 'center' },
  parent: { flexShrink: 1 },
}))

/** People to tick, one by one or all that are listed. */
export function PeopleChoice({ rows, total, viewerIds, onChange, rowTestID, columns }: PeopleChoiceProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  if (rows.length === 0) return <EmptyState noFlex />

  const isEverybody = idsOf(rows).every(id => viewerIds.includes(id))
  return (
    <View>
      <View style={styles.all}>
        <LuCheckbox
          value="all"
          testID="GroupCheckbox"
          isChecked={rows.some(row => isTicked(row, viewerIds))}
          {...(!isEverybody && { iconName: minus })}
          onChange={isChosen => onChange(tick(rows, isChosen, viewerIds))}
        >
          LABEL_SELECT_ALL
        </LuCheckbox>
      </View>
      {columns && (
        <View style={styles.line}>
          <UIText text={columns[0]} size={12} weight="semiBold" color="black60" />
          {!isSmall && <UIText text={columns[1]} size={12} weight="semiBold" color="black60" />}
        </View>
      )}
      {rows.map(row => (
        <View key={row.id} style={styles.line}>
          <LuCheckbox
            isCentered
            value={row.id}
            testID={rowTestID}
            isChecked={isTicked(row, viewerIds)}
            // Nobody of this family has an account yet.
            isDisabled={row.personIds.length === 0}
            onChange={isChosen => onChange(tick([row], isChosen, viewerIds))}
          >
            <Person name={row.name} photo={row.avatar?.url} about={isSmall ? row.parent : undefined} />
          </LuCheckbox>
          {!isSmall && row.parent && (
            <UIText color="black60" align="right" style={styles.parent}>
              {row.parent}
            </UIText>
          )}
        </View>
      ))}
      {total > rows.length && (
        <UIText size={12} color="black60">
          {`These are ${rows.length} of ${total}. Search to find the others.`}
        </UIText>
      )}
    </View>
  )
}
