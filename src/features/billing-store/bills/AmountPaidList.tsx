/*
 * Lists the bills of one state as a table with pages, and offers in each row what can be done with
 * the bill. Filters, search text and page come in as props and go to useBillsQuery; the component
 * keeps none of them itself. A new page, another day or a wish to change a bill goes back up
 * through the callbacks. The menu of a row is built from changesIn by the state of the tab, and
 * choosing from it only asks, it doesn't write.
 */
import fileDown from 'lucide/dist/esm/icons/file-down.mjs'
import { useMemo } from 'react'
import { View } from 'react-native'
import { type Bill, type BillFilter, type Invoice, useBillsQuery } from '@/core/api/bills'
import { readOnReturn } from '@/core/api/lists'
import { BillState, BillTag } from '@/core/enums/bills'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { answerOf, ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { useDownloadAttachment } from '@/ui/files/useDownloadAttachment'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import type { MenuAction } from '@/ui/menus/LuMenu'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { themed } from '@/ui/theme/theme'
import { BillCharges } from './BillCharges'
import { type BillChange, changesIn } from './billChanges'
import { billTitle, invoiceNumber } from './billTitle'
import { LastYearsBills } from './LastYearsBills'

/**
 * Carries the wish for a change, not the change itself: the bill and what it is to become, which
 * is all the question before it needs.
 */
type OnChange = (asked: { bill: Bill; change: BillChange }) => void

type AmountPaidListProps = {
  state: BillState
  filters: BillFilter
  query: string
  page: number
  perPage: number
  onPageChange: (page: number) => void
  /** Another day was chosen, "YYYY-MM-DD". */
  onDateChange: (day: string) => void
  /** Somebody wants to change a bill, and is to be asked whether that is meant. */
  onChange: OnChange
}

/** The bills in one state, paid or not, a page at a time. */
export function AmountPaidList(props: AmountPaidListProps) {
  const { state, query, page, perPage, onPageChange, onDateChange, onChange } = props
  // The state of this list wins over the one in the shared filters. With filters.state "overdue"
  // and a tab for "paid", paid bills are read, so each tab can be handed the same filters.
  const filters = { ...props.filters, state }
  // A bill for a place on the waiting list is the parent's own.
  const isAboutParents = filters.tag[0] === BillTag.WAIT_LIST
  // The columns are kept until one of the three values they are built from changes. Each must stay
  // among the dependencies, or the heading or the menus would go on using an old one.
  const columns = useMemo(
    () => billColumns(isAboutParents ? 'LABEL_PARENT' : 'LABEl_STUDENT', state, onChange),
    [isAboutParents, state, onChange],
  )
  const read = useBillsQuery(
    { filter: filters, query, page, per_page: perPage },
    // Several people may be at it, and parents pay: who comes back to a tab sees what the others have done.
    readOnReturn,
  )

  // The pager depends on the total and not on the rows. If page 2 of 21 bills, 20 to a page, loses
  // its only row, the table is left out but the total of 20 keeps ListPages there with its
  // onPageChange. With a total of 0 the empty table stands alone.
  return (
    <>
      {(state === BillState.OVERDUE || state === BillState.PENDING) && (
        <LastYearsBills filters={filters} query={query} onShow={onDateChange} />
      )}
      <ListAnswer read={read}>
        {({ bills, meta }) =>
          // An empty page of a list that isn't empty is left at once.
          (bills.length > 0 || meta.total === 0) && (
            <LuTable label="LABEL_BILLS" columns={columns} data={bills} keepsNames />
          )
        }
      </ListAnswer>
      {!!answerOf(read)?.meta.total && (
        <ListPages read={read} page={page} perPage={perPage} onPageChange={onPageChange} />
      )}
    </>
  )
}

/**
 * A missing or empty day becomes "-" and never reaches formatDate.
 */
const showDay = (day?: string) => (day ? DateUtils.formatDate(day) : '-')

const billColumns = (payer: string, state: BillState, onChange: OnChange): TableColumn<Bill>[] => [
  {
    title: payer,
    width: 186,
    // A bill may have no actor; spreading undefined adds nothing. The name and the picture stand
    // after the spread so that they win over fields of the same name.
    cell: ({ actor }) => <StudentInfoCard {...actor} name={actor?.name ?? '-'} avatarUrl={actor?.avatar?.url} />,
  },
  { title: 'LABEL_AMOUNT', width: 146, align: 'right', cell: bill => <Amount bill={bill} /> },
  { title: 'LABEL_CREATED_ON', width: 126, cell: bill => showDay(bill.issue_date) },
  {
    title: 'LABEL_START_DATE',
    width: 126,
    cell: bill => <UIText color="black60">{showDay(bill.billing_start_date)}</UIText>,
  },
  {
    title: 'LABEL_END_DATE',
    width: 126,
    cell: bill => <UIText color="black60">{showDay(bill.billing_end_date)}</UIText>,
  },
  {
    title: 'LABEL_PAYMENT_METHOD',
    width: 136,
    // Without a payment mode the bill's own state decides: a paid one reads "(Manual)", one in
    // another state "(Not paid)". The line with the invoice is left out where there is none.
    cell: ({ invoice, payment_mode, state }) => (
      <>
        {invoice && <UIText>{`Invoice #${invoiceNumber(invoice)}`}</UIText>}
        <UIText size={12} color="black60">
          {`(${payment_mode || (state === BillState.PAID ? 'Manual' : 'Not paid')})`}
        </UIText>
      </>
    ),
  },
  {
    title: 'LABEL_ACTION',
    width: 70,
    align: 'center',
    cell: bill => <BillActions bill={bill} state={state} onChange={onChange} />,
  },
]

const useStyles = themed(theme => ({
  // What it is made of stands at its left, so that the amounts end below each other.
  amount: { flexDirection: 'row-reverse', alignItems: 'center', gap: theme.space(2) },
}))

/**
 * The amount comes first in the code and the reversed row puts it at the right edge. BillCharges
 * may draw nothing, and the amount keeps its place all the same.
 */
function Amount({ bill }: { bill: Bill }) {
  const styles = useStyles()
  return (
    <View style={styles.amount}>
      <UIText>{money(bill.amount, 'CHF 475')}</UIText>
      <BillCharges bill={bill} />
    </View>
  )
}

function BillActions({ bill, state, onChange }: { bill: Bill; state: BillState; onChange: OnChange }) {
  const { downloadAttachment } = useDownloadAttachment()
  const seesInvoices = useUserAuthority().currentUserHasPermission(['bill.invoice.view'])
  const viewInvoice = ({ bexio_invoice_id, url, number }: Invoice) =>
    downloadAttachment({ bexio_invoice_id, url, blob: number, name: number, disposition: 'inline' })

  // Mapping makes a new array for each row. The invoice entry can therefore be pushed below
  // without growing the lists in changesIn, which all rows share.
  const actions: MenuAction[] = changesIn[state].map(change => ({
    name: change.name,
    icon: change.menuIcon,
    onPress: () => onChange({ bill, change }),
  }))
  // The entry needs both an invoice and the right to see it. The check here is also what the "!"
  // in the handler rests on.
  if (bill.invoice && seesInvoices)
    actions.push({ name: 'View Invoice', icon: fileDown, onPress: () => viewInvoice(bill.invoice!) })
  return <ActionMenu actions={actions} aria-label={`Actions for ${billTitle(bill)}`} />
}
