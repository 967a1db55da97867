import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import calendarCheck from 'lucide/dist/esm/icons/calendar-check.mjs'
import eye from 'lucide/dist/esm/icons/eye.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import { View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import { type MealActivityLog, type MealActivityLogFilter, useMealActivityLogQuery } from '@/core/api/meals'
import { TimePeriods } from '@/core/enums/attendance'
import { MealActivityLogTagType } from '@/core/enums/meals'
import type { StudentStage } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { StringUtils } from '@/core/utils/StringUtils'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useListQuery } from '@/shell/pages/useListQuery'
import { Entry } from '@/ui/basics/Entry'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { IconFact } from '@/ui/layout/IconFact'
import { ListBar } from '@/ui/lists/ListBar'
import { LuFilterPopover } from '@/ui/lists/LuFilterPopover'
import { stageItems, useStages } from '@/ui/lists/stages'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { themed } from '@/ui/theme/theme'

/** What a link may say: the search text, a day of the month to show, and the entry to mark. */
export type MealLogLink = { query?: string; date?: string; meal_activity_log_id?: string }

type MealActivityLogSliderProps = { isOpen: boolean; onClose: () => void; params: MealLogLink }

const periods = [TimePeriods.DAILY, TimePeriods.WEEKLY, TimePeriods.MONTHLY]

const useStyles = themed(theme => ({
  bar: { paddingHorizontal: theme.space(2) },
  rows: { flexGrow: 0, flexShrink: 1, borderTopWidth: 1, borderColor: theme.color('black12') },
  entries: { gap: theme.space(3), padding: theme.space(4) },
  entry: {
    gap: theme.space(4),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
  },
  marked: { borderColor: theme.color('primary.500'), backgroundColor: theme.color('primary24') },
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3) },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 240 },
}))

/** Who has ordered or cancelled lunches, for whom and from when. */
export function MealActivityLogSlider({ isOpen, onClose, params }: MealActivityLogSliderProps) {
  const styles = useStyles()
  const stages = useStages()
  const list = useListQuery<MealActivityLogFilter>({
    filters: today => ({ period: TimePeriods.MONTHLY, performed_on_date: params.date || today, stage: null }),
    query: params.query,
  })
  const { filters, changeFilters } = list
  const read = useMealActivityLogQuery({ params: list.params }, { ...readOnReturn, skip: !isOpen })
  const marked = params.query && params.date ? params.meal_activity_log_id : undefined

  return (
    <LuSlider isOpen={isOpen} onClose={onClose} style={{ width: 750 }}>
      <OverlayHeader
        title="LABEL_OVERVIEW"
        start={<LuIcon name={eye} size={24} color="primary.500" />}
        onClose={onClose}
        closeTestID="filterClose"
      />
      <View style={styles.bar}>
        <ListBar
          {...list.searchField}
          placeholder="LABEL_SEARCH_STUDENT"
          mode={filters.period}
          date={filters.performed_on_date}
          noFuture
          onDateChange={performed_on_date => changeFilters({ performed_on_date })}
        >
          <TimePeriodMenu
            hasCapital
            periods={periods}
            value={filters.period}
            onChange={period => changeFilters({ period })}
          />
          <LuFilterPopover
            title="LABEL_AGE_GROUP"
            filterItems={stageItems(stages)}
            onApply={stages => changeFilters({ stage: stages.length > 0 ? (stages as StudentStage[]) : null })}
            onClear={() => changeFilters({ stage: null })}
          />
        </ListBar>
      </View>
      <OverlayBody style={styles.rows}>
        <ListAnswer read={read}>
          {({ meal_activity_logs: entries }) => (
            <LuEmptyStateView isEmpty={entries.length === 0} message="HINT_EMPTYSTATE_CHILDREN_MESSAGE" noFlex>
              <View role="list" style={styles.entries}>
                {entries.map(entry => (
                  <Entry key={entry._id} item={entry}>
                    {entry => <LogEntry entry={entry} isMarked={entry._id === marked} />}
                  </Entry>
                ))}
              </View>
            </LuEmptyStateView>
          )}
        </ListAnswer>
      </OverlayBody>
      <ListPages read={read} {...list.pages} />
    </LuSlider>
  )
}

const kinds = {
  cancelled: { people: 'LABEL_CANCELLED_BY_AND_FOR', date: 'LABEL_CANCELLED_ON' },
  requested: { people: 'LABEL_REQUESTED_BY_AND_FOR', date: 'LABEL_REQUESTED_ON' },
}

function LogEntry({ entry, isMarked }: { entry: MealActivityLog; isMarked: boolean }) {
  const styles = useStyles()
  const { meta, actor, student, performed_on_date, action } = entry
  const { people, date } = kinds[meta.tag === MealActivityLogTagType.CANCELLATION ? 'cancelled' : 'requested']
  const room = student.rooms?.find(({ primary }) => primary) ?? student.rooms?.[0]
  const plain = { noBorderWidth: true, paddingHorizontal: 0, paddingVertical: 0 }
  return (
    <View role="listitem" style={[styles.entry, isMarked && styles.marked]}>
      <UIText heading={3} size={16} color="black60">{`${translate(people)}:`}</UIText>
      <View style={styles.line}>
        <View style={styles.half}>
          <UIProfileCard {...plain} id={actor._id} name={actor.name} profile={actor.avatar?.url} email={actor.email} />
        </View>
        <View style={styles.half}>
          <UIProfileCard
            {...plain}
            id={student._id}
            name={student.name}
            ageGroup={student.stage}
            primaryRoom={room?.name}
          />
        </View>
      </View>
      <View style={styles.line}>
        <IconFact icon={calendarCheck} label={date} style={styles.half}>
          {DateUtils.formatDate(performed_on_date)}
        </IconFact>
        <IconFact icon={calendar} label="LABEL_EFFECTIVE_FROM" style={styles.half}>
          {describeTime(meta)}
        </IconFact>
      </View>
      <View style={styles.line}>
        <IconFact
          icon={note}
          label={StringUtils.capitalizeFirstLetter(translate('LABEL_DESCRIPTION'))}
          style={styles.half}
        >
          {action || '-'}
        </IconFact>
      </View>
    </View>
  )
}

/** One day, or the first and the last one. */
const describeTime = ({ effective_date, effective_end_date }: MealActivityLog['meta']) =>
  effective_end_date
    ? DateUtils.formatDateRange(effective_date, effective_end_date)
    : DateUtils.formatDate(effective_date)
