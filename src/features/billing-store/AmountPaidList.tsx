import fileDown from 'lucide/dist/esm/icons/file-down.mjs'
import { View } from 'react-native'
import { type Bill, type BillFilter, type Invoice, useBillsQuery } from '@/core/api/bills'
import { keptFresh } from '@/core/api/lists'
import { BillState, BillTag } from '@/core/enums/bills'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { answerOf, ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { UIText } from '@/ui/basics/UIText'
import { useDownloadAttachment } from '@/ui/files/useDownloadAttachment'
import { LuTable, LuTableRow } from '@/ui/lists/LuTable'
import { UITableCell } from '@/ui/lists/UITableCell'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import type { MenuAction } from '@/ui/menus/LuMenu'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { BillCharges } from './BillCharges'
import { type BillChange, changesIn } from './billChanges'

const columns = [
  { title: 'LABEl_STUDENT', width: 318 },
  { title: 'LABEL_AMOUNT', width: 218 },
  { title: 'LABEL_CREATED_ON', width: 218 },
  { title: 'LABEL_START_DATE', width: 218 },
  { title: 'LABEL_END_DATE', width: 218 },
  { title: 'LABEL_PAYMENT_METHOD', width: 218 },
  { title: 'LABEL_ACTION', width: 118 },
]
/** On a desk all columns are in sight, in the same proportions. */
const deskColumns = columns.map(({ title, width }) => ({ title, width: width * 0.6 }))
/** The smallest desk then holds a date in one line. */
const tight = { paddingRight: 0 }
/** That of a whole page: nothing below the rows moves while they come and go. */
const pageHeight = 704

type AmountPaidListProps = {
  state: BillState
  filters: BillFilter
  query: string
  page: number
  perPage: number
  onPageChange: (page: number) => void
  /** Somebody wants to change a bill, and is to be asked whether that is meant. */
  onChange: (asked: { bill: Bill; change: BillChange }) => void
}

/** The bills in one state, a page at a time. */
export function AmountPaidList({ state, filters, query, page, perPage, onPageChange, onChange }: AmountPaidListProps) {
  const { downloadAttachment } = useDownloadAttachment()
  const isLarge = useLgMediaQuery()
  const [first, ...others] = isLarge ? deskColumns : columns
  // A bill for a place on the waiting list is the parent's own.
  const title = filters.tag[0] === BillTag.WAIT_LIST ? 'LABEL_PARENT' : first!.title
  const read = useBillsQuery(
    { filter: { ...filters, state }, query, page, per_page: perPage },
    // Several people may be at it, and parents pay: who comes back to a tab sees what the others have done.
    keptFresh,
  )

  const viewInvoice = ({ bexio_invoice_id, url, number }: Invoice) =>
    downloadAttachment({ bexio_invoice_id, url, blob: number, name: number, disposition: 'inline' })

  const actionsFor = (bill: Bill): MenuAction[] => [
    ...changesIn[state].map(change => ({
      name: change.name,
      icon: change.menuIcon,
      onPress: () => onChange({ bill, change }),
    })),
    ...(bill.invoice ? [{ name: 'View Invoice', icon: fileDown, onPress: () => viewInvoice(bill.invoice!) }] : []),
  ]

  return (
    <View style={{ minHeight: pageHeight }}>
      <ListAnswer read={read}>
        {({ bills, meta }) =>
          // An empty page of a list that isn't empty is left at once.
          (bills.length > 0 || meta.total === 0) && (
            <LuTable label="LABEL_BILLS" columns={[{ ...first!, title }, ...others]} data={bills} keepsFirst={!isLarge}>
              {bill => <BillRow bill={bill} actions={actionsFor(bill)} />}
            </LuTable>
          )
        }
      </ListAnswer>
      {!!answerOf(read)?.meta.total && (
        <ListPages read={read} page={page} perPage={perPage} onPageChange={onPageChange} />
      )}
    </View>
  )
}

const showDay = (day?: string) => (day ? DateUtils.formatDate(day) : '-')

function BillRow({ bill, actions }: { bill: Bill; actions: MenuAction[] }) {
  const { actor, invoice } = bill
  const name = actor?.name ?? '-'
  const amount = money(bill.amount, 'CHF 475')
  return (
    <LuTableRow>
      <UITableCell>
        <StudentInfoCard {...actor} name={name} avatarUrl={actor?.avatar?.url} />
      </UITableCell>
      <UITableCell direction="row" style={{ ...tight, gap: 8 }}>
        <UIText>{amount}</UIText>
        <BillCharges bill={bill} />
      </UITableCell>
      <UITableCell style={tight}>
        <UIText>{showDay(bill.issue_date)}</UIText>
      </UITableCell>
      <UITableCell style={tight}>
        <UIText color="black60">{showDay(bill.billing_start_date)}</UIText>
      </UITableCell>
      <UITableCell style={tight}>
        <UIText color="black60">{showDay(bill.billing_end_date)}</UIText>
      </UITableCell>
      <UITableCell style={tight}>
        {invoice && <UIText>{`Invoice #${invoice.bexio_invoice_number || invoice.number}`}</UIText>}
        <UIText size={12} color="black60">
          {`(${bill.payment_mode || (bill.state === BillState.PAID ? 'Manual' : 'Not paid')})`}
        </UIText>
      </UITableCell>
      <UITableCell>
        <ActionMenu actions={actions} aria-label={`Actions for ${name}, ${amount}`} />
      </UITableCell>
    </LuTableRow>
  )
}
