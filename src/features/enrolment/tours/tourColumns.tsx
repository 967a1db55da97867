import info from 'lucide/dist/esm/icons/info.mjs'
import presentation from 'lucide/dist/esm/icons/presentation.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { View } from 'react-native'
import type { Tour } from '@/core/api/tours'
import { TourStatus } from '@/core/enums/tours'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { ChoiceFilter } from '@/features/enrolment/board/ChoiceFilter'
import { SortButton, type SortDirection } from '@/features/enrolment/board/SortButton'
import { StateChip } from '@/features/enrolment/board/StateChip'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmailText } from '@/ui/basics/EmailText'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { Person } from '@/ui/people/Person'
import { PhoneLine } from '@/ui/people/PhoneLine'
import { slotTime } from './freeSlots'
import { NotePopover } from './NotePopover'
import { nextStates } from './useTourState'

/** What the titles of the table narrow and turn round. */
export type TourOrder = { state: TourStatus[] | null; direction: SortDirection }

/** What can be done about a visit; none of it changes from one drawing to the next. */
type TourActions = {
  onState: (tour: Tour, state: TourStatus) => void
  onAssign: (tour: Tour) => void
  onDelete: (tour: Tour) => void
}

const filterItems = [
  { label: 'LABEL_CANCELLED', value: TourStatus.CANCELLED },
  { label: 'LABEL_COMPLETED', value: TourStatus.COMPLETED },
  { label: 'LABEL_REJECTED', value: TourStatus.REJECTED },
  { label: 'LABEL_REQUESTED', value: TourStatus.REQUESTED },
  { label: 'LABEL_RESCHEDULED', value: TourStatus.RESCHEDULE },
]

/** The columns of the office's list of visits. A window of 1440 pixels has just room for all of them. */
export const tourColumns = (
  { state, direction }: TourOrder,
  onOrderChange: (change: Partial<TourOrder>) => void,
  { onState, ...actions }: TourActions,
): TableColumn<Tour>[] => [
  {
    title: 'LABEL_SUBMISSION_DATE',
    width: 140,
    cell: ({ created_at }) => (
      <Moment
        day={DateUtils.formatDate(new Date(created_at))}
        time={DateUtils.format12HourTime(DateUtils.toTimeFormat(created_at))}
      />
    ),
  },
  {
    title: 'LABEL_TOUR_DATE',
    width: 160,
    cell: tour => <Moment day={DateUtils.formatShortDate(tour.start_time)} time={slotTime(tour)} />,
    control: (
      <SortButton title="LABEL_TOUR_DATE" direction={direction} onChange={next => onOrderChange({ direction: next })} />
    ),
  },
  { title: 'LABEL_REQUESTED_BY', width: 200, names: true, cell: ({ requested_by }) => <Requester {...requested_by} /> },
  { title: 'LABEL_PHONE_NUMBER', width: 190, cell: ({ requested_by }) => <PhoneLine {...requested_by} /> },
  { title: 'LABEL_ASSIGNED_TEACHER', width: 200, cell: ({ assigned_teacher }) => <Teacher {...assigned_teacher} /> },
  { title: 'LABEL_STUDENT_AGE', width: 130, cell: ({ stages = [] }) => stages.map(nameValue).join(', ') },
  {
    title: 'LABEL_STATUS',
    width: 160,
    cell: tour => <Status tour={tour} onState={onState} />,
    control: (
      <ChoiceFilter
        title="LABEL_STATUS"
        items={filterItems}
        value={state?.[0]}
        onChange={value => onOrderChange({ state: value ? [value] : null })}
      />
    ),
  },
  { title: 'LABEL_ACTION', width: 84, align: 'center', cell: tour => <Actions tour={tour} {...actions} /> },
]

const Moment = ({ day, time }: { day: string; time: string }) => (
  <>
    <UIText>{day}</UIText>
    <UIText size={12} color="black60">
      {time}
    </UIText>
  </>
)

const Requester = ({ name, email }: Tour['requested_by']) => (
  <>
    <UIText>{name}</UIText>
    {/* Somebody without a name goes by the address. */}
    {email !== name && <EmailText size={12} color="black60" email={email} />}
  </>
)

const Teacher = ({ name, email, avatar }: Partial<NonNullable<Tour['assigned_teacher']>>) =>
  name ? (
    <Person
      size="xs"
      name={name}
      photo={avatar?.url}
      about={
        <UIText size={12} color="black60" numberOfLines={1}>
          {email}
        </UIText>
      }
    />
  ) : (
    <UIText>-</UIText>
  )

/** A family may come more than once. */
const titleOf = ({ requested_by, start_time }: Tour) => `${requested_by.name}, ${DateUtils.formatShortDate(start_time)}`

function Status({ tour, onState }: { tour: Tour } & Pick<TourActions, 'onState'>) {
  const { currentUserHasPermission } = useUserAuthority()
  const { state, completion_notes: note } = tour
  const label = state === TourStatus.RESCHEDULE ? translate('LABEL_RESCHEDULED') : nameValue(state)
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <StateChip
        aria-label={`${label}, ${titleOf(tour)}`}
        triggerChild={label}
        value={state}
        items={nextStates(tour).filter(({ value }) => value !== TourStatus.REQUESTED)}
        disabled={!currentUserHasPermission(['tour.update'])}
        onChange={next => onState(tour, next as TourStatus)}
      />
      {note && (
        <NotePopover
          note={note}
          trigger={trigger => (
            <LuTouchableOpacity {...trigger} aria-label={`Note on the visit of ${titleOf(tour)}`}>
              <LuIcon name={info} color="primary.500" />
            </LuTouchableOpacity>
          )}
        />
      )}
    </View>
  )
}

const assignable: TourStatus[] = [TourStatus.REQUESTED, TourStatus.RESCHEDULE]

function Actions({ tour, onAssign, onDelete }: { tour: Tour } & Omit<TourActions, 'onState'>) {
  const { currentUserHasPermission } = useUserAuthority()
  const mayAssign = assignable.includes(tour.state) && currentUserHasPermission(['tour.assign_teacher'])
  return (
    <ActionMenu
      aria-label={`Actions for ${titleOf(tour)}`}
      actions={[
        ...(mayAssign
          ? [{ name: 'Assign Teacher', icon: presentation, testID: 'assignTeacherMenu', onPress: () => onAssign(tour) }]
          : []),
        ...(currentUserHasPermission(['tour.delete'])
          ? [{ name: 'LABEL_DELETE', icon: trash, testID: 'deleteMenu', onPress: () => onDelete(tour) }]
          : []),
      ]}
    />
  )
}
