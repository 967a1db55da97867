import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { View } from 'react-native'
import type { StudentSummary } from '@/core/api/children'
import type { Group } from '@/core/api/groups'
import { path } from '@/core/api/path'
import { StudentStatus } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { ParentLines } from '@/shell/pages/ParentLines'
import { StudentLink } from '@/shell/pages/StudentLink'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { FunnelButton } from '@/ui/lists/FunnelButton'
import type { TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { LuRadioMenu } from '@/ui/menus/LuRadioMenu'
import { StudentGroups } from '@/ui/people/StudentGroups'
import { themed } from '@/ui/theme/theme'
import { FilterRoom } from './FilterRoom'
import { listStudentActions } from './studentActions'
import {
  hasJoined,
  incomingOf,
  isActive,
  isExpected,
  JoinStatus,
  joinStatusOf,
  type StudentFilters,
  standingOf,
} from './studentFilters'

/** What a row asks for: other rooms, another first day, or another state. */
export type StudentDialog = { student: StudentSummary } & (
  | { kind: 'rooms' | 'joining' }
  | { kind: 'state'; status: StudentStatus }
)
type Open = (dialog: StudentDialog) => void

type StudentColumnsProps = {
  filters: StudentFilters
  onFiltersChange: (change: Partial<StudentFilters>) => void
  groups: Group[]
  /** "YYYY-MM-DD" */
  today: string
  onOpen: Open
}

/** The columns of the office's list of students. A window of 1024 pixels has just room for all of them. */
export const studentColumns = ({
  filters,
  onFiltersChange,
  groups,
  today,
  onOpen,
}: StudentColumnsProps): TableColumn<StudentSummary>[] => [
  {
    title: 'LABEL_NAME',
    width: 250,
    cell: student => (
      <>
        <StudentLink student={student} concerns={student.health_concern_categories} />
        <FirstDay student={student} today={today} />
      </>
    ),
  },
  {
    title: 'LABEL_GROUPS',
    width: 190,
    cell: student => <Groups student={student} onOpen={onOpen} />,
    control: (
      <FilterRoom
        items={groups}
        initialValues={filters.group ?? undefined}
        onApply={ids => onFiltersChange({ group: ids.length > 0 ? ids : null })}
        onClear={() => onFiltersChange({ group: null })}
      />
    ),
  },
  { title: 'LABEL_PARENTS', width: 226, cell: ({ parents }) => <ParentLines parents={parents} /> },
  {
    title: 'LABEL_STATUS',
    width: 160,
    cell: student => <Standing student={student} today={today} onOpen={onOpen} />,
    control: (
      <JoinFilter
        value={joinStatusOf(filters.incoming)}
        onChange={status => onFiltersChange({ incoming: incomingOf(status) })}
      />
    ),
  },
  {
    title: 'LABEL_ACTION',
    width: 90,
    align: 'center',
    cell: student => <Actions student={student} onOpen={onOpen} />,
  },
]

const useStyles = themed(theme => ({
  firstDay: {
    alignSelf: 'flex-start',
    marginBottom: theme.space(1),
    paddingHorizontal: theme.space(2),
    paddingVertical: 2,
    borderRadius: theme.radius.sm,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: theme.space(1),
    minHeight: 28,
    paddingHorizontal: theme.space(3),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('info.50'),
  },
  terminated: { backgroundColor: theme.color('error.100') },
}))

type CellProps = { student: StudentSummary; today: string }

function FirstDay({ student, today }: CellProps) {
  const styles = useStyles()
  const [label, tone] = hasJoined(student, today)
    ? (['LABEL_JOINED_DATE', 'success'] as const)
    : (['LABEL_EXPECTED_START_DATE', 'info'] as const)
  const day = student.start_date ? DateUtils.formatDate(student.start_date) : '-'
  return (
    <View style={[styles.firstDay, useGround()[tone]]}>
      <UIText size={12} color={`${tone}.800`}>
        {`${translate(label)}: ${day}`}
      </UIText>
    </View>
  )
}

const useGround = themed(theme => ({
  success: { backgroundColor: theme.color('success.50') },
  info: { backgroundColor: theme.color('info.50') },
}))

function Groups({ student, onOpen }: { student: StudentSummary; onOpen: Open }) {
  const mayChange = useUserAuthority().currentUserHasPermission(['group.change'])
  return (
    <StudentGroups
      student={student}
      onChange={isActive(student) && mayChange ? () => onOpen({ kind: 'rooms', student }) : undefined}
    />
  )
}

/** Whether the child has joined; of one that is expected, the way to another first day. */
function Standing({ student, today, onOpen }: CellProps & { onOpen: Open }) {
  const styles = useStyles()
  const standing = standingOf(student, today)
  const isTerminated = standing === StudentStatus.TERMINATE
  const word = (
    <UIText size={12} weight="semiBold" color={isTerminated ? 'error.700' : 'black60'}>
      {nameValue(standing).toUpperCase()}
    </UIText>
  )
  if (!isExpected(student, today)) {
    return (
      <View testID="statusMenuTrigger" style={[styles.chip, isTerminated && styles.terminated]}>
        {word}
      </View>
    )
  }
  return (
    <LuRadioMenu
      title="LABEL_STATUS"
      items={[{ label: 'LABEL_JOINED', value: JoinStatus.JOINED }]}
      onChange={() => onOpen({ kind: 'joining', student })}
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          testID="statusMenuTrigger"
          aria-label={`${nameValue(standing)}: ${student.name}`}
          style={styles.chip}
        >
          {word}
          <LuIcon name={chevronDown} color="black60" />
        </LuTouchableOpacity>
      )}
    />
  )
}

const joinItems = Object.values(JoinStatus).map(value => ({ label: `LABEL_${value.toUpperCase()}`, value }))

function JoinFilter({ value, onChange }: { value: JoinStatus; onChange: (status: JoinStatus) => void }) {
  const isOn = value !== JoinStatus.ALL
  return (
    <LuRadioMenu
      label="LABEL_STATUS"
      items={joinItems}
      value={value}
      onChange={status => onChange(status as JoinStatus)}
      placement="bottom right"
      trigger={trigger => (
        <FunnelButton
          {...trigger}
          aria-label={`Filter ${translate('LABEL_STATUS')}${isOn ? `, ${nameValue(value)}` : ''}`}
          isOn={isOn}
        />
      )}
    />
  )
}

function Actions({ student, onOpen }: { student: StudentSummary; onOpen: Open }) {
  const router = useExtendedRouter()
  const { currentUserHasPermission } = useUserAuthority()
  return (
    <ActionMenu
      aria-label={`Actions for ${student.name}`}
      actions={listStudentActions(student.state, currentUserHasPermission, {
        ...(isActive(student) && {
          onEdit: () => router.push(`${path`/students/${student.ref_id}`}?mode=edit-profile`),
          onChangeRooms: () => onOpen({ kind: 'rooms', student }),
        }),
        onChangeState: status => onOpen({ kind: 'state', student, status }),
      })}
    />
  )
}
