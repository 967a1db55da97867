import { useLocalSearchParams, useRouter } from 'expo-router'
import ban from 'lucide/dist/esm/icons/ban.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useEffect, useMemo } from 'react'
import { View } from 'react-native'
import type { ExtraCareFilter, ExtraCareRequest, ExtraCareRequests } from '@/core/api/extraCare'
import { useAllGroupsQuery } from '@/core/api/groups'
import type { WriteOutcome } from '@/core/api/isRefused'
import { TimePeriods } from '@/core/enums/attendance'
import { PaymentStatus } from '@/core/enums/events'
import { ExtraCareRequestState } from '@/core/enums/store'
import { translate, written } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { ListAnswer, ListPages, type ListRead } from '@/shell/pages/ListAnswer'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { ListBar } from '@/ui/lists/ListBar'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { Person } from '@/ui/people/Person'
import type { ColorToken } from '@/ui/theme/theme'
import { canBeChanged } from './extraCareRules'

type Filters = Required<ExtraCareFilter>

const periods = [TimePeriods.DAILY, TimePeriods.WEEKLY, TimePeriods.MONTHLY]

type LinkParams = { item?: string; date?: string; state?: string; id?: string }

/**
 * What the staff's list of requests is asked for. The address may name the day, the state and a request to mark; they are
 * about extra days if its `item` is.
 */
export function useExtraCareRequestListing({ ofDays }: { ofDays: boolean }) {
  const params = useLocalSearchParams<LinkParams>()
  const { date, state, id }: LinkParams = (params.item === 'extra_day') === ofDays ? params : {}
  const isDay = dayjs(date, 'YYYY-MM-DD', true).isValid()
  const list = useListQuery<Filters>({
    filters: today => ({
      group: [],
      period: TimePeriods.DAILY,
      date: isDay ? date! : today,
      state: state === ExtraCareRequestState.CANCELLED ? state : ExtraCareRequestState.ACTIVE,
    }),
  })
  return { ...list, linkedId: id }
}

type ExtraDayAndCareRequestListingViewProps = {
  /** Texts are keys: what it lists, what an empty list says, and what is asked before a request is cancelled. */
  label: string
  empty: string
  question: string
  /** What else that would mean. */
  consequence?: (request: ExtraCareRequest) => string | undefined
  list: ReturnType<typeof useExtraCareRequestListing>
  read: ListRead<ExtraCareRequests>
  /** Extra days are paid one by one, extra hours beforehand. */
  showsPayment?: boolean
  /** For those who may. */
  onEdit?: (request: ExtraCareRequest) => void
  onCancel?: (request: ExtraCareRequest) => PromiseLike<WriteOutcome>
}

