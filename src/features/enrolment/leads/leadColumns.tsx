import archive from 'lucide/dist/esm/icons/archive.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import { Children, type ReactNode } from 'react'
import { View } from 'react-native'
import type { Lead, LeadFilter } from '@/core/api/leads'
import { LeadStatus } from '@/core/enums/leads'
import { StudentStage } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { ChoiceFilter } from '@/features/enrolment/board/ChoiceFilter'
import { SortButton, type SortDirection } from '@/features/enrolment/board/SortButton'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmailText } from '@/ui/basics/EmailText'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { Person } from '@/ui/people/Person'
import { PhoneLine } from '@/ui/people/PhoneLine'
import { themed } from '@/ui/theme/theme'
import { ApplicantState, type ChangeLeadState } from './ApplicantState'
import { LeadStudentInfoCard } from './LeadStudentInfoCard'
import { PaidAmount } from './PaidAmount'
import { shownStudents } from './shownStudents'

/** What narrows the board's leads, and in which order they come. */
export type LeadFilters = LeadFilter & { sort: SortDirection }

type LeadColumnsProps = {
  filters: LeadFilters
  onFiltersChange: (change: Partial<LeadFilters>) => void
  onOpen: (lead: Lead) => void
  onChangeState: ChangeLeadState
  onChangeStatus: (lead: Lead, status: Lead['status']) => void
}

const stages = Object.values(StudentStage).map(value => ({ label: `LABEL_${value.toUpperCase()}`, value }))
const states = [
  { label: 'LABEL_CONFIRMED', value: LeadStatus.CONFIRMED },
  { label: 'LABEL_REQUEST_ENROLLMENT', value: LeadStatus.REQUESTED_FOR_ENROLLMENT },
  { label: 'LABEL_PROCESSING', value: LeadStatus.PROCESSING },
  { label: 'LABEL_WAITLISTED', value: LeadStatus.WAITLISTED },
  { label: 'LABEL_DRAFT', value: LeadStatus.DRAFT },
]

/** How high the lines of a child and of a parent are, so that they stand side by side in all columns. */
const childLine = 60
const parentLine = 52
/** With the room below it. */
const badgeHeight = 30

/** The columns of the board's leads. A window of 1366 pixels has just room for all of them. */
export function leadColumns({
  filters,
  onFiltersChange,
  onOpen,
  onChangeState,
  onChangeStatus,
}: LeadColumnsProps): TableColumn<Lead>[] {
  const { sort, stage, state } = filters
  return [
    {
      title: 'LABEL_CREATED_DATE',
      width: 132,
      control: (
        <SortButton title="LABEL_CREATED_DATE" direction={sort} onChange={next => onFiltersChange({ sort: next })} />
      ),
      cell: ({ created_at }) => (
        <>
          <UIText>{DateUtils.formatDate(new Date(created_at))}</UIText>
          <UIText size={12} color="black60">
            {DateUtils.format12HourTime(DateUtils.toTimeFormat(created_at))}
          </UIText>
        </>
      ),
    },
    {
      title: 'LABEL_STUDENTS',
      width: 246,
      control: (
        <ChoiceFilter
          title="LABEL_STUDENTS"
          items={stages}
          value={stage?.[0]}
          onChange={next => onFiltersChange({ stage: next ? [next] : null })}
        />
      ),
      cell: lead => (
        <Lines height={childLine}>
          {shownStudents(lead, filters).map(child => (
            <LeadStudentInfoCard key={child._id} student={child} />
          ))}
        </Lines>
      ),
    },
    {
      title: 'LABEL_DATE_OF_BIRTH',
      width: 120,
      cell: lead => (
        <Lines height={childLine}>
          {shownStudents(lead, filters).map(({ _id, dob }) => (
            <UIText key={_id}>{dob ? DateUtils.formatDate(dob) : '-'}</UIText>
          ))}
        </Lines>
      ),
    },
    {
      title: 'LABEL_STATUS',
      width: 178,
      control: (
        <ChoiceFilter
          title="LABEL_STATUS"
          items={states}
          value={state?.[0]}
          onChange={next => onFiltersChange({ state: next ? [next] : null })}
        />
      ),
      cell: lead => (
        <Lines height={childLine}>
          {shownStudents(lead, filters).map(child => (
            <ApplicantState key={child._id} lead={lead} student={child} onChange={onChangeState} />
          ))}
        </Lines>
      ),
    },
    {
      title: 'LABEL_AMOUNT',
      width: 106,
      cell: lead => (
        <Lines height={childLine}>
          {shownStudents(lead, filters).map(child => (
            <PaidAmount key={child._id} lead={lead} student={child} />
          ))}
        </Lines>
      ),
    },
    {
      title: 'LABEL_PARENTS',
      width: 216,
      opens: true,
      names: true,
      cell: lead => <Parents lead={lead} onOpen={onOpen} />,
    },
    {
      title: 'LABEL_PHONE_NUMBER',
      width: 184,
      cell: lead => (
        <Lines height={parentLine} top={lead.discount_records?.discount_type ? badgeHeight : 0}>
          {lead.parents.map(({ name, email, phone }) => (
            <PhoneLine key={email} name={name} phone={phone} />
          ))}
        </Lines>
      ),
    },
    {
      title: 'LABEL_ACTION',
      width: 76,
      align: 'center',
      cell: lead => <Actions lead={lead} onOpen={onOpen} onChangeStatus={onChangeStatus} />,
    },
  ]
}

