/*
 * Draws one bill as a card for the family: the date with a download button, rows of facts, and a
 * link to pay if there are words for it. The texts are worked out once at the top, and the title
 * made from them also names the buttons, so that they can be told apart when read aloud. Paying is
 * left to the function that comes in as a prop; the card only says which bill and how much. Fact
 * draws the rows and fills in what is missing.
 */
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import download from 'lucide/dist/esm/icons/download.mjs'
import { memo, type ReactNode } from 'react'
import { ActivityIndicator, View } from 'react-native'
import type { Bill } from '@/core/api/bills'
import { BillTag } from '@/core/enums/bills'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import type { usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { useDownloadAttachment } from '@/ui/files/useDownloadAttachment'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { BillCharges } from './BillCharges'
import { invoiceNumber } from './billTitle'

type MyBillsCardProps = {
  /** The words of the link that pays it; without them it can't be paid. */
  payNow?: string
  bgColor?: ColorToken
  borderColor?: ColorToken
  bill: Bill
  /**
   * Receives the ref_id of the bill with the scope "Bill", and its amount, or an empty string
   * where the bill has none.
   */
  pay: ReturnType<typeof usePaymentSheet>['pay']
}

/**
 * The card and Fact share these styles. A label takes 116 and a value asks for at least 100, so a
 * row that can't hold both and the gap wraps the value beneath its label. The automatic margin
 * above the pay link pushes it to the bottom of a card that was stretched to match its neighbours.
 */
const useStyles = themed(theme => ({
  // Cards side by side are of one height.
  cell: { flexGrow: 1, paddingHorizontal: theme.space(2), paddingBottom: theme.space(4) },
  card: { flexGrow: 1, gap: theme.space(3), padding: theme.space(4), borderWidth: 2, borderRadius: theme.radius.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  label: { flexShrink: 0, width: 116 },
  fact: { flexWrap: 'wrap' },
  // Large letters need a line of their own beneath the label.
  value: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  words: { flexShrink: 1 },
  date: { flex: 1 },
  pay: { alignSelf: 'flex-end', marginTop: 'auto' },
}))

/** One bill of a family: what for, how much, its invoice, and the way to pay it. */
export const MyBillsCard = memo(function MyBillsCard(props: MyBillsCardProps) {
  // Being in memo, the card is drawn again only if a prop differs by identity. A caller that
  // builds a new bill object or a new pay function each time loses that. The two colours fall back
  // to white, which leaves the border unseen on a white card.
  const { payNow, bgColor = 'white', borderColor = 'white', bill, pay } = props
  const { tag, currency, month, issue_date, billing_start_date, billing_end_date, actor, invoice } = bill
  const theme = useTheme()
  const styles = useStyles()
  const { downloadAttachment } = useDownloadAttachment()
  // A bill for the waiting list belongs to the parent, so the rows for the child and the billing
  // period are left out, and the title gets false in place of a name.
  const isOfChild = tag !== BillTag.WAIT_LIST
  // Used in the title and in the row below, so both show the same text. A missing or empty
  // currency is passed on as "-".
  const amount = money(bill.amount, '475 CHF', currency || '-')
  const number = invoiceNumber(invoice)
  // Siblings have the same bills, and a child the same ones each month.
  const title = ArrayUtils.joinTruthyStrings([nameValue(tag), amount, isOfChild && actor?.name, number], ', ')

  return (
    <View style={styles.cell}>
      <View
        role="article"
        aria-label={title}
        style={[styles.card, { backgroundColor: theme.color(bgColor), borderColor: theme.color(borderColor) }]}
      >
        <View style={styles.line}>
          <LuIcon name={calendar} size={18} color="gray.600" />
          <UIText weight="semiBold" style={styles.date}>
            {issue_date ? DateUtils.formatDate(issue_date) : '-'}
          </UIText>
          <LuTouchableOpacity
            aria-label={`${translate('LABEL_DOWNLOAD_INVOICE')}: ${title}`}
            disabled={!invoice}
            onPress={() => {
              // The "!" holds because the button is disabled without an invoice. The number taken
              // out here is the invoice's own field and hides the outer one, which went through
              // invoiceNumber. The result is returned to the button, which also supplies isBusy
              // for the spinner.
              const { bexio_invoice_id, url, number } = invoice!
              return downloadAttachment(
                { bexio_invoice_id, url, blob: number, name: number, disposition: 'attachment' },
                'pdf',
              )
            }}
          >
            {({ isBusy }) =>
              isBusy ? (
                <ActivityIndicator size={20} color={theme.color('primary.500')} aria-label="Loading" />
              ) : (
                <LuIcon name={download} size={20} color={invoice ? 'primary.500' : 'black24'} />
              )
            }
          </LuTouchableOpacity>
        </View>
        {isOfChild && <Fact label="LABEL_CHILD">{actor?.name}</Fact>}
        <Fact label="LABEL_INVOICE_TYPE">{nameValue(tag)}</Fact>
        <Fact label="LABEL_AMOUNT" size={16} beside={<BillCharges bill={bill} />}>
          {amount}
        </Fact>
        <Fact label="LABEL_MONTH">{month}</Fact>
        {isOfChild && (
          <Fact label="LABEL_BILLING_PERIOD">
            {billing_start_date && billing_end_date && DateUtils.formatDateRange(billing_start_date, billing_end_date)}
          </Fact>
        )}
        <Fact label="LABEL_INVOICE_ID">{number}</Fact>
        {payNow && (
          <LuTouchableOpacity
            aria-label={`${translate(payNow)}: ${title}`}
            onPress={() => pay({ checkoutData: { id: bill.ref_id, scope: 'Bill' }, amount: bill.amount ?? '' })}
            style={styles.pay}
          >
            <UIText text={payNow} weight="bold" color="primary.700" />
          </LuTouchableOpacity>
        )}
      </View>
    </View>
  )
})

type FactProps = { label: string; size?: UITextProps['size']; beside?: ReactNode; children?: string }

/**
 * Missing and empty text both show as "-", so callers can pass optional fields as they are. A
 * billing period with a start but no end comes in as undefined and shows "-", not half a range.
 * What stands beside the value is drawn even then.
 */
function Fact({ label, size, beside, children }: FactProps) {
  const styles = useStyles()
  return (
    <View style={[styles.line, styles.fact]}>
      <UIText color="black60" style={styles.label}>
        {`${translate(label)}:`}
      </UIText>
      <View style={[styles.line, styles.value]}>
        <UIText size={size} weight="semiBold" style={styles.words}>
          {children || '-'}
        </UIText>
        {beside}
      </View>
    </View>
  )
}