/** Who comes on an extra day, or for extra hours: on one day, in a week or in a month. */
export function ExtraDayAndCareRequestListingView({
  label,
  empty,
  question,
  consequence,
  list,
  read,
  showsPayment = false,
  onEdit,
  onCancel,
}: ExtraDayAndCareRequestListingViewProps) {
  const { filters, changeFilters } = list
  const today = useToday()
  const { data: groups } = useAllGroupsQuery()
  const { ask, confirmation } = useConfirmation()
  const marked = useMark(list.linkedId, read.currentData !== undefined)
  const isDaily = filters.period === TimePeriods.DAILY
  const isCancelled = filters.state === ExtraCareRequestState.CANCELLED

  const columns = useMemo(() => {
    const askWhether =
      onCancel &&
      ((request: ExtraCareRequest) =>
        ask({
          description: question,
          about: written(titleOf(request)),
          consequence: consequence?.(request),
          write: () => onCancel(request),
        }))
    const groupItems = groups?.map(({ ref_id, name }) => ({ label: written(name), value: ref_id })) ?? []
    const columns: (TableColumn<ExtraCareRequest> | false)[] = [
      { title: 'LABEL_NAME', width: 240, cell: ({ child_details: child }) => nameCell(child) },
      {
        title: 'LABEL_GROUP',
        width: 200,
        cell: ({ child_details: child }) => <ChildRooms whose={child.name} rooms={child.groups ?? []} />,
        filter: { key: 'group', title: 'LABEL_GROUP', filterItems: groupItems, initialValues: filters.group },
      },
      showsPayment && { title: 'LABEL_PAYMENT_STATUS', width: 140, cell: paymentCell },
      !isDaily && { title: 'LABEL_DATE', width: 130, cell: ({ date }) => DateUtils.formatDate(date) },
      { title: 'LABEL_TIME', width: 150, cell: r => DateUtils.formatTimeRange(r.start_time, r.pick_up_time) },
      {
        title: 'LABEL_ACTION',
        width: 110,
        cell: request => (
          <Actions
            request={request}
            isOver={isCancelled || !canBeChanged(request, today)}
            onEdit={onEdit}
            onCancel={askWhether}
          />
        ),
      },
    ]
    return columns.filter(column => column !== false)
  }, [groups, filters.group, showsPayment, isDaily, isCancelled, today, question, consequence, ask, onEdit, onCancel])

  return (
    <>
      <ListBar
        {...list.searchField}
        placeholder="LABEL_SEARCH"
        mode={filters.period}
        date={filters.date}
        onDateChange={date => changeFilters({ date })}
      >
        <LuButton
          width={160}
          testID="cancelledBtn"
          variant={isCancelled ? 'outline' : 'ghost'}
          aria-pressed={isCancelled}
          LeftIconName={ban}
          endIconName={isCancelled ? x : undefined}
          onPress={() =>
            changeFilters({ state: isCancelled ? ExtraCareRequestState.ACTIVE : ExtraCareRequestState.CANCELLED })
          }
        >
          BTN_CANCELLED
        </LuButton>
        <TimePeriodMenu periods={periods} value={filters.period} onChange={period => changeFilters({ period })} />
      </ListBar>
      <PageSheet>
        <ListAnswer read={read}>
          {({ requests }) => (
            <LuTable
              label={label}
              columns={columns}
              data={requests}
              empty={empty}
              marked={marked}
              onFilter={(_, group) => changeFilters({ group: group ?? [] })}
            />
          )}
        </ListAnswer>
        <ListPages read={read} {...list.pages} />
      </PageSheet>
      {confirmation}
    </>
  )
}

/** How long the request of a link stays marked, in milliseconds. */
const markTime = 3000

/** Takes the request off the address a moment after there is something to see: the same link may come again. */
function useMark(id: string | undefined, isShown: boolean) {
  const router = useRouter()
  useEffect(() => {
    if (!id || !isShown) return
    const timer = setTimeout(() => router.setParams({ id: undefined }), markTime)
    return () => clearTimeout(timer)
  }, [id, isShown, router])
  return id
}

const titleOf = ({ child_details, date }: ExtraCareRequest) => `${child_details.name}, ${DateUtils.formatDate(date)}`

const nameCell = ({ name, avatar }: ExtraCareRequest['child_details']) => (
  <Person size="xs" name={name} nameLength={30} photo={avatar?.url} />
)

const paymentCell = ({ payment_status }: ExtraCareRequest) =>
  payment_status === PaymentStatus.PAID ? (
    <UIText text="LABEL_PAID" color="success.500" />
  ) : (
    <UIText text="LABEL_PENDING" color="error.500" />
  )

type ActionsProps = {
  request: ExtraCareRequest
  isOver: boolean
  onEdit?: (request: ExtraCareRequest) => void
  onCancel?: (request: ExtraCareRequest) => void
}

function Actions({ request, isOver, onEdit, onCancel }: ActionsProps) {
  const button = (text: string, icon: IconShape, color: ColorToken, act?: (request: ExtraCareRequest) => void) =>
    act && (
      <LuTouchableOpacity
        aria-label={`${translate(text)} ${titleOf(request)}`}
        disabled={isOver}
        onPress={() => act(request)}
        style={{ width: 40, height: 44, alignItems: 'center' }}
      >
        <LuIcon name={icon} size={18} color={isOver ? 'black24' : color} />
      </LuTouchableOpacity>
    )
  return (
    <View style={{ flexDirection: 'row', marginLeft: -10 }}>
      {button('BTN_EDIT', pen, 'black54', onEdit)}
      {button('BTN_CANCEL', x, 'error.500', onCancel)}
    </View>
  )
}