const useStyles = themed(theme => ({
  lines: { gap: theme.space(2) },
  line: { justifyContent: 'center' },
  badge: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 24,
    marginBottom: badgeHeight - 24,
    paddingHorizontal: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('green.100'),
  },
}))

/** What there is of each child, or of each parent; a dash of nobody. */
function Lines({ height, top = 0, children }: { height: number; top?: number; children: ReactNode[] }) {
  const styles = useStyles()
  if (children.length === 0) return <UIText>-</UIText>
  return (
    <View style={[styles.lines, { paddingTop: top }]}>
      {Children.map(children, line => (
        <View style={[styles.line, { minHeight: height }]}>{line}</View>
      ))}
    </View>
  )
}

/** The first one's name opens the details, for those who don't point at the row. */
function Parents({ lead, onOpen }: { lead: Lead; onOpen: (lead: Lead) => void }) {
  return (
    <>
      <StaffBadge percent={lead.discount_records?.discount_type} />
      <Lines height={parentLine}>
        {lead.parents.map(({ name, email, avatar }, i) => {
          const about = <EmailText email={email} size={12} color="black60" />
          const person = <Person key={email} size="xs" name={name} photo={avatar?.url} about={about} />
          if (i > 0) return person
          return (
            <LuTouchableOpacity key={email} onPress={() => onOpen(lead)}>
              {person}
            </LuTouchableOpacity>
          )
        })}
      </Lines>
    </>
  )
}

/** Says that a parent works for the school; how much that takes off the fees is for administrators alone. */
function StaffBadge({ percent }: { percent?: number }) {
  const styles = useStyles()
  const { isAdminTypeUser } = useUserAuthority()
  if (!percent) return null
  const discount = isAdminTypeUser ? ` (${translate('LABEL_PERCENT_DISCOUNT', { percent })})` : ''
  return (
    <View style={styles.badge}>
      <UIText size={12} weight="semiBold" color="green.600">
        {translate('LABEL_ALDERWYN_STAFF') + discount}
      </UIText>
    </View>
  )
}

function Actions({
  lead,
  onOpen,
  onChangeStatus,
}: Pick<LeadColumnsProps, 'onOpen' | 'onChangeStatus'> & { lead: Lead }) {
  const { currentUserHasPermission } = useUserAuthority()
  if (!currentUserHasPermission(['lead.update'])) return null
  const isActive = lead.status === 'active'
  const details = { name: 'LABEL_DETAILS', icon: info, testID: 'detailsMenu', onPress: () => onOpen(lead) }
  const status = {
    name: isActive ? 'LABEL_ARCHIVE' : 'LABEL_UNARCHIVE',
    icon: archive,
    onPress: () => onChangeStatus(lead, isActive ? 'archived' : 'active'),
  }
  return (
    <ActionMenu
      aria-label={`Actions for ${lead.parents[0]?.name}`}
      actions={lead.state === LeadStatus.CONFIRMED ? [details] : [details, status]}
    />
  )
}
